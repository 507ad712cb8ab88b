/*
 * Runs the bar that is shown during an auto battle. Initialize fills the bar, subscribes to its
 * sources and switches on the auto mode's speed and special abilities. The buttons, the back key
 * and server errors lead to a dialog, and its Stop callback just clears the flag in
 * AutoBattleModel. The subscription to that flag then calls EndAutoMode, which hides the bar and
 * undoes the settings. PrevHideTransition resets the model when the scene being loaded isn't
 * another battle.
 */
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using RESPONSE_STATUS_KIND = Tarvo.Model.ServerConfigModel.RESPONSE_STATUS_KIND;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the progress of an auto battle, and lets the player stop it.</summary>
public sealed class AutoBattlePostingPresenter : BasePresenter, IViewComponentPrevHideTransition
{
    const string StopConfirm = "AUTO_BATTLE_STOP_CONFIRM";
    const string StopConfirmTower = "AUTO_BATTLE_STOP_CONFIRM_TOWER";
    /// <summary>
    /// Appended to a dialog's name to get its error variant, so "AUTO_BATTLE_STOP_CONFIRM" becomes
    /// "AUTO_BATTLE_STOP_CONFIRM_ERROR". The constructor has to register both variants of a name,
    /// because the lookups count on finding them.
    /// </summary>
    const string Error = "_ERROR";

    /// <summary>The responses that don't stop the auto battle.</summary>
    static readonly RESPONSE_STATUS_KIND[] IGNORE_RESPONSES =
    [
        RESPONSE_STATUS_KIND.NONE,
        RESPONSE_STATUS_KIND.SUCCESS,
        RESPONSE_STATUS_KIND.BASE_ERROR,
        RESPONSE_STATUS_KIND.NETWORK_ERROR,
        RESPONSE_STATUS_KIND.DATE_CHANGED_ERROR,
        RESPONSE_STATUS_KIND.UPDATE_MASTER_VERSION,
        RESPONSE_STATUS_KIND.CONTENTS_CLOSED,
        RESPONSE_STATUS_KIND.BATTLE_SERVER_ERROR,
    ];

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ServerConfigModel _serverConfigModel;

    [Inject]
    readonly TowerSceneModel _towerSceneModel;

    readonly AutoBattlePostingView _view = new();
    string _dialogName = StopConfirm;
    /// <summary>
    /// True from the moment the player asks to stop until the dialog is answered or the pause has
    /// failed.
    /// </summary>
    bool _isAsking;

    public AutoBattlePostingPresenter()
    {
        _view.Object.Add(this);
        Add(StopConfirm, "くりかえしバトル", "くりかえしをやめますか？\nいまのバトルはそのまま続きます。");
        Add(StopConfirmTower, "自動踏破", "自動踏破をやめますか？\nいまのバトルはそのまま続きます。");
        Add(StopConfirm + Error, "くりかえしバトル", "通信で問題が起きました。\nくりかえしをやめますか？");
        Add(StopConfirmTower + Error, "自動踏破", "通信で問題が起きました。\n自動踏破をやめますか？");
    }

    /// <summary>Whether the result is open. The only call made behind it is the one for the next battle.</summary>
    bool IsResultOpen => _dialogManager.AllDisplayDialogs.Any(static dialog => dialog.Get<IBattleResultPage>() is not null);

