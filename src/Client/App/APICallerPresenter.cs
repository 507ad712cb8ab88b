using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Title;
using Tarvo.Shared;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Presenter.Shared;

/// <summary>
/// Shows a loading overlay during server calls, and a message when one has failed, so that callers needn't. Each scene has one.
/// </summary>
public sealed class APICallerPresenter : BasePresenter
{
    const string ACCESS_POINT_URL = "/api/v2/systems/access_points";
    const string USER_URL = "/api/v2/users/";
    const string BATTLE_SERVER_ERROR_KEY = "BattleServerError";

    /// <summary>What the presenters of all scenes have handled so far.</summary>
    sealed class Followed
    {
        public RESPONSE_STATUS_KIND Kind;

        /// <summary>Whether a failure leads to the title. Calls that a screen sends on leaving may fail for the same reason.</summary>
        public bool LeadsToTitle;
    }

    [Inject]
    readonly ServerConfigModel _serverConfigModel;

    [Inject]
    readonly SystemModel _systemModel;

    [Inject]
    readonly SceneModel _titleSceneModel;

    [Inject]
    readonly ClientErrorHandlingModel _clientErrorHandlingModel;

    [Inject]
    readonly Followed _followed;

    bool _isQuit;

    public APICallerPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = BATTLE_SERVER_ERROR_KEY,
                // Also shown after a long absence, when nothing is wrong with the connection.
                TitleText = "バトルが止まっています",
                MessageText = "サーバーにつなぎ直すと、\n続きから遊べます。",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "つなぐ",
                NoButtonLabel = "タイトルへ",
            }
        );

    protected override void OnCreated() =>
        _serverConfigModel.ResponseStatusKindObservable.Skip(1).Subscribe(OnSystemConfigModelResponse).AddTo(this);

    /// <summary>Handles a call that ended between two scenes, when no presenter was listening.</summary>
    protected override void OnStarted()
    {
        if (_followed.Kind != _serverConfigModel.ResponseStatusKind)
            OnSystemConfigModelResponse(_serverConfigModel.ResponseStatusKind);
        _followed.LeadsToTitle = false;
    }

    protected override void OnAppQuit() => _isQuit = true;

    protected override void OnDestroyed()
    {
        if (_isQuit)
            _serverConfigModel.DisposeAppLoaders();
    }

    void OnSystemConfigModelResponse(RESPONSE_STATUS_KIND kind)
    {
        _followed.Kind = kind;
        Log.Info($"OnSystemConfigModelResponse {kind}");
        if (kind == RESPONSE_STATUS_KIND.NONE)
        {
            ShowLoading();
            return;
        }
        // While a caller holds the screen, its hold decides how long the overlay stays.
        if (kind != RESPONSE_STATUS_KIND.SUCCESS || !_serverConfigModel.CancelAutoHideLoadingFlag || ScreenHolds.Current.IsHeld)
            HideLoading();
        if (kind == RESPONSE_STATUS_KIND.SUCCESS)
            return;
        React(kind);
    }

    void React(RESPONSE_STATUS_KIND kind)
    {
        var (title, message, url) = (
            _serverConfigModel.SimpleDialogTitle,
            _serverConfigModel.SimpleDialogMessage,
            _serverConfigModel.CallUrl
        );
        switch (kind)
        {
            case RESPONSE_STATUS_KIND.BASE_ERROR or RESPONSE_STATUS_KIND.NETWORK_ERROR or RESPONSE_STATUS_KIND.DATE_CHANGED_ERROR:
                // Read the code first: sending the report resets it.
                var code = _clientErrorHandlingModel.GetClientErrorCode();
                if (_clientErrorHandlingModel.ProcessFailed)
                    _clientErrorHandlingModel.SendClientErrorToCrashReport();
                if (url == ACCESS_POINT_URL)
                    RetryAccessPoint(title, message + code);
                else
                    Tell(title, message, ReturnToTitle).Forget();
                break;
            case RESPONSE_STATUS_KIND.DIALOG_ERROR_WITH_LOAD_TITLE:
                Tell(title, message, ReturnToTitle).Forget();
                break;
            case RESPONSE_STATUS_KIND.UPDATE_MASTER_VERSION:
                Tell(title, message, LoadTitle).Forget();
                break;
            // A plain message would leave the title screen dark for good.
            case not RESPONSE_STATUS_KIND.BATTLE_SERVER_ERROR when url == ACCESS_POINT_URL:
                RetryAccessPoint(title, message);
                break;
            case RESPONSE_STATUS_KIND.DIALOG_ERROR or RESPONSE_STATUS_KIND.UPDATE_RELEASE_VERSION:
                this.PlaySound("error").Forget();
                TellRefusal(title, message).Forget();
                break;
            case RESPONSE_STATUS_KIND.CONTENTS_CLOSED:
                ShowSimpleMessage(title, message, url.Contains(USER_URL) ? null : () => LoadScene(SceneCodes.Home)).Forget();
                break;
            case RESPONSE_STATUS_KIND.PURCHASE_EXCEPTION_ERROR:
                Log.Info("Purchase Error");
                break;
            case RESPONSE_STATUS_KIND.BATTLE_SERVER_ERROR:
                ShowSimpleDialog(GetSimpleMessageDialogData(BATTLE_SERVER_ERROR_KEY)!, _serverConfigModel.AdmitCallBack, () =>
                    {
                        Time.Scale = 1;
                        LoadTitle();
                    })
                    .Forget();
                break;
        }
    }

    /// <summary>
    /// Shows a message above everything else, in the next scene if this one is being left. While it is open and on the way from there to
    /// the title, further messages are dropped.
    /// </summary>
    async Task Tell(string title, string message, Action after)
    {
        if (!_followed.LeadsToTitle && await DialogManager.Tell(title, message))
            after();
    }

    /// <summary>Shows a message among the screen's own dialogs; or above everything if the screen closes first, as a story does.</summary>
    async Task TellRefusal(string title, string message)
    {
        try
        {
            await ShowSimpleMessage(title, message);
        }
        catch (OperationCanceledException)
        {
            await Tell(title, message, static () => { });
        }
    }

    void ReturnToTitle()
    {
        _clientErrorHandlingModel.ResetErrorStatus();
        Time.Scale = 1;
        LoadTitle();
    }

    void LoadTitle()
    {
        _followed.LeadsToTitle = true;
        SceneManager.GiveUpForTitle();
    }

    // --- nothing works without the access point, so it is requested until it answers

    void RetryAccessPoint(string title, string message)
    {
        var data = new SimpleMessageDialogData
        {
            TitleText = title,
            MessageText = message,
            DecButtonLabel = "リトライ",
            ButtonsLayoutData = new() { ReverseArrangement = true },
            Buttons = ButtonMode.DECIDE,
        };
        ShowSimpleDialog(data, Retry, Retry).Forget();

        void Retry() => AskForAccessPoint().Forget();
    }

    async Task AskForAccessPoint()
    {
        using var hold = HoldLoading();
        _clientErrorHandlingModel.SetAsClientError();
        _clientErrorHandlingModel.SetReason((int)ClientErrorEnum.CATEGORY.API, (int)ClientErrorEnum.API_ERROR_CODE.ACCESS_POINT_RETRY);
        var asset = _systemModel.AccessPoint.ReleaseVersion.Asset;
        var isUpdated = await _systemModel.UpdateAccessPoint(true);
        if (_systemModel.AccessPoint.ReleaseVersion.Asset != asset)
            _titleSceneModel.ResetAssetUpdateCheckState();
        if (!isUpdated)
            return;
        _clientErrorHandlingModel.ResetErrorStatus();
        await _titleSceneModel.CheckAssetUpdateProcess();
        _titleSceneModel.BackgroundShowState = BACKGROUND_SHOW_STATE.START;
    }
}
