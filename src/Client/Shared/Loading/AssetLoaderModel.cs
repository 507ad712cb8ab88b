using Tarvo.Core;

namespace Tarvo.Model.Loading;

/// <summary>
/// The assets that the next screen requires. They are kept until the screen change after it, so that no screen is shown incomplete.
/// </summary>
public sealed class AssetLoaderModel
{
    readonly Dictionary<string, AddressableLoader.IDisposableAsset<object>?> _loadedAssets = new(StringComparer.Ordinal);
    readonly ReactiveProperty<bool> _nowLoading = new();

    public IReadOnlyList<string> RequiresLoadAssetPaths { get; private set; } = [];
    public int LoadedAssetCount => _loadedAssets.Count;

    /// <summary>True from the start until every required asset has loaded or failed.</summary>
    public bool NowLoading => _nowLoading.Value;

    /// <summary>Sends only changes.</summary>
    public Observable<bool> OnNowLoadingObservable => _nowLoading.Skip(1);

    public bool DrawTips { get; private set; }
    public bool ShowOverlayLoading { get; private set; }

    /// <summary>Chooses the tips; empty for any.</summary>
    public string TargetEventCode { get; private set; } = "";
    public List<string> LoadedAssetReferenceCount => AddressableLoader.LoadedAssetReferenceCount();

    public void SetDrawTips(bool isOn) => DrawTips = isOn;

    public void SetShowOverlayLoading(bool isOn) => ShowOverlayLoading = isOn;

    public void SetTargetEventCode(string eventCode) => TargetEventCode = eventCode;

    /// <summary>Starts a screen change, and releases the assets of the one before. Duplicate addresses count once.</summary>
    public void SetLoadAssetPaths(IEnumerable<string>? requiresLoadAssetPaths)
    {
        _nowLoading.Value = false;
        RequiresLoadAssetPaths = requiresLoadAssetPaths?.Distinct().ToArray() ?? [];
        AssetDispose();
    }

    public void StartLoading() => _nowLoading.Value = RequiresLoadAssetPaths.Count > 0;

    /// <summary>Called when an asset has loaded, with null if it failed. Releases assets of an earlier screen change at once.</summary>
    public void AddLoadedAssetPaths(string loadedPath, AddressableLoader.IDisposableAsset<object>? loadedAsset)
    {
        if (!RequiresLoadAssetPaths.Contains(loadedPath) || !_loadedAssets.TryAdd(loadedPath, loadedAsset))
        {
            loadedAsset?.Dispose();
            return;
        }
        if (_loadedAssets.Count == RequiresLoadAssetPaths.Count)
            _nowLoading.Value = false;
    }

    public void AssetDispose()
    {
        foreach (var asset in _loadedAssets.Values)
            asset?.Dispose();
        _loadedAssets.Clear();
    }
}
