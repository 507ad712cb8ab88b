using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>Loads assets for callers that can go on without them.</summary>
static class AssetLoads
{
    /// <summary>Returns null if the load failed, which is reported to the player, or was cancelled.</summary>
    public static Task<AddressableLoader.IDisposableAsset<object>?> LoadOrTell(string address, CancellationToken token) =>
        OrTell(address, AddressableLoader.LoadAny(address, token), static () => DialogManager.ShowSimpleNetworkErrorMessage().Forget());

    public static async Task<T?> OrTell<T>(string address, Task<T?> load, Action tell)
        where T : class
    {
        try
        {
            return await load;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        catch (Exception error)
        {
            Log.Error($"Load Asset Failed {address} : [{error.GetType().Name}] [{error.InnerException?.Message}] {error.Message}");
            tell();
            return null;
        }
    }
}
