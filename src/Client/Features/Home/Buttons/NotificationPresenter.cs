/*
 * Opens what the buttons of a NotificationView stand for, and hides the seal mission and battle
 * pass buttons when nothing is behind them. Each enabling updates these two and then subscribes to
 * the clicks; a server change reported by the mission model updates the seal mission button again.
 * Both mission buttons end in ShowMissions and differ only in the category on which the list
 * opens.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Opens the news, the presents, the missions and the battle pass.</summary>
public sealed class NotificationPresenter : BasePresenter
{
    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly BattlePassTerm _battlePassTerm;

    [Inject]
    readonly NoticeDialogModel _noticeDialogModel;

    [Inject]
    readonly MissionDialogModel _missionDialogModel;

    readonly NotificationView _view = new();
    string _battlePassCode = "";

    public NotificationPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        ShowSealMissionButton();
        ShowBattlePassButton();
        SetSubscribe();
    }

    void ShowSealMissionButton()
    {
        var category = _missionModel.GetActiveSealMissionCategoryMaster();
        // Not awaited: the button changes at once, and its badge follows when it has been loaded.
        _view.SetSealMissionButtonActive(category is not null, category?.BadgeAssetName ?? "").Forget();
    }

    void ShowBattlePassButton()
    {
        // The code is kept, because a click needs it for the term check and for the scene.
        _battlePassCode = _battlePassModel.GetCurrentBattlePassCode(isEvent: false) ?? "";
        _view.SetBattlePassButtonActive(_battlePassCode.Length > 0);
    }

    void SetSubscribe()
    {
        _view.InfoButtonObservable.Subscribe(_ => ShowModelDialog(_noticeDialogModel)).WhileEnabled(this);
        _view.PresentBoxButtonObservable.Subscribe(_ => ShowDialog(new(), SharedDialogs.PresentBox)).WhileEnabled(this);
        _view.MissionButtonObservable.Subscribe(_ => ShowMissions(IsDailyMission).Forget()).WhileEnabled(this);
        _view.SealMissionButtonObservable.Subscribe(_ => OnClickSealMissionButton()).WhileEnabled(this);
        _view.BattlePassButtonObservable.Subscribe(_ => OnClickBattlePassButton()).WhileEnabled(this);
        _missionModel.ServerChangedObservable.Subscribe(_ => ShowSealMissionButton()).WhileEnabled(this);
    }

    /// <summary>
    /// Both conditions have to hold: a daily category of another kind doesn't open first.
    /// </summary>
    static bool IsDailyMission(MissionCategoryMaster category) =>
        category is { Kind: MissionEnum.CATEGORY_KIND.Permanent, ResetType: MissionEnum.RESET_KIND.Daily };

    void OnClickSealMissionButton()
    {
        // Asked again at the click, as the category may have changed since the button was shown.
        // If none is active any more, nothing happens.
        if (_missionModel.GetActiveSealMissionCategoryMaster() is { } active)
            ShowMissions(category => category.Code == active.Code).Forget();
    }

    /// <param name="isFirst">The list opens on the first category for which this is true.</param>
    async Task ShowMissions(Func<MissionCategoryMaster, bool> isFirst)
    {
        _missionDialogModel.SetBattlePassMission(null);
        _missionModel.SetIsDefaultMissionCategoryCondition(isFirst);
        // Covers only the load: the hold ends before the dialog is shown, and also when the load
        // fails.
        using (HoldScreen())
            await _missionModel.GetMissions(setMasters: true);
        ShowModelDialog(_missionDialogModel);
    }

    void OnClickBattlePassButton()
    {
        // The pass can end while the button is visible, so the term is checked before the scene is
        // entered.
        if (_battlePassTerm.Check(_battlePassCode))
            EnterScene(SceneCodes.BattlePass, _battlePassCode);
    }
}
