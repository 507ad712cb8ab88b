/*
 * Drives the run's time from each frame and shows it on its view. The gauge follows the real time
 * on every frame, while the label counts whole seconds from its own accumulator. Nothing moves
 * until Initialize has been called and the game state is RUNNING.
 */
using Tarvo.Model.MiniGame;
using Tarvo.Shared;
using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>Advances a run's clock in real time, and speeds up the music when little time is left.</summary>
public sealed class StopWatchPresenter : BasePresenter
{
    const float _labelUpdateInterval = 1;

    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly StopWatchView _view = new();
    bool _isInitialized;
    float _labelTime;

    public StopWatchPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        _view.Initialize(_model.LimitTime);
        _model.OnAddTimeObservable.Subscribe(OnAddTime).AddTo(this);
        _isInitialized = true;
    }

    protected override void OnFrame()
    {
        if (!_isInitialized || _model.GameState != GAME_STATE.RUNNING)
            return;
        var seconds = Time.UnscaledDelta;
        _labelTime += seconds;
        _model.UpdateScoreUpEffectTimer(seconds);
        _model.UpdateRealTime(seconds);
        _view.SetFillAmount(_model.RealTime, _model.LimitTime);
        if (_labelTime < _labelUpdateInterval)
            return;
        // Subtracting the interval keeps the remainder: 1.02 leaves .02, so the label doesn't
        // drift. After a frame of 2.5 s, 1.5 is left, and the next frame takes the second step.
        _labelTime -= _labelUpdateInterval;
        _model.UpdateDisplayTime(1);
        ShowTime();
    }

    /// <summary>
    /// Shows gained or lost time at once instead of at the next whole second.
    /// </summary>
    void OnAddTime(float seconds)
    {
        _view.SetFillAmount(_model.RealTime, _model.LimitTime);
        _view.ShowAddText(seconds);
        ShowTime();
    }

    void ShowTime()
    {
        var (left, tuning) = (_model.DisplayTime, _model.Tuning);
        if (_model.GameState == GAME_STATE.RUNNING)
            _bgmPlayer.SetPitch(left <= tuning.PitchChangeTime ? tuning.LittleTimeLeftBgmPitch : 1);
        _view.SetTimeLabel(left, isUrgent: left <= tuning.ShowTimeLimitEffectTime);
        // The label and the gauge count separately, so at 0 the gauge is made to agree.
        if (left < 1)
            _view.EndFillAmountTime();
    }
}
