/*
 * Runs the mission dialog: it picks the categories, creates their tabs and passes the selected one
 * to MissionListModel. That model's new list comes back through MissionsObservable, which
 * refreshes the badges and, for normal missions, checks whether the seal tab must be replaced.
 * MissionDialogModel decides between normal and pass missions and must be set before Initialize. A
 * challenge leads to another screen and closes the dialog through the same model.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;
using CATEGORY_KIND = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;

namespace Tarvo.Presenter.Shared;

/// <summary>The player's missions by category: the normal ones, or those of a battle pass.</summary>
public sealed class MissionListDialogPresenter : BaseDialogPresenter<MissionListDialogView>
{
    /// <summary>These have screens of their own.</summary>
    static readonly CATEGORY_KIND[] _elsewhere =
    [
        CATEGORY_KIND.Seal,
        CATEGORY_KIND.Collection,
        CATEGORY_KIND.Tower,
        CATEGORY_KIND.EventTower,
        CATEGORY_KIND.PanelMission,
    ];

    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    [Inject]
    readonly MissionListModel _missionListModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly MissionDialogModel _missionDialogModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly RequestReviewManager _requestReviewManager;

    readonly MissionListPresenter _listPresenter;
    readonly TransitionPresenter _transitionPresenter = new();
    /// <summary>
    /// By category code. Badges are updated through it, so a destroyed tab must not stay in it.
    /// </summary>
    readonly Dictionary<string, MissionCategoryTabPresenter> _categoryTabPresenters = [];
    /// <summary>
    /// The category behind the seal tab. Stays null for passes, which have no such tab.
    /// </summary>
    MissionCategoryMaster? _currentSealMissionCategoryMaster;

    public MissionListDialogPresenter()
        : this(new MissionListView()) { }

    /// <summary>
    /// The constructors are chained because the list view is needed twice: its button goes into the
    /// dialog view, and its presenter must work on the same instance.
    /// </summary>
    MissionListDialogPresenter(MissionListView list)
        : this(new MissionListDialogView(list.AllCompleteButton), new MissionListPresenter(list)) { }

    MissionListDialogPresenter(MissionListDialogView view, MissionListPresenter list)
        : base(view)
    {
        _listPresenter = list;
        list.Place.Stretch();
        view.PutList(list);
        view.With(_transitionPresenter);
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    bool IsPass => _missionDialogModel.IsBattlePassMission || _missionDialogModel.IsEventBattlePassMission;

    public override void Initialize(DialogData? data)
    {
        if (_missionDialogModel.BattlePassCode is { } pass)
            _view.CreateWeeklyExp().Initialize(pass);
        _listPresenter.Initialize();
        // Subscriptions to the injected models are tied to this dialog, so they end with it.
        _missionDialogModel.CloseCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        _listPresenter.ChallengeButtonObservable.Subscribe(mission => OnClickChallengeButton(mission).Forget());
        // Must precede SetTabItems. The observable skips the current list, and SetTabItems sends
        // the first new one, which sets the initial badges.
        _missionListModel.MissionsObservable.Subscribe(_ => OnUpdateMissions()).AddTo(this);
        SetTabItems();
    }

    // --- tabs

    IReadOnlyList<MissionCategoryMaster> GetDisplayMissionMasters()
    {
        var isBeginner = _missionModel.GetUnclearedOrNotBeginnerMissions();
        // Each comparison reads as (Kind == X) == flag. For a battle pass only BattlePass
        // categories remain, for an event pass only EventBattlePass ones, and with both flags
        // false neither kind does. A category without a mission in session is left out.
        var shown = _missionMasterModel
            .CategoryMasters.Where(category =>
                !_elsewhere.Contains(category.Kind)
                && category.Kind == CATEGORY_KIND.BattlePass == _missionDialogModel.IsBattlePassMission
                && category.Kind == CATEGORY_KIND.EventBattlePass == _missionDialogModel.IsEventBattlePassMission
                && (isBeginner || category.Kind != CATEGORY_KIND.Beginner)
                && _missionMasterModel.GetMissionMastersByCategoryCode(category.Code).Any(static mission => mission.IsSession)
            )
            .OrderBy(static category => category.SortOrder)
            .ToList();
        if (IsPass)
            return shown;
        // Seal categories were filtered out above, and a single one is added back at the end. If
        // none is active, the one with the highest SortOrder is used; if there are none at all,
        // there is no seal tab.
        _currentSealMissionCategoryMaster = _missionModel.GetActiveSealMissionCategoryMaster()
            ?? _missionMasterModel.GetMissionCategoryMastersByKind(CATEGORY_KIND.Seal).MaxBy(static category => category.SortOrder);
        if (_currentSealMissionCategoryMaster is { } seal)
            shown.Add(seal);
        return shown;
    }

    void SetTabItems()
    {
        var categories = GetDisplayMissionMasters();
        if (categories.Count == 0)
            return;
        // The first category accepted by the optional predicate is opened, or the first tab if it
        // is unset or accepts none.
        var chosen = categories.FirstOrDefault(category => _missionModel.IsDefaultMissionCategory?.Invoke(category) == true)
            ?? categories[0];
        foreach (var category in categories)
            CreateTab(category, category == chosen);
        _view.ShowTab(_categoryTabPresenters[chosen.Code]);
        // Called directly, because a tab created as selected sends no event.
        OnClickCategoryTab(chosen);
    }

    void CreateTab(MissionCategoryMaster category, bool isDefault)
    {
        var tab = _view.CreateTab(category.Kind == CATEGORY_KIND.Seal);
        tab.Initialize(category, _view.Group, isDefault);
        // The toggle's initial state is set without an event, so this fires for later selections
        // only.
        tab.ClickTabObservable.Subscribe(OnClickCategoryTab);
        _categoryTabPresenters[category.Code] = tab;
    }

    void OnClickCategoryTab(MissionCategoryMaster category)
    {
        if (!_listPresenter.CheckTerm())
            return;
        // An event pass gets the same ending as the normal missions.
        _view.SetTitle(category.Name + (_missionDialogModel.IsBattlePassMission ? "パスミッション" : "ミッション"));
        _missionListModel.SetMissions(category, isPanelMission: false);
    }

    void OnUpdateMissions()
    {
        // Tabs other than the open one may have rewards too, so all badges are refreshed.
        var ready = _missionModel.GetClearedMissionCategoryCodes();
        foreach (var (code, tab) in _categoryTabPresenters)
            tab.UpdateAchieve(ready.Contains(code));
        if (!IsPass)
            UpdateSealMissionTab().Forget();
    }

    /// <summary>When the last reward of a category of seal missions has been claimed, the next category replaces it.</summary>
    async Task UpdateSealMissionTab()
    {
        if (
            _missionModel.GetActiveSealMissionCategoryMaster() is not { } active
            || _currentSealMissionCategoryMaster is not { } old
            || active == old
        )
            return;
        // Set before the wait, so that lists arriving during the animation find nothing to replace
        // and don't start a second one.
        _currentSealMissionCategoryMaster = active;
        using (HoldScreen())
            await _view.PlayUpdate(() =>
            {
                // The old tab leaves the dictionary first, because selecting the new one loads its
                // missions and refreshes the badges of the tabs in it. The new tab is created
                // unselected so that switching it on counts as a change and sends the event.
                _categoryTabPresenters.Remove(old.Code, out var tab);
                CreateTab(active, isDefault: false);
                _categoryTabPresenters[active.Code].SetToggleOn(true);
                tab?.Object.Destroy();
            });
        _requestReviewManager.RequestOnMission(old.Code).Forget();
    }

    // --- leaving

    async Task OnClickChallengeButton(MissionDTO mission)
    {
        if (!_listPresenter.CheckTerm() || mission.MissionMaster is not { } master)
            return;
        // The dialog stays open if the transition failed. Otherwise the close command comes back
        // to the subscription made in Initialize.
        if (await _transitionPresenter.OnTransition(master.GuideActionType, master.GuideActionCode) != TransitionResult.Failed)
            _missionDialogModel.OnClose();
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // On a map scene, with no more than one dialog on display, the scene is asked to check for
        // released quests once this dialog has been answered.
        if (
            GetActiveSceneCode() is nameof(SceneCodes.EventMap) or nameof(SceneCodes.MainQuest)
            && _dialogManager.AllDisplayDialogs.Count <= 1
        )
            _mainQuestSceneModel.OnQuestReleaseCheckCommand.Send();
        return button;
    }
}
