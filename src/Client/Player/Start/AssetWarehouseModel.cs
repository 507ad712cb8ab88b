using Tarvo.Core;

namespace Tarvo.Model;

/// <summary>Assets that are kept across screen changes, by address. Null for an address that doesn't exist.</summary>
public sealed class AssetWarehouseModel
{
    readonly Dictionary<string, AddressableLoader.IDisposableAsset<object>?> _assetDisposables = new(StringComparer.Ordinal);

    public bool isExist(string key) => _assetDisposables.ContainsKey(key);

    public void AddAsset(AddressableLoader.IDisposableAsset<object>? asset, string key) => _assetDisposables.Add(key, asset);

    /// <summary>Removes an asset without disposing it, which is up to the caller.</summary>
    public void RemoveAsset(string key) => _assetDisposables.Remove(key);

    public void Clear()
    {
        foreach (var asset in _assetDisposables.Values)
            asset?.Dispose();
        _assetDisposables.Clear();
    }
}
