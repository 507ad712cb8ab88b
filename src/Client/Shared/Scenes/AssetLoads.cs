using Mirel.Engine;
using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>Loads for whoever can go on without the asset.</summary>
static class AssetLoads
{
    /// <summary>Nothing when the load failed, which the player is told, and when it was cancelled.</summary>
    public static async Task<AddressableLoader.IDisposableAsset<object>?> LoadOrTell(string address, CancellationToken token)
    {
        try
        {
            return await AddressableLoader.LoadAny(address, token);
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        catch (Exception error)
        {
            Log.Error($"Load Asset Failed {address} : [{error.GetType().Name}] [{error.InnerException?.Message}] {error.Message}");
            DialogManager.ShowSimpleNetworkErrorMessage().Forget();
            return null;
        }
    }
}