    void Add(string name, string title, string message) =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = name,
                TitleText = title,
                MessageText = message,
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "やめる",
                NoButtonLabel = "続ける",
            }
        );

    CoreModel Core => _sceneModel.CoreModel;
    bool IsTower => _autoBattleModel.CurrentQuestCategory == QuestEnum.TYPE.Tower;

    /// <summary>
    /// Without an auto battle, this hides the bar and subscribes to nothing, so the back key and
    /// server errors are not handled here.
    /// </summary>
    public void Initialize()
    {
        _view.Initialize(_autoBattleModel.IsAutoBattle);
        if (!_autoBattleModel.IsAutoBattle)
            return;
        _dialogName = IsTower ? StopConfirmTower : StopConfirm;
        if (IsTower)
            _view.SetTowerContents(_towerSceneModel.SelectedTower?.CurrentLevel ?? 1, _towerSceneModel.SelectedLevel);
        else
            _view.SetCommonContents(_autoBattleModel.CurrentAutoBattleNum, _autoBattleModel.AutoBattleNum);
        // Skip(1) drops the value delivered first, so that the bar reacts to a later change and
        // isn't closed by the state it starts in.
        _autoBattleModel.IsAutoBattleObservable.Skip(1).Subscribe(_ => EndAutoMode()).AddTo(this);
        _view.OnButtonClickObservable.Subscribe(_ => ShowMessageDialog().Forget()).AddTo(this);
        _sharedSceneModel.BackKeyCommand.Where(_ => _autoBattleModel.IsAutoBattle).Subscribe(_ => ShowMessageDialog().Forget()).AddTo(this);
        _serverConfigModel.ResponseStatusKindObservable.Subscribe(ShowErrorMessage).AddTo(this);
        // Stopping is possible while the battle is running or its result is shown. In other
        // statuses, both buttons of the bar are disabled.
        Core.CurrentStatusObservable.Skip(1)
            .OnMainThread()
            .Subscribe(status => _view.SetButtonInteractable(status is CoreModel.STATUS.LOOP or CoreModel.STATUS.RESULT))
            .AddTo(this);
        StartAutoMode().Forget();
        Device.Current.NeverSleep = true;
    }

    /// <summary>
    /// The first condition is needed because All is true for an empty list: with no dialog open,
    /// the bar would otherwise move to its place over the result. A single dialog of another kind
    /// also keeps it from going in front.
    /// </summary>
    protected override void OnFrame() =>
        _view.SetOverResult(
            _dialogManager.IsShowAnyDialog()
                && _dialogManager.AllDisplayDialogs.All(static dialog => dialog.Get<IBattleResultPage>() is not null)
        );

    /// <summary>Hides the bar for a special ability, whose numbers it would cover.</summary>
    public void Show(bool isOn) => _view.Show(isOn);

    async Task StartAutoMode()
    {
        if (await SetAutoMode(true))
            return;
        // The connection wasn't ready. It is once the battle is running.
        await Wait.Until(() => Core.CurrentStatus == CoreModel.STATUS.LOOP, Gone);
        // The player may have stopped the auto battle during the wait. The speed alone is sent
        // again, because SetAutoMode has already updated the special abilities, even though its
        // first send failed.
        if (_autoBattleModel.IsAutoBattle)
            await _sceneModel.UpdateAccel(true);
    }

    /// <returns>Whether the new speed was sent too.</returns>
    async Task<bool> SetAutoMode(bool isOn)
    {
        var isSent = await _sceneModel.UpdateAccel(isOn);
        _sceneModel.UpdateAutoSpecialAbility(isOn);
        return isSent;
    }

    /// <summary>
    /// Reached through the subscription to the flag, so it covers a stop from the question and one
    /// from an error alike.
    /// </summary>
    void EndAutoMode()
    {
        _view.SetActive(false);
        // The settings are switched back while a battle is under way. With the status NONE or
        // RESULT, that step is skipped.
        if (Core.CurrentStatus is not (CoreModel.STATUS.NONE or CoreModel.STATUS.RESULT))
            SetAutoMode(false).Forget();
        if (IsTower)
            _towerSceneModel.SetIsAutoBattle(false);
        Device.Current.NeverSleep = false;
    }

    /// <summary>Asks whether to stop. The battle waits for the answer.</summary>
    async Task ShowMessageDialog()
    {
        // The stop button, the bar itself and the back key all lead here. A second press is
        // ignored while the battle is being paused or the dialog is open.
        if (_isAsking)
            return;
        _isAsking = true;
        // Resets the flag on every way out, including the early return below. Otherwise, one
        // failed pause would block all later questions.
        using var asking = Disposable.Create(() => _isAsking = false);
        // At the result, it is enough to freeze the local time. During the battle, the pause goes
        // through StopForDialog, and if that returns false, no question is shown.
        if (Core.CurrentStatus == CoreModel.STATUS.RESULT)
            Time.Scale = 0;
        else
        {
            // This hold ends with the block, before the dialog opens and waits for the player.
            using var hold = HoldLoading();
            if (!await _sceneModel.StopForDialog())
                return;
        }
        await ShowDialogAsync(GetSimpleMessageDialogData(_dialogName)!, AutoBattlePauseMessageDialogPresenter.Template, Stop);
    }

    /// <summary>
    /// Clears the flag and leaves the rest to EndAutoMode, which the flag's subscription calls.
    /// </summary>
    void Stop() => _autoBattleModel.SetIsAutoBattle(false);

    void ShowErrorMessage(RESPONSE_STATUS_KIND kind)
    {
        // Does nothing outside an auto battle or for a listed response. NETWORK_ERROR, for
        // example, is in the list and opens no dialog here.
        if (!_autoBattleModel.IsAutoBattle || IGNORE_RESPONSES.Contains(kind))
            return;
        var data = GetSimpleMessageDialogData(_dialogName + Error)!;
        if (IsResultOpen)
        {
            // The next battle can't begin, mostly because the stamina is used up. The server's own message says so.
            data.MessageText = "次のバトルをはじめられないため\n" + (IsTower ? "自動踏破を停止します" : "くりかえしを停止します");
            // One button is enough, since this message announces the stop and doesn't ask about
            // it.
            data.Buttons = ButtonMode.OK;
        }
        ShowSimpleDialog(data, Stop).Forget();
    }

    /// <summary>
    /// If the next scene is a battle again, the auto battle's state is kept, so that the repetition
    /// goes on. For any other scene, the device may sleep again and the model is reset.
    /// </summary>
    public async Task PrevHideTransition()
    {
        if (GetLoadingSceneCode() != nameof(SceneCodes.Battle))
        {
            Device.Current.NeverSleep = false;
            _autoBattleModel.Initialize(false, false, QuestEnum.TYPE.Hard);
        }
        await Wait.NextFrame(Gone);
    }
}
