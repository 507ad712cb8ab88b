/*
 * Drives the download scene by DownloadState: a change of state runs a step, and the step's
 * outcome sets the next state. START runs the download, START_CACHE loads assets, FINISH saves the
 * access point and loads the next scene, and FAILED tells the player and leads back to the title.
 * Progress takes a path of its own: the byte counter and the step's text go to the view without
 * touching the state.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Download;
using Tarvo.Shared;
using Tarvo.View.Download;

namespace Tarvo.Presenter.Download;

/// <summary>Runs the download that the title has planned, and leads into the game.</summary>
public sealed class ProgressPresenter : BasePresenter
{
    const string _downloadErrorMessage =
        "ダウンロードに失敗しました。\nタイトルからもう一度お試しください。\n受け取ったデータは残っています。";
    const string _diskFullMessage = "ディスクの空きが足りません。\n空きを{0}増やしてから、\nタイトルからもう一度お試しください。";

    [Inject]
    readonly Model.Download.SceneModel _sceneModel;

    [Inject]
    readonly SystemModel _systemModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly AttributionManager _attribution;

    [Inject]
    readonly AfterLogin _afterLogin;

    readonly ProgressView _view = new();

    public ProgressPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        Device.Current.NeverSleep = true;
        _sharedSceneModel.SetCanUseBackKey(false);
        // Reset before subscribing: NONE has no case in OnChangeDownloadState, so a state left
        // from an earlier run doesn't start a step.
        _sceneModel.DownloadState = DOWNLOAD_STATE.NONE;
        _sceneModel.DownloadStateObservable.Subscribe(state => OnChangeDownloadState(state).Forget()).WhileEnabled(this);
        _sceneModel.CurrentDownloadSizeObservable.Skip(1).Subscribe(_ => OnChangeCurrentDownloadedSize()).WhileEnabled(this);
        _systemModel.TitleProgressObservable.Subscribe(OnChangedTitleProgress).WhileEnabled(this);
        PostSceneChangeProcess().Forget();
    }

    protected override void OnDisabled() => Device.Current.NeverSleep = false;

    /// <summary>Starts the download once the loading screen has gone.</summary>
    async Task PostSceneChangeProcess()
    {
        await Wait.NextFrame(Gone);
        if (Mirel.MVRP.SceneLoadingManager.IsLoading)
            await Wait.While(static () => Mirel.MVRP.SceneLoadingManager.IsLoading, Gone);
        // Must come before START, which begins the download as soon as it is set.
        AssetWarehouseManager.I.Clear();
        _sceneModel.DownloadState = DOWNLOAD_STATE.START;
    }

    void OnChangeCurrentDownloadedSize()
    {
        // Sums over the whole plan, so that the bar doesn't start again for each label. 1 of 3
        // bytes gives 0.333. Min holds the bar at 1 if more arrives than planned, and a total of 0
        // is left out because 0 / 0 is no number.
        var infos = _sceneModel.DownloadedInfos.Values;
        var (done, total) = (infos.Sum(info => info.TotalDownloadedSize), infos.Sum(info => info.TotalBytes));
        if (total > 0)
            _view.SetMainProgress((float)Math.Min(1, Math.Round((double)done / total, 3, MidpointRounding.AwayFromZero)));
    }

    void OnChangedTitleProgress(string text)
    {
        _view.SetTitleProgress(text);
        _view.SetActiveTitleProgress(text.Length > 0);
    }

    /// <summary>
    /// Nobody awaits this, so the call for START is still waiting for its download when START_CACHE
    /// arrives in a second call. NONE, and FAILED once the screen has gone, do nothing.
    /// </summary>
    async Task OnChangeDownloadState(DOWNLOAD_STATE state)
    {
        switch (state)
        {
            case DOWNLOAD_STATE.START:
                _attribution.DownloadResourceStart();
                await OrBackToTitle(
                    _tutorialManager.IsBeforeDownloadState
                        ? _sceneModel.TutorialDownloadProcess(Gone)
                        : _sceneModel.AssetsDownloadProcess(Gone)
                );
                break;
            case DOWNLOAD_STATE.FAILED when !IsGone:
                TellFailure();
                break;
            case DOWNLOAD_STATE.START_CACHE:
                // The counted bytes may end short of the planned total, so the bar is filled here.
                _view.SetMainProgress(1);
                // False only if the screen has gone meanwhile.
                if (await _afterLogin.CacheAssets(_tutorialManager, Gone))
                    _sceneModel.DownloadState = DOWNLOAD_STATE.FINISH;
                break;
            case DOWNLOAD_STATE.FINISH:
                _attribution.DownloadResourceFinish();
                _systemModel.AccessPoint.SaveAccessPoint();
                _systemModel.SetTitleProggress(TitleProgress.NONE, 0, 0);
                // Moves the tutorial on only from DOWNLOAD, and before LoadNextScene, which is
                // given the tutorial manager.
                if (_tutorialManager.CurrentState == TutorialEnum.STATE.DOWNLOAD)
                    _tutorialManager.SetNextState();
                await OrBackToTitle(_afterLogin.LoadNextScene(_sceneManager, _tutorialManager));
                break;
        }
    }

    void TellFailure()
    {
        var error = _systemModel.ClientErrorHandlingModel;
        var code = error.GetClientErrorCode();
        // A lack of disk space takes precedence over the connection message, and the player reads
        // how much to free. An empty code adds nothing to the text and sends no report.
        var (title, message) = MissingSpace() is > 0 and var missing
            ? ("確認", string.Format(_diskFullMessage, Model.Title.SceneModel.SizeText(missing)))
            : ("通信エラー", _downloadErrorMessage);
        ShowSimpleMessage(title, message + code, () => LoadScene(SceneCodes.Title, drawTips: false)).Forget();
        if (code.Length > 0)
            error.SendClientErrorToCrashReport();
    }

    /// <summary>
    /// Returns how many bytes of disk space the rest of the download lacks. Bundles, which are nearly all of it, may be on another disk.
    /// </summary>
    long MissingSpace()
    {
        var infos = _sceneModel.DownloadedInfos.Values;
        var files = infos.Sum(info => info.labelDownloadSize.totalBytes - info.labelDownloadSize.downloadedBytes);
        var all = infos.Sum(info => info.TotalBytes - info.TotalDownloadedSize);
        // Checks two disks and takes the larger lack. With 300 MB left in all, 10 MB of it files,
        // and 250 MB free for the cache but 1 MB in the folder, the result is max(50, 9) = 50 MB.
        // Zero or less means that there is room.
        return Math.Max(all - Storage.Cache.FreeSpace, files - Storage.Folder.FreeSpace);
    }

    /// <summary>
    /// Awaits a step and gives the player a way on if it fails. Cancellation isn't caught here.
    /// </summary>
    async Task OrBackToTitle(Task way)
    {
        try
        {
            await way;
        }
        catch (ConnectionErrorException error)
        {
            // The player gets a message. Not every message leads to another screen, and this one has no exit of its own.
            Log.Error(error.Message);
            // The first two frames let a message open before the check, the last two let its
            // closing start another screen. Only if the scene is still the download does this lead
            // to the title.
            await Wait.Frames(2, Gone);
            await Wait.While(_dialogManager.IsShowAnyDialog, Gone);
            await Wait.Frames(2, Gone);
            if (_sceneManager.CurrentSceneCode == SceneCodes.Download)
                LoadScene(SceneCodes.Title, drawTips: false);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            DialogManager.ShowSimpleNetworkErrorMessage().Forget();
        }
    }
}
