using Tarvo.Core;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Preloads the assets that the first screens show, and keeps them. There is one instance for the whole run.</summary>
public sealed class AssetWarehouseManager
{
    /// <summary>The maximum number of parallel loads.</summary>
    const int _divide = 97;

    /// <summary>
    /// Images with more pixels fill the screen and take megabytes each. They aren't kept here, and are quick to decode again.
    /// </summary>
    const int MostPixels = 1_000_000;

    [Inject]
    readonly AssetWarehouseModel _model;

    [Inject]
    readonly SystemModel _systemModel;

    [Inject]
    readonly UserModel _userDTOModel;

    int _taskCount;

    public static AssetWarehouseManager I => Stage.Current.Shared.Get<AssetWarehouseManager>();

    public async Task<bool> CachingWithLabel(string label, CancellationToken token = default) =>
        await LoadCache(await AddressableLoader.LoadLocationWithLabel(label), token);

    /// <summary>Preloads what the player sees first after a login.</summary>
    public Task<bool> CachingWithLogin(CancellationToken token = default)
    {
        var keys = new List<string>();
        _userDTOModel.AfterLoginCachingKeys(keys);
        _userDTOModel.BackGroundCachingKeys(keys);
        return LoadCache([.. keys.Distinct()], token);
    }

    /// <summary>Loads and keeps all assets. One that can't be loaded doesn't hold up the others.</summary>
    /// <returns>False if the wait was cancelled.</returns>
    public async Task<bool> LoadCache(IReadOnlyList<string> keys, CancellationToken token = default)
    {
        _systemModel.SetTitleProggress(TitleProgress.CACHE_ASSET, 0, keys.Count);
        try
        {
            for (var i = 0; i < keys.Count; i++)
            {
                AddAsset(keys[i]).Forget();
                if (_taskCount >= _divide)
                    await Wait.Until(() => _taskCount < _divide, token);
                _systemModel.SetTitleProggress(TitleProgress.CACHE_ASSET, i + 1, keys.Count);
            }
            if (_taskCount > 0)
                await Wait.Until(() => _taskCount == 0, token);
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    public async Task AddAsset(string key)
    {
        if (_model.isExist(key))
            return;
        _taskCount++;
        AddressableLoader.IDisposableAsset<object>? asset = null;
        try
        {
            if (key.EndsWith(".png", StringComparison.Ordinal))
                asset = await AddressableLoader.Load<Texture>(key);
            else if (key.EndsWith(".prefab", StringComparison.Ordinal))
                asset = await AddressableLoader.Load<ObjectTemplate>(key);
            else
                return;
        }
        catch (Exception error)
        {
            // The view that shows it will try again, and tell the player.
            Log.Error(error.Message);
        }
        finally
        {
            _taskCount--;
        }
        if (_model.isExist(key))
        {
            asset?.Dispose();
            return;
        }
        if (asset?.Value is Texture picture && picture.Width * picture.Height > MostPixels)
        {
            asset.Dispose();
            asset = null;
        }
        _model.AddAsset(asset, key);
    }

    public void RemoveAsset(string key) => _model.RemoveAsset(key);

    public void Clear() => _model.Clear();
}
