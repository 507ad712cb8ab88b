/*
 * Connects the pass's level, weekly experience, mission badge and two buttons to the models.
 * Initialize does the wiring and must run before OpenDialogs, which then shows the arrival dialogs
 * in turn. Level-up triggers from the battle pass model make the view check again whether the top
 * level is reached. The mission dialog sends such a trigger through its callback, so progress made
 * there reaches the header.
 */
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shop;
using Tarvo.View.BattlePass;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;
using TRIGGER_KIND = Tarvo.Model.BattlePassModel.TRIGGER_KIND;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The player's level in the pass, the two ways to raise it, and the dialogs that open on arrival.</summary>
public sealed class HeaderPresenter : BattlePassPresenter
{
    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly MissionDialogModel _missionDialogModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    readonly LevelPresenter _levelPresenter = new();
    readonly WeeklyExpPresenter _weeklyExpPresenter = new(TRIGGER_KIND.PurchaseLevel);
    readonly BadgePresenter _missionBadge = new();
    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.BattlePass);
    readonly HeaderView _view;

    public HeaderPresenter()
    {
        _view = new(_levelPresenter, _weeklyExpPresenter, _missionBadge);
        _view.With(_firstTipsPresenter).Object.Add(this);
    }

    /// <summary>
    /// Computed on each read, so it follows the scene model's current level. A level beyond the top
    /// counts as the top too.
    /// </summary>
    bool IsMaxLevel => _sceneModel.Level >= _sceneModel.TopLevel;

    public void Initialize()
    {
        var isEvent = _sceneModel.IsEventBattlePass;
        // Reset a trigger that was sent before this screen. Otherwise the next one of its kind would be no change, and wouldn't be sent.
        _battlePassModel.SetBattlePassLevelUpTrigger(TRIGGER_KIND.None);
        _levelPresenter.Initialize();
        _weeklyExpPresenter.Initialize(_sceneModel.BattlePassCode);
        _missionBadge.Initialize(
            isEvent ? BadgeType.EventBattlePass_MissionButton : BadgeType.BattlePass_MissionButton,
            $"{_sceneModel.MissionKind}"
        );
        _firstTipsPresenter.SetTipsKind(isEvent ? TipsEnum.TIPS_KIND.EventBattlePass : TipsEnum.TIPS_KIND.BattlePass);
        // The term is checked at the click, so the dialog doesn't open if the check fails, however
        // long the screen has been open.
        _view
            .LevelPurchaseButtonClicked.Where(_ => CheckTerm())
            .Subscribe(_ => ShowDialog(new(), ObjectTemplate.Of<LevelPurchaseDialogPresenter>()));
        _view.MissionButtonClicked.Subscribe(_ => OnClickMissionButton().Forget());
        _battlePassModel.LevelUpTriggerObservable.Subscribe(_ => _view.Initialize(IsMaxLevel)).AddTo(this);
    }

    /// <summary>Opens one after the other: tips, the announcement of a new pass, and missions with unclaimed rewards.</summary>
    public async Task OpenDialogs()
    {
        // Held until the method returns or throws, and so across all the awaits below.
        using var hold = HoldScreen();
        await Wait.While(() => Mirel.MVRP.SceneLoadingManager.IsLoading || _sceneManager.IsLoading, Gone);
        await _firstTipsPresenter.ShowTipsAsync(Gone);
        // Two passes may run at the same time. Announce each of them only once.
        var (code, isEvent) = (_sceneModel.BattlePassCode, _sceneModel.IsEventBattlePass);
        var told = isEvent ? _playerConfigModel.ShowedDialogEventBattlePassCode : _playerConfigModel.ShowedDialogBattlePassCode;
        // Announces only to players without progress who were told of another pass before. With
        // "A" stored, pass "B" is announced; with "B" or nothing stored, it isn't.
        if (_sceneModel.Progress is null && told is { Length: > 0 } && told != code)
            await ShowSimpleDialog(
                ShopMessages.Notice(
                    "バトルパス",
                    $"新しいバトルパス\n「{_sceneModel.GetBattlePassTitle()}」がはじまりました！",
                    "UPDATE_BATTLE_PASS"
                )
            );
        // Stored even if nothing was announced. A first visit thus records its pass quietly, and a
        // later pass can be announced.
        _playerConfigModel.SetShowedDialogBattlePassCode(code, isEvent);
        var waiting = isEvent ? _battlePassModel.EventMissionRewardReceivableCount : _battlePassModel.MissionRewardReceivableCount;
        // The screen may have gone while a dialog was open. At the top level the mission button is
        // off, so the missions don't open by themselves either.
        if (!IsGone && !IsMaxLevel && waiting > 0)
            await OnClickMissionButton();
    }

    async Task OnClickMissionButton()
    {
        // Needed here and not only at the button, since OpenDialogs calls this method too.
        if (!CheckTerm())
            return;
        // Makes the daily missions the default category, before the missions are loaded and the
        // dialog opens.
        _missionModel.SetIsDefaultMissionCategoryCondition(static category => category.ResetType == MissionEnum.RESET_KIND.Daily);
        await _missionModel.GetMissions(setMasters: true);
        // The screen may have closed during the request; throwing keeps the dialog from opening
        // over another one.
        Gone.ThrowIfCancellationRequested();
        _missionDialogModel.SetBattlePassMission(_sceneModel.BattlePassCode, _sceneModel.IsEventBattlePass);
        ShowModelDialog(_missionDialogModel, callBack: () => _battlePassModel.SetBattlePassLevelUpTrigger(TRIGGER_KIND.PurchaseLevel));
    }
}
