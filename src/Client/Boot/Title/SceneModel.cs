using Tarvo.Core;

namespace Tarvo.Model.Title;

/// <summary>Keeps the player from logging in with outdated assets: checks the catalog, and calculates the size of the download.</summary>
public sealed class SceneModel : BaseModel
{
    public const double GB = MB * 1024;
    public const double MB = KB * 1024;
    public const double KB = 1024;
    public const string PRELOAD_LABEL = AssetLabels.Preload;
    const int CheckTimeout = 90_000;

    [Inject]
    readonly Download.SceneModel _downloadSceneModel;

    readonly ReactiveProperty<ASSET_UPDATE_CHECK_STATE> _assetUpdateCheckState = new();

    // Notifies on every write, since a title that is already shown may have to appear again.
    readonly ReactiveProperty<BACKGROUND_SHOW_STATE> _backgroundShowState = new(default, equalityComparer: null);

    public ASSET_UPDATE_CHECK_STATE AssetUpdateCheckState
    {
        get => _assetUpdateCheckState.Value;
        set => _assetUpdateCheckState.Value = value;
    }

    public BACKGROUND_SHOW_STATE BackgroundShowState
    {
        get => _backgroundShowState.Value;
        set => _backgroundShowState.Value = value;
    }

    public Observable<ASSET_UPDATE_CHECK_STATE> AssetUpdateCheckStateObservable => _assetUpdateCheckState;
    public Observable<BACKGROUND_SHOW_STATE> BackgroundShowStateObservable => _backgroundShowState;

    /// <summary>In bytes, from the last calculation.</summary>
    public long TotalDownloadSize { get; private set; }

    public void ResetAssetUpdateCheckState() => AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.NONE;

    /// <summary>Updates the catalog if necessary. The outcome is in <see cref="AssetUpdateCheckState"/>.</summary>
    public async Task CheckAssetUpdateProcess()
    {
        if (AssetUpdateCheckState == ASSET_UPDATE_CHECK_STATE.NONE)
        {
            await AssetSystem.Current.Initialize();
            AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.INITIALIZED;
        }
        if (AssetUpdateCheckState > ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATE_FAILED)
            return;
        using var timeout = new CancellationTokenSource(CheckTimeout);
        await Wait.NextFrame();
        AssetUpdateCheckState = await CheckCatalogAndUpdate(timeout.Token);
    }

    internal async Task<ASSET_UPDATE_CHECK_STATE> CheckCatalogAndUpdate(CancellationToken token)
    {
        try
        {
            token.ThrowIfCancellationRequested();
            var host = AccessPoint.AssetHost;
            if (!AccessPoint.IsChangedAssetVersion && await AddressableUtility.UpdateCatalogs(host, token))
                return ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATED;
            var (isSuccess, errorKind) = await AddressableUtility.ResetCatalog(host, token);
            if (isSuccess)
                return ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATED;
            ClientErrorHandlingModel.SetProcessFailedAndReason((int)ClientErrorEnum.CATEGORY.Asset, errorKind);
            return ASSET_UPDATE_CHECK_STATE.FAILED;
        }
        catch (OperationCanceledException)
        {
            return ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATE_FAILED;
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            CrashReports.SendErrorLog(error);
            return ASSET_UPDATE_CHECK_STATE.FAILED;
        }
    }

    public static List<string> GetDownloadAssetLabels() => AssetLabels.Initial;

    /// <summary>Calculates the size of the download, which the player is then asked about.</summary>
    /// <exception cref="ConnectionErrorException">The server couldn't report the sizes.</exception>
    public async Task GetAllDownloadSize()
    {
        await Wait.NextFrame();
        await GetDownloadSizeWithLabel(GetDownloadAssetLabels(), isTutorial: false);
    }

    /// <summary>The same for everything that the tutorial needs.</summary>
    /// <inheritdoc cref="GetAllDownloadSize"/>
    public async Task GetTutorialDownLoadSize()
    {
        await Wait.NextFrame();
        await GetDownloadSizeWithLabel([PRELOAD_LABEL], isTutorial: true);
    }

    async Task GetDownloadSizeWithLabel(List<string> labels, bool isTutorial)
    {
        await (isTutorial ? _downloadSceneModel.CalcTutorialDownloadSize(labels) : _downloadSceneModel.CalcAllDownloadSize(labels));
        TotalDownloadSize = _downloadSceneModel.DownloadedInfos.Values.Sum(info => info.TotalBytes);
        AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.WAIT_PLAYER;
    }

    /// <summary>Formats a size for the player; empty below a kilobyte.</summary>
    public static string SizeText(long bytes) =>
        bytes >= GB ? $"{bytes / (decimal)GB:F2}GB"
        : bytes >= MB ? $"{bytes / (decimal)MB:F2}MB"
        : bytes >= KB ? $"{bytes / (decimal)KB:F2}KB"
        : "";
}
