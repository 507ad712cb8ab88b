/*
 * Takes the title from a black screen to its first background in a chain of steps, several of
 * which can end it with a dialog. Initialize waits for the local server, restores the saved data,
 * starts the crash reports and looks for recorded errors; StartSplash then updates the access
 * point and checks the asset catalog. The background is agreed on through
 * SceneModel.BackgroundShowState: StartSplash writes START to request it, and END_LOAD coming back
 * lifts the black and allows the back key.
 */
using Tarvo.Model;
using Tarvo.Model.Title;
using Tarvo.View.Title;
using static Tarvo.Data.Enum.Shared.ClientErrorEnum;

namespace Tarvo.Presenter.Title;

/// <summary>
/// Runs the start-up, from the saved data to the first background, whenever the title is shown. Also handles the title's back key.
/// </summary>
public sealed class SplashScreenPresenter : BasePresenter
{
    [Inject]
    readonly SystemModel _systemModel;

    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    [Inject]
    readonly Model.Title.SceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly AttributionManager _attribution;

    readonly SimpleMessageDialogData _endConfirmDialogData = QuitQuestion.Ask;
    readonly SplashScreenView _view = new();

    public SplashScreenPresenter()
    {
        _view.Object.Add(this);
        _simpleMessageDialogDataList.Add(TitleMessages.SaveDataCorrupt);
    }

    LoginButtonPresenter LoginButtonPresenter => Object.Scene!.FindAny<LoginButtonPresenter>()!;

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        _sharedSceneModel.SetCanUseBackKey(false);
        _sceneModel.BackgroundShowState = BACKGROUND_SHOW_STATE.NONE;
        // CheckAssetUpdateProcess initializes the asset system only from NONE, so a state left
        // from an earlier showing would make it skip that.
        _sceneModel.AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.NONE;
        if (!await IsServerThere())
            return;
        // This restores the login ID too.
        try
        {
            _systemModel.RestoreSavableModels();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Only disk errors get this dialog; other exceptions leave the method.
            TellDisk(error);
            return;
        }
        var crashReports = _systemModel.CrashReports;
        // The crash reports here and the attribution below both take the UUID, so neither may move
        // above the restoring of the saved data.
        crashReports.initializeCrashReport(_systemModel.LoginId.UUID);
        if (!crashReports.InitializeFinished)
            await Wait.Until(() => crashReports.InitializeFinished, Gone);
        if (_systemModel.ClientErrorHandlingModel.GetClientErrorCode() is { Length: > 0 } code)
        {
            ShowErrorSimpleMessage("確認", "初期設定に失敗しました。" + code, ReloadTitle).Forget();
            _systemModel.ClientErrorHandlingModel.SendClientErrorToCrashReport();
            return;
        }
        if (MessageFor(_systemModel.SaveNotice) is { } message)
        {
            // Reload the title whatever the answer: it can't be used as it is.
            ShowSimpleDialog(message, ReloadTitle, ReloadTitle).Forget();
            return;
        }
        _attribution.Init();
        _attribution.StartSDK(_systemModel.LoginId.UUID);
        SplashScreenView.InitializeRefreshRate(_systemConfigModel.SystemConfig.CurrentFPS);

