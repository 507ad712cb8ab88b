/*
 * Runs the dialog with a tab for each mission panel of a group. Choosing a tab loads its missions
 * into the shared list model, which updates the list presenter and OnUpdateMissions here, and then
 * claims cleared rewards if the panel is available. When the model reports a completed bonus, the
 * next panel's tab is unlocked and selected.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Mission panels. Each is unlocked once the bonus of the one before has been claimed.</summary>
public sealed class PanelMissionListDialogPresenter : BaseDialogPresenter<PanelMissionListDialogView, PanelMissionDialogData>
{
    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    [Inject]
    readonly MissionListModel _missionListModel;

    [Inject]
    readonly MissionModel _missionModel;

    readonly PanelMissionListPresenter _listPresenter;
    readonly TransitionPresenter _transitionPresenter = new();
    /// <summary>
    /// Keyed by category code, so that a mission's update can find its tab.
    /// </summary>
    readonly Dictionary<string, MissionCategoryTabPresenter> _categoryTabPresenters = [];

    public PanelMissionListDialogPresenter()
        : this(new PanelMissionListView()) { }

    /// <summary>
    /// The dialog view and the list presenter must share one list view, so the public constructor
    /// creates it and passes it in here.
    /// </summary>
    PanelMissionListDialogPresenter(PanelMissionListView list)
        : base(new PanelMissionListDialogView(list))
    {
        _listPresenter = new(list);
        _view.Put(_listPresenter).With(_transitionPresenter);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    protected override void Initialize(PanelMissionDialogData data)
    {
        // An unknown group leaves the dialog without title and tabs.
        if (_missionMasterModel.GetPanelGroupMaster(data.PanelMissionGroupCode) is not { } group)
            return;
        _view.SetTitle(group.Name);
        // The subscriptions come before SetTabItems, whose last step loads the first panel.
        _listPresenter.PanelInitialize();
        _listPresenter.PanelChallengeObservable.Subscribe(mission => OnClickChallengeButton(mission).Forget());
        _missionListModel.MissionsObservable.Subscribe(_ => OnUpdateMissions().Forget()).AddTo(this);
        SetTabItems(group.Code);
    }

    /// <summary>Opens the first unfinished panel, and locks those after it. Finished ones can still be viewed.</summary>
    void SetTabItems(string groupCode)
    {
        var panels = _missionMasterModel.GetMissionCategoryMastersByPanelGroupCode(groupCode);
        // Takes the last panel when all are done, and stops if the group has none.
        if ((panels.FirstOrDefault(panel => !IsDone(panel)) ?? panels.LastOrDefault()) is not { } open)
            return;
        // Turns true after the open panel has been handled. With A done and B and C unfinished, A
        // is marked done, B opens and C is locked.
        var isBehind = false;
        foreach (var panel in panels)
        {
            var tab = _categoryTabPresenters[panel.Code] = _view.CreateTab();
            tab.Initialize(panel, _view.Group, panel == open);
            tab.SetLock(isBehind);
            tab.SetDone(!isBehind && IsDone(panel));
            tab.ClickTabObservable.Subscribe(OnClickCategoryTab);
            isBehind |= panel == open;
        }
        OnClickCategoryTab(open);
    }

    /// <summary>
    /// A panel counts as done when its bonus is completed. One without a bonus mission never does.
    /// </summary>
    bool IsDone(MissionCategoryMaster panel)
    {
        var codes = _missionMasterModel.GetMissionMastersByCategoryCode(panel.Code).Select(static mission => mission.Code);
        return _missionModel.GetMissionList([.. codes], isAll: true).FirstOrDefault(PanelMissionListPresenter.IsBonus)
            is { Completed: true };
    }

    void OnClickCategoryTab(MissionCategoryMaster category)
    {
        // This must come first, as the picture and the claim below read the model's current
        // category and missions.
        _missionListModel.SetMissions(category, isPanelMission: true);
        _listPresenter.SetCompPanelImage().Forget();
        CompleteAll(category);
    }

    /// <summary>Claims the rewards of completed missions at once. If only the bonus is left, it waits for the player's tap.</summary>
    void CompleteAll(MissionCategoryMaster category)
    {
        if (_missionMasterModel.GetPanelMasterByCategoryCode(category.Code) is not { IsAvailable: true })
            return;
        var missions = _missionListModel.Missions;
        // Exactly one mission is uncompleted: of 10 missions, 9 completed gives 10 = 9 + 1, and
        // nothing is claimed automatically.
        var isBonusLeft = missions.Count == missions.Count(static mission => mission.Completed) + 1;
        if (!isBonusLeft && _missionModel.GetClearedMissionCategoryCodes().Contains(category.Code))
            _listPresenter.CompleteAll().Forget();
    }

    /// <summary>After the bonus, unlocks the next panel.</summary>
    async Task OnUpdateMissions()
    {
        // Runs on each update of the missions, so it leaves early unless the bonus has been
        // claimed.
        if (
            _missionListModel.Missions.FirstOrDefault(PanelMissionListPresenter.IsBonus)
            is not { Completed: true, MissionMaster: { } bonus }
        )
            return;
        _categoryTabPresenters.GetValueOrDefault(bonus.CategoryCode)?.SetDone(true);
        // The lock check keeps a finished panel from unlocking its successor again when the player
        // looks back at it. The last panel has no next one and stops here too.
        if (
            _missionMasterModel.GetPanelMasterByCategoryCode(bonus.CategoryCode) is not { } panel
            || _missionMasterModel.GetNextPanelMaster(panel.Code) is not { } next
            || _categoryTabPresenters.GetValueOrDefault(next.MissionCategoryCode) is not { IsLock: true } tab
        )
            return;
        // Taps are held off while the next panel's missions are fetched and its tab opens. The tab
        // is selected afterwards, when its data is ready.
        using (HoldScreen())
        {
            await _missionModel.UpdateMissionsForCategory(next.MissionCategoryCode);
            await tab.OpenTabAsync();
        }
        tab.SetToggleOn(true);
    }

    async Task OnClickChallengeButton(MissionDTO mission)
    {
        if (mission.MissionMaster is not { } master)
            return;
        // The dialog stays open if the transition failed, so the player can choose something else.
        if (await _transitionPresenter.OnTransition(master.GuideActionType, master.GuideActionCode) != TransitionResult.Failed)
            Answer(ButtonMode.CLOSE);
    }
}
