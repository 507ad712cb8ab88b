using Tarvo.Core;

namespace Tarvo.Model;

/// <summary>Assets that are kept over all changes of screens, by address. An address that doesn't exist is kept as nothing.</summary>
public sealed class AssetWarehouseModel
{
    readonly Dictionary<string, AddressableLoader.IDisposableAsset<object>?> _assetDisposables = new(StringComparer.Ordinal);

    public bool isExist(string key) => _assetDisposables.ContainsKey(key);

    public void AddAsset(AddressableLoader.IDisposableAsset<object>? asset, string key) => _assetDisposables.Add(key, asset);

    /// <summary>Forgets the asset without letting go of it: somebody else does.</summary>
    public void RemoveAsset(string key) => _assetDisposables.Remove(key);

    public void Clear()
    {
        foreach (var asset in _assetDisposables.Values)
            asset?.Dispose();
        _assetDisposables.Clear();
    }
}