        // Must be subscribed before StartSplash writes START. The NONE that arrives at once on
        // subscribing is ignored.
        _sceneModel.BackgroundShowStateObservable.Subscribe(OnFinishShowBackground).AddTo(this);
        _sharedSceneModel.BackKeyCommand.Subscribe(_ => OnBackKey()).AddTo(this);
        try
        {
            await StartSplash();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            TellDisk(error);
        }
    }

    void TellDisk(Exception error)
    {
        Log.Error(error.Message);
        ShowErrorSimpleMessage(DiskNotice.Title, "ゲームをはじめられません。\n" + DiskNotice.Advice, ReloadTitle).Forget();
    }

    /// <summary>
    /// Gives null for any other notice, which lets the start-up go on.
    /// </summary>
    SimpleMessageDialogData? MessageFor(SaveNotice notice) =>
        notice switch
        {
            SaveNotice.Restored => TitleMessages.SaveDataRestored,
            SaveNotice.SettingsLost => GetSimpleMessageDialogData(TitleMessages.SAVE_DATA_CORRUPT_ERROR),
            SaveNotice.LoginLost => TitleMessages.LoginLost,
            _ => null,
        };

    /// <summary>Waits for a server on this machine. It starts with the game, and paints the game's pictures the first time.</summary>
    async Task<bool> IsServerThere()
    {
        if (_systemModel.Settings.IsRunningAlready)
        {
            ShowSimpleDialog(TitleMessages.RunningAlready, Device.Current.Quit, Device.Current.Quit).Forget();
            return false;
        }
        var start = _systemModel.Settings.ServerStart;
        // Polls instead of awaiting the task, so that the wait can end when the title is gone, and
        // a failed start isn't thrown here but examined below.
        if (!start.IsCompleted)
            await Wait.Until(() => start.IsCompleted, Gone);
        if (start.IsCompletedSuccessfully)
            return true;
        Log.Exception(start.Exception!);
        // Apart from that, a server on this machine nearly always fails for lack of disk space, access or memory.
        var isDisk = start.Exception!.Flatten().InnerExceptions.Any(static error => error is IOException or UnauthorizedAccessException);
        // A task wraps its errors in an AggregateException, which may be nested, hence the
        // flattening above. One IOException among them is enough for the advice about the disk; an
        // InvalidOperationException alone gives the advice about memory.
        var advice = isDisk
            ? "ディスクの空き容量と書きこみ権限を確かめてから、もう一度はじめてください。"
            : "メモリが足りないのかもしれません。\nほかのアプリを閉じてから、もう一度はじめてください。";
        ShowErrorSimpleMessage("エラー", "ゲームサーバーを起動できませんでした。\n" + advice, Device.Current.Quit).Forget();
        return false;
    }

    async Task StartSplash()
    {
        // Lasts until this method ends, on the early returns too.
        using var hold = HoldLoading();
        _view.SetActiveBlack(true);
        await Wait.NextFrame(Gone);
        // Names the access point as the failing step before it is called. The record is cleared
        // only after success, so it stays if the call fails.
        _systemModel.ClientErrorHandlingModel.SetAsClientError();
        _systemModel.ClientErrorHandlingModel.SetReason((int)CATEGORY.API, (int)API_ERROR_CODE.ACCESS_POINT_FOR_SPLASH);
        // APICallerPresenter reports a failure, and offers another try.
        if (!await _systemModel.UpdateAccessPoint(false) || IsGone)
            return;
        _systemModel.ClientErrorHandlingModel.ResetErrorStatus();
        // An expired access point ends the start-up with the update dialog; START isn't written,
        // so no background is requested.
        if (_systemModel.AccessPoint.AccessPoint?.Status == AccessPointDTO.PointStatus.expired)
        {
            LoginButtonPresenter.ShowUpdateConfirmDialog();
            return;
        }
        // Returns no result: the outcome is in AssetUpdateCheckState. START follows even if the
        // check failed, and OnFinishShowBackground looks at the outcome later.
        await _sceneModel.CheckAssetUpdateProcess();
        if (!IsGone)
            _sceneModel.BackgroundShowState = BACKGROUND_SHOW_STATE.START;
    }

    /// <summary>
    /// Copies the server's news and progress to the view on every frame, so they also show while
    /// Initialize is still waiting for the server.
    /// </summary>
    protected override void OnFrame() => _view.SetNews(_systemModel.Settings.ServerNews, _systemModel.Settings.ServerProgress);

    void OnFinishShowBackground(BACKGROUND_SHOW_STATE state)
    {
        // OnFrame passes this on, so the news disappears once the background is requested.
        if (state == BACKGROUND_SHOW_STATE.START)
            _systemModel.Settings.ServerNews = "";
        if (state != BACKGROUND_SHOW_STATE.END_LOAD)
            return;
        // After CATALOG_UPDATE_FAILED, which a timed-out check gives, the black stays. The back
        // key is allowed either way, so the player can still quit.
        if (_sceneModel.AssetUpdateCheckState != ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATE_FAILED)
            _view.SetActiveBlack(false);
        _sharedSceneModel.SetCanUseBackKey(true);
    }

    void OnBackKey() => ShowSimpleDialog(_endConfirmDialogData, Device.Current.Quit).Forget();

    void ReloadTitle() => LoadScene(Mirel.MVRP.SceneCodes.Title);
}
