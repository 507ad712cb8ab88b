/*
 * Carries out the plan in _downloadedInfos and reports through DownloadState. Run takes tutorial
 * files, master tables and bundles in turn, skips the steps after a failure, then loads the data
 * and sets START_CACHE. Follow watches each transfer and adds its new bytes both to the entry's
 * size and to the shared _currentDownloadedSize, which moves the progress bar. A failed transfer
 * doesn't throw out of its step: Fail records the code and sets FAILED, which the later steps
 * check.
 */
using Tarvo.Core;
using static Tarvo.Data.Enum.Shared.ClientErrorEnum;

namespace Tarvo.Model.Download;

// Runs the planned download: files one after another, then bundles, several at once.
public sealed partial class SceneModel
{
    /// <summary>More than all master tables or all of the tutorial's files ever need. A broken server may send without end.</summary>
    const long MostFileBytes = 256 << 20;

    /// <summary>
    /// Bundle downloads that have begun and not yet ended. It limits how many run at once and tells
    /// when the last is done.
    /// </summary>
    int _activeOperationCount;

    /// <summary>Downloads everything in the full plan. The outcome is in <see cref="DownloadState"/>.</summary>
    /// <exception cref="ConnectionErrorException">
    /// Everything is downloaded, but a call of the login that continues from there has failed. The player has been told already.
    /// </exception>
    public Task AssetsDownloadProcess(CancellationToken token) => Run(AssetLabels.Initial, withTutorial: false, token);

    /// <summary>Downloads everything that the tutorial needs.</summary>
    /// <inheritdoc cref="AssetsDownloadProcess"/>
    public Task TutorialDownloadProcess(CancellationToken token) => Run([AssetLabels.Preload], withTutorial: true, token);

    async Task Run(IReadOnlyList<string> labels, bool withTutorial, CancellationToken token)
    {
        _currentDownloadedSize.Value = 0;
        try
        {
            // With 0 bytes planned the step is skipped, which also keeps the files on disk, as
            // DownloadTutorial begins by deleting them.
            if (withTutorial && _downloadedInfos[TUTORIAL_KEY].TotalBytes > 0)
                await DownloadTutorial(token);
            if (DownloadState != DOWNLOAD_STATE.FAILED && _downloadedInfos[MASTER_KEY].TotalBytes > 0)
                await DownloadMaster(token);
            if (DownloadState != DOWNLOAD_STATE.FAILED)
                await DownloadBundles(labels, token);
            if (DownloadState == DOWNLOAD_STATE.FAILED)
                return;
            if (withTutorial)
                await _systemModel.LoadTutorialDataJson();
            // A ConnectionErrorException from these calls leaves Run with the state still at
            // START; ProgressPresenter catches it and finds the way back to the title.
            await _systemModel.LoadMasterJson();
            await _systemModel.LoadAfterMasterUserDatas();
            DownloadState = DOWNLOAD_STATE.START_CACHE;
        }
        catch (OperationCanceledException)
        {
            // A cancelled run counts as failed, under the number of the last label, so labels must
            // not be empty. If a failure was recorded before, that one stays.
            Fail(GetAssetErrorBranchNumber(AssetLabels.NumberOf(labels[^1])));
        }
        catch (Exception error) when (error is not ConnectionErrorException)
        {
            // Delete files that can't be read, so that they are downloaded again the next time.
            Log.Exception(error);
            CrashReports.SendErrorLog(error);
            _systemModel.DeleteMasterFile();
            // Set directly and not through Fail, so this path records no error code.
            DownloadState = DOWNLOAD_STATE.FAILED;
        }
    }

    /// <summary>Reports only the first failure, whose code the player sees.</summary>
    void Fail(int branch)
    {
        if (DownloadState == DOWNLOAD_STATE.FAILED)
            return;
        // The reason must be set before the state, because the presenter reads the code when
        // FAILED arrives.
        ClientErrorHandlingModel.SetProcessFailedAndReason((int)CATEGORY.Asset, branch);
        DownloadState = DOWNLOAD_STATE.FAILED;
    }

    // --- files

    async Task DownloadMaster(CancellationToken token)
    {
        // If the version has changed, the loop below deletes parts from 0 up to the first missing
        // number, not just up to the new count: with 5 old parts and 3 new ones, all 5 go.
        var version = AccessPoint.ReleaseVersion;
        // Never keep tables of two versions side by side.
        if (AccessPoint.IsChangedMasterVersion)
            for (var i = 0; File.Exists(_systemModel.LocalMasterPath(i)); i++)
                File.Delete(_systemModel.LocalMasterPath(i));
        // The &= doesn't short-circuit: after a failed part the others are still fetched, but the
        // result stays false.
        var isWhole = true;
        for (var i = 0; i < version.MasterSplitCount; i++)
            isWhole &= await DownloadFile(
                $"master/master_{version.Master}_{version.MasterHash}.{i}.json",
                _systemModel.LocalMasterPath(i),
                MASTER_KEY,
                ASSET_ERROR_CODE.MASTER_DL,
                token
            );
        // After a failed part the version still counts as changed, so the next run deletes the
        // parts and fetches them all again.
        if (isWhole)
            AccessPoint.ResetChangedVersionForMaster();
    }

