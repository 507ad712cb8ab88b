using Tarvo.Core;

namespace Tarvo.Model.Loading;

/// <summary>
/// The assets that the next screen can't be without. They are held until the change after it, so that nothing is shown half.
/// </summary>
public sealed class AssetLoaderModel
{
    readonly Dictionary<string, AddressableLoader.IDisposableAsset<object>?> _loadedAssets = new(StringComparer.Ordinal);
    readonly ReactiveProperty<bool> _nowLoading = new();

    public IReadOnlyList<string> RequiresLoadAssetPaths { get; private set; } = [];
    public int LoadedAssetCount => _loadedAssets.Count;

    /// <summary>From the start until every required asset is there or has failed.</summary>
    public bool NowLoading => _nowLoading.Value;

    /// <summary>Changes only.</summary>
    public Observable<bool> OnNowLoadingObservable => _nowLoading.Skip(1);

    public bool DrawTips { get; private set; }
    public bool ShowOverlayLoading { get; private set; }

    /// <summary>Chooses the tips; empty for any.</summary>
    public string TargetEventCode { get; private set; } = "";
    public List<string> LoadedAssetReferenceCount => AddressableLoader.LoadedAssetReferenceCount();

    public void SetDrawTips(bool isOn) => DrawTips = isOn;

    public void SetShowOverlayLoading(bool isOn) => ShowOverlayLoading = isOn;

    public void SetTargetEventCode(string eventCode) => TargetEventCode = eventCode;

    /// <summary>Begins a change: what the one before needed is let go. An address counts once, however often it is named.</summary>
    public void SetLoadAssetPaths(IEnumerable<string>? requiresLoadAssetPaths)
    {
        _nowLoading.Value = false;
        RequiresLoadAssetPaths = requiresLoadAssetPaths?.Distinct().ToArray() ?? [];
        AssetDispose();
    }

    public void StartLoading() => _nowLoading.Value = RequiresLoadAssetPaths.Count > 0;

    /// <summary>One load has ended, with nothing where it failed. One that was asked for by an earlier change is let go at once.</summary>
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
