using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>The home screen. It loads what is new from the server, and shows it to the player.</summary>
public sealed class ScenePresenter : BasePresenter
{
    const string FORCE_SYNC_DIALOG_DATA_KEY = "FORCE_SYNC";

    static readonly ObjectTemplate _homePopupsControlPrefab = ObjectTemplate.Of<HomePopupsControlDialogPresenter>();

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    [Inject]
    readonly LoginMovieMasterModel _loginMovieMasterModel;

    [Inject]
    readonly LoginMovieReadModel _loginMovieReadModel;

    [Inject]
    readonly HomeModel _homeModel;

    readonly HomeView _view = new();

    readonly SimpleMessageDialogData _endConfirmDialogData = QuitQuestion.Ask;
    bool _isGreeting;

    public ScenePresenter()
    {
        _view.Object.Add(this);
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = FORCE_SYNC_DIALOG_DATA_KEY,
                TitleText = "確認",
                MessageText = "Webストアで買ったジェムを\n受け取りました。",
                Buttons = ButtonMode.OK,
            }
        );
    }

    protected override void OnCreated()
    {
        ModelInitialize();
        _view.SetUpCampaignButton();
    }

    void ModelInitialize()
    {
        // Login movies don't play before the end of the tutorial, so don't mark them as seen until then.
        if (_tutorialManager.IsFinishTutorial && _loginMovieMasterModel.FilteredMasters.Count > 0)
            _loginMovieReadModel.Add(_loginMovieMasterModel.FilteredMasters.Select(static movie => movie.Code));
        _homeSceneModel.ResetInitializedFlag();
        _homeSceneModel.Initialize().Forget();
        _sharedSceneModel.BackKeyCommand.Subscribe(_ => OnBackKey()).AddTo(this);
        _sharedSceneModel.HideHeader(canUseBackKey: true, includeProfile: true);
        _tutorialManager.TakeOver();
        if (_tutorialManager.IsFinishTutorial)
            ShowPopups().Forget();
    }

    // --- on arrival, one after the other

    async Task ShowPopups()
    {
        await UntilInitialized();
        _isGreeting = true;
        try
        {
            await ShowForceSyncGemDialog();
            await ShowHomePopups(isAfter: false);
            await ShowPanelMission();
            await ShowHomePopups(isAfter: true);
        }
        finally
        {
            _isGreeting = false;
        }
        if (!IsGone)
            await ScreenCatalog.Current.Get<ILeftPurchases>().Fetch();
    }

    /// <summary>Fetches gems that were bought outside the game, and tells the player.</summary>
    async Task ShowForceSyncGemDialog()
    {
        if (!_homeSceneModel.IsPurchasedAppPay)
            return;
        if (await _homeSceneModel.GemForceSync())
            await ShowSimpleDialog(
                GetSimpleMessageDialogData(FORCE_SYNC_DIALOG_DATA_KEY)!,
                denyCallBack: _homeSceneModel.ResetIsPurchasedAppPayFlag
            );
        else
            _homeSceneModel.ResetIsPurchasedAppPayFlag();
    }

    async Task ShowHomePopups(bool isAfter)
    {
        await UntilInitialized();
        if (isAfter ? _homeSceneModel.IsExistAfterShowHomePopup : _homeSceneModel.IsExistHomePopup)
            await ShowDialogAsync(new HomePopupControlDialogData { IsAfterShowHomePopup = isAfter }, _homePopupsControlPrefab);
    }

    async Task ShowPanelMission()
    {
        await UntilInitialized();
        var code = _homeSceneModel.PanelMissionCode;
        if (code.Length == 0)
            return;
        await Wait.While(() => _homeSceneModel.IsExistHomePopup, Gone);
        await Wait.While(() => Mirel.MVRP.SceneLoadingManager.IsLoading || _sceneManager.IsLoading, Gone);
        if (GetActiveSceneCode() != nameof(SceneCodes.Home))
            return;
        var shown = ShowDialogAsync(new PanelMissionDialogData { PanelMissionGroupCode = code }, SharedDialogs.PanelMission);
        _homeSceneModel.RemovePanelMissionCode();
        await shown;
    }

    Task UntilInitialized() => Wait.Until(() => _homeSceneModel.Initialized, Gone);

    /// <summary>
    /// Closes what is open on the screen, or else asks whether to quit. The panels and the picture alone handle the key themselves. The key
    /// does nothing between two pop-ups on arrival: a player who closes them quickly doesn't want to quit.
    /// </summary>
    void OnBackKey()
    {
        if (_isGreeting || _dialogManager.IsShowAnyDialog())
            return;
        if (_homeModel.IsVisibleSealSetting || _homeModel.IsVisibleBGSetting || _view.IsPictureAlone || _view.Contents.CloseGroup())
            return;
        if (_view.BannerList.IsOpen)
            _view.BannerList.CloseList().Forget();
        else
            ShowSimpleDialog(_endConfirmDialogData, Device.Current.Quit).Forget();
    }
}
