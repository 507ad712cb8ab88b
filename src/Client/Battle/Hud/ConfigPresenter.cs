/*
 * Connects the battle's controls with SceneModel in both directions. Clicks become requests to the
 * model, and the model's change commands set the toggles without notifying, so that an update
 * doesn't come back as another click. The subscriptions are made in OnEnabled and last while the
 * presenter is enabled. A pause first has to be granted by StopForDialog; only then does
 * OpenWhenFree wait for its turn to show the dialog.
 */
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The controls for pause, speed and automatic special abilities.</summary>
public sealed class ConfigPresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly PauseDialogModel _pauseDialogModel;

    readonly ConfigView _configView = new();

    public ConfigPresenter() => _configView.Object.Add(this);

    bool IsRunning => _sceneModel.CoreModel.CurrentStatus == CoreModel.STATUS.LOOP;
    bool IsFast => _sceneModel.CurrentTimeScale == SceneModel.ACCEL_TIME_SCALE;

    protected override void OnEnabled()
    {
        _configView.Initialize(IsFast, _sceneModel.AutoSpecialAbility);
        _configView.OnClickPauseButton.Subscribe(_ => Pause().Forget()).WhileEnabled(this);
        // The first value is skipped, so that only later ones count as the player's clicks.
        _configView.OnClickAccelToggle.Skip(1).Subscribe(isOn => OnClickAccelToggle(isOn).Forget()).WhileEnabled(this);
        _configView.OnClickAutoSpecialAbilityToggle.Skip(1).Subscribe(_sceneModel.UpdateAutoSpecialAbility).WhileEnabled(this);
        _sharedSceneModel.BackKeyCommand.Subscribe(_ => OnBackKey()).WhileEnabled(this);
        _sceneModel.TimeScaleChangeCommand.Subscribe(_ => _configView.SetAccelToggleIsOnWithoutNotify(IsFast)).WhileEnabled(this);
        _sceneModel
            .AutoSpecialAbilityChangeCommand.Subscribe(_ =>
                _configView.SetAutoSpecialAbilityToggleIsOnWithoutNotify(_sceneModel.AutoSpecialAbility)
            )
            .WhileEnabled(this);
        _sceneModel.OnUseQuestBuffChangeCommand.Subscribe(_ => _configView.ShowQuestBuff(true)).WhileEnabled(this);
        _sharedSceneModel.SetCanUseBackKey(true);
    }

    protected override void OnStarted() => _configView.Object.Active = _sceneModel.CoreModel.TutorialGuide is null;

    async Task Pause()
    {
        // Held until this method returns, even if the stop is refused. OpenPauseDialog only starts
        // its wait, so the hold doesn't cover that.
        using var hold = HoldLoading();
        if (await _sceneModel.StopForDialog())
            OpenPauseDialog();
    }

    void OnBackKey()
    {
        if (!_autoBattleModel.IsAutoBattle)
            Pause().Forget();
    }

    public void OpenPauseDialog() => OpenWhenFree().Forget();

    /// <summary>Waits until no other dialog is open, such as the one for a connection lost in the background.</summary>
    async Task OpenWhenFree()
    {
        // The wait also ends when the battle leaves LOOP or the pause is lifted, so the state is
        // tested again afterwards: a battle that has ended gets UpdatePauseError, and a lifted
        // pause opens nothing.
        bool IsInTheWay() => IsRunning && _sceneModel.Pause && (_dialogManager.IsShowAnyDialog() || _sceneManager.IsLoading);
        while (IsInTheWay())
            await Wait.NextFrame(Gone);
        if (!IsRunning)
            await _sceneModel.UpdatePauseError();
        else if (_sceneModel.Pause)
            ShowModelDialog(_pauseDialogModel);
    }

    async Task OnClickAccelToggle(bool isOn)
    {
        // If the change is refused, the toggle returns to its old position. Notifying here would
        // call this method again.
        if (!await _sceneModel.UpdateAccel(isOn))
            _configView.SetAccelToggleIsOnWithoutNotify(!isOn);
    }
}
