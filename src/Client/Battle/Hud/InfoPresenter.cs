using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the clock and the wave, and runs the loop that advances the battle's time between the server's messages.</summary>
public sealed class InfoPresenter : BasePresenter
{
    const int THOUSAND_FRACTION = 1000;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    [Inject]
    readonly EnemyPartyModel _enemyPartyModel;

    readonly InfoView _infoView = new();
    CancellationTokenSource? _cancellationTokenSource;

    public InfoPresenter() => _infoView.Object.Add(this);

    public void Initialize()
    {
        UpdateWave(1);
        if (_sceneModel.CoreModel.TutorialGuide is not null)
            _infoView.TimerUnActive();
        _sceneModel.CurrentRemainingMilliSecObservable.OnMainThread().Subscribe(_infoView.UpdateTimer).AddTo(this);
        _sceneModel.OnCurrentWaveObservable.OnMainThread().Subscribe(UpdateWave).AddTo(this);
    }

    void UpdateWave(int currentWave) => _infoView.UpdateWave(currentWave, _enemyPartyModel.WaveUnits.Count);

    public void StartCountTimer() => CountTimer(Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();

    public void StopCountTimer() => _cancellationTokenSource?.Cancel();

    async Task CountTimer(CancellationToken token)
    {
        while (true)
        {
            // A clock that is ahead of the server's reaches 0 early, and continues when the server sets it back.
            if (_sceneModel.RemainingMilliSec < 1)
                await Wait.Until(() => _sceneModel.RemainingMilliSec >= 1, token);
            var passed = (int)(Time.Delta * THOUSAND_FRACTION);
            _sceneModel.UpdateRemainingTimer(passed, forceUpdate: false);
            _playerPartyModel.UpdateAbilityRecast(passed);
            // A paused server accepts no commands, and would be sent one in every frame.
            if (_sceneModel is { AutoSpecialAbility: true, Pause: false })
                await PlayAutomatically();
            // The clock stops while the window is minimised, and with it the tutorial's battle, which has no server to pause.
            await Wait.While(static () => Stage.Current.IsPaused, token);
        }
    }

    /// <summary>Uses special abilities automatically. A failure doesn't stop the clock.</summary>
    async Task PlayAutomatically()
    {
        try
        {
            await (
                _sceneModel.CoreModel.IsAllOutBattle
                    ? _playerPartyModel.AllOutBattleAutoSpecialAbilityPlayer()
                    : _playerPartyModel.AutoSpecialAbilityPlayer()
            );
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
        }
    }

    protected override void OnDestroyed() => StopCountTimer();
}