    async Task DownloadTutorial(CancellationToken token)
    {
        var parts = System.Enum.GetValues<TutorialEnum.EXIST_DATA_STATE>();
        if (Directory.Exists(_systemModel.LocalTutorialDataDirectory))
            Directory.Delete(_systemModel.LocalTutorialDataDirectory, recursive: true);
        // The position in the enum's values, which GetValues sorts by number, gives the local file
        // its index. Results aren't collected, as a failure shows in DownloadState.
        for (var i = 0; i < parts.Length; i++)
        {
            await DownloadFile(
                $"tutorials/{parts[i].GetValue<string>("ASSET_PATH")}.json",
                _systemModel.LocalTutorialDataPath(i),
                TUTORIAL_KEY,
                ASSET_ERROR_CODE.TUTORIAL_ASSET_DL,
                token
            );
        }
    }

    /// <summary>
    /// Returns false once a failure is logged and recorded. Cancellation passes through to Run.
    /// </summary>
    async Task<bool> DownloadFile(string path, string file, string key, ASSET_ERROR_CODE code, CancellationToken token)
    {
        var address = $"{AccessPoint.MasterHost}/{path}";
        CrashReports.SendLog($"Start {(key == MASTER_KEY ? "Master" : "Tutorial")} DL: {address}");
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var size = _downloadedInfos[key].labelDownloadSize;
            using var call = HttpCall.Download(address, file);
            call.Timeout = TimeSpan.FromSeconds(Settings.Own.Downloads.FileTimeout);
            // The files of one key share the limit: after 56 MiB, the next may have 200 MiB at
            // most.
            call.MaxBodySize = MostFileBytes - size.downloadedBytes;
            // Not awaited yet, so that Follow can read the byte count while the call runs. The
            // await after it yields the result or throws the call's error.
            var answer = call.Send(token);
            await Follow(() => call.DownloadedBytes, answer, size, token);
            if ((await answer) is { IsSuccess: false } outcome)
                throw new HttpRequestException($"{address}: {outcome.Error}");
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error(error.Message);
            CrashReports.SendErrorLog(error);
            Fail((int)code);
            return false;
        }
    }

    /// <summary>Counts the downloaded bytes, frame by frame, until the work is over.</summary>
    async Task Follow(Func<long> downloaded, Task work, DownloadSize size, CancellationToken token)
    {
        // The source gives a running total, so only the growth is added: readings of 100, 250 and
        // 250 add 100, 150 and 0. The loop goes on after the work has ended until the reading
        // stands still, so that the last bytes count. It doesn't await the work, so the caller
        // must look at the outcome.
        var last = 0L;
        do
        {
            await Wait.NextFrame(token);
            var now = downloaded();
            size.downloadedBytes += now - last;
            _currentDownloadedSize.Value += now - last;
            last = now;
        } while (!work.IsCompleted || downloaded() != last);
    }

    // --- bundles

    async Task DownloadBundles(IReadOnlyList<string> labels, CancellationToken token)
    {
        foreach (var label in labels)
            if (_downloadedInfos[label].TotalBytes > 0 && !await AssetsDownloadFromKeys(label, token))
                break;
        // After a failure too, downloads already under way are waited for, so that they don't run
        // on behind the failure unless the wait is cancelled.
        if (_activeOperationCount > 0)
            await Wait.Until(() => _activeOperationCount == 0, token);
    }

    /// <returns>False if no more downloads should be started.</returns>
    async Task<bool> AssetsDownloadFromKeys(string label, CancellationToken token)
    {
        foreach (var key in _downloadedInfos[label].keys)
        {
            // Runs up to its first wait before it returns, so the count below already includes it.
            // With a limit of 4, the fourth call makes the loop wait until one has ended.
            DownLoadAsset(label, key, token).Forget();
            if (_activeOperationCount >= Settings.Own.Downloads.MaxAtOnce)
                await Wait.Until(() => _activeOperationCount < Settings.Own.Downloads.MaxAtOnce, token);
            // Checked after the wait, as the download that made room may be the one that failed.
            if (DownloadState == DOWNLOAD_STATE.FAILED)
                return false;
        }
        return true;
    }

    async Task DownLoadAsset(string label, string key, CancellationToken token)
    {
        _activeOperationCount++;
        try
        {
            var download = AddressableUtility.GetDownloadAssetHandler(key);
            if (download is not null)
            {
                // Starts the key's entry at 0 bytes with the total that the download itself gives.
                // Follow adds to this same object, so the sums over the plan see it grow.
                var size = _downloadedInfos[label].downloadSizeDic[key] = new DownloadSize { totalBytes = download.TotalBytes };
                await Follow(() => download.DownloadedBytes, download.Task, size, token);
            }
            // Null doesn't match the pattern either, so a download that couldn't be started fails
            // the same way as one that broke off.
            if (download is not { Status: AssetStatus.Succeeded })
            {
                Log.Error($"{key}: {download?.Error?.Message}");
                Fail(GetAssetErrorBranchNumber(AssetLabels.NumberOf(label)));
            }
        }
        finally
        {
            // In finally, so that failed and cancelled downloads are counted off too; otherwise
            // the waits for a free place or for the end would never finish.
            _activeOperationCount--;
        }
    }
}
