/*
 * Answers the buttons of a LeftButtonsView and decides whether the panel mission and mini game
 * buttons are shown. At each enabling, Initialize subscribes to the clicks, then looks up the
 * panel mission group and the mini game and keeps both in fields for the click handlers. SetUp
 * hands over the ViewComponent, without which the seal setting button has no effect. Handlers that
 * need fresh data await the model before they show its dialog.
 */
using Mirel.MVRP;
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Handles the buttons for the collector's rank, the shop, the seals' layout, tips, and limited-time features.</summary>
public sealed class LeftButtonsPresenter : BasePresenter
{
    const string NewAttributeTipsKindCode = "attribute";

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly MiniGameMasterModel _miniGameMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly ContentsRankingCalendarDialogModel _overallRankingDialogModel;

    readonly LeftButtonsView _view;
    readonly CollectorRankIconPresenter _collectorRankIconPresenter;
    string _panelMissionGroupCode = "";
    ViewComponent? _viewComponent;
    /// <summary>
    /// The game found at the last enabling. Its term can end while the screen is open, so a click
    /// checks it again.
    /// </summary>
    MiniGameMaster? _miniGameMaster;
    bool _isLoadingMissions;

    public LeftButtonsPresenter(LeftButtonsView view)
    {
        _view = view;
        view.Object.Add(this);
        _collectorRankIconPresenter = new(view.CollectorRankIcon);
    }

    public void SetUp(ViewComponent viewComponent) => _viewComponent = viewComponent;

    protected override void OnCreated() => _collectorRankIconPresenter.Initialize();

    protected override void OnEnabled() => Initialize();

    void Initialize()
    {
        _view.CollectorRankObservable.Subscribe(_ => OnClickCollectorButton()).WhileEnabled(this);
        _view.ShopObservable.Subscribe(_ => OnClickShopButton()).WhileEnabled(this);
        _view.SealSettingObservable.Subscribe(_ => OnClickSealSettingButton()).WhileEnabled(this);
        _view.NewAttributeTipsObservable.Subscribe(_ => OnClickNewAttributeTipsButton()).WhileEnabled(this);
        _view.PanelMissionObservable.Subscribe(_ => OnClickPanelMissionButton()).WhileEnabled(this);
        _view.MiniGameTopObservable.Subscribe(_ => OnClickMiniGameTopButton()).WhileEnabled(this);

        // Only the first active group is used, and its code is kept so that a click opens the
        // group for which the button was shown.
        _panelMissionGroupCode = _missionModel.GetActiveMissionPanelGroupMasters().FirstOrDefault()?.Code ?? "";
        _view.SetPanelMissionButtonActive(_panelMissionGroupCode.Length > 0);
        _miniGameMaster = _miniGameMasterModel.GetAvailableMaster(ServerTime.Now);
        _view.SetMiniGameTopButtonActive(_miniGameMaster is not null);
    }

    void OnClickCollectorButton() => ShowDialog(new(), SharedDialogs.CollectionBonus);

    void OnClickShopButton() => EnterScene(SceneCodes.Shop);

    void OnClickSealSettingButton()
    {
        // Hiding comes first, since it would otherwise take away the part that is to be shown.
        _viewComponent?.HideComponents().Forget();
        _viewComponent?.ShowComponent(SealSettingPresenter.PartName).Forget();
    }

    void OnClickNewAttributeTipsButton() =>
        ShowDialog(new TipsDialogData { TipsKind = TipsEnum.TIPS_KIND.Normal, KindCode = NewAttributeTipsKindCode }, SharedDialogs.Tips);

    void OnClickPanelMissionButton() => OnClickPanelMissionButtonAsync().Forget();

    async Task OnClickPanelMissionButtonAsync()
    {
        // Clicks during a load are dropped, so that one load leads to one dialog.
        if (_isLoadingMissions)
            return;
        _isLoadingMissions = true;
        try
        {
            // Without any missions in the model, they are fetched as a whole. Otherwise only this
            // group's category is updated, and if the group has no active one, the dialog opens
            // with what is there.
            if (_missionModel.Missions.Count == 0)
                await _missionModel.GetMissions(true);
            else if (_missionModel.GetActivePanelMissionCategoryMasterByGroupCode(_panelMissionGroupCode) is { } category)
                await _missionModel.UpdateMissionsForCategory(category.Code);
        }
        finally
        {
            // Reset even when the load fails: the exception skips the dialog, but the next click
            // can try again.
            _isLoadingMissions = false;
        }
        ShowDialog(new PanelMissionDialogData { PanelMissionGroupCode = _panelMissionGroupCode }, SharedDialogs.PanelMission);
    }

    void OnClickMiniGameTopButton()
    {
        var now = ServerTime.Now;
        if (_miniGameMaster is not { } miniGame)
            return;
        // The order matters: the end of the term is checked first, then the display phase, and
        // only then does the game open. For example, a game found at 11:59 that ends at 12:00
        // leads a click at 12:01 to the message.
        if (!miniGame.IsAvailable(now))
            TellTermEnd(miniGame.Name);
        else if (miniGame.IsDisplay(now))
            ShowRanking(miniGame).Forget();
        else
            LoadScene(SceneCodes.MiniGameTop);
    }

    async Task ShowRanking(MiniGameMaster miniGame)
    {
        const ContentsRankingMaster.KIND kind = ContentsRankingMaster.KIND.MiniGameThree;
        var rankings = _contentsRankingMasterModel.GetContentsRankingMasterByKindCode(miniGame.Code);
        // No list and a list without a row of this kind both end here, with no dialog.
        if (rankings?.FirstOrDefault(static row => row.Kind == (int)kind) is not { } ranking)
            return;
        // The result isn't used, but the call has to finish before the dialog of the same model is
        // shown.
        await _overallRankingDialogModel.GetMiniGameRankingCalendarDTOs(ranking.Code, kind);
        ShowModelDialog(_overallRankingDialogModel);
    }

    void TellTermEnd(string name)
    {
        ShowSimpleDialog(BattlePassTerm.EndOf(name), Reload, Reload).Forget();

        // Loading home again repeats the lookup in Initialize, so the button of the ended game
        // goes away. Home isn't added to the history a second time.
        void Reload() => LoadScene(SceneCodes.Home, addHistory: false);
    }
}
