namespace Tarvo.Core;

/// <summary>
/// Loads everything that is shown or heard, by address, and knows what is held. Addresses end with the kind: ".png", ".wav", ".mp4",
/// ".prefab" or ".spriteatlas".
/// </summary>
public static class AddressableLoader
{
    /// <summary>One caller's hold on an asset; dispose it once the asset is no longer used.</summary>
    public interface IDisposableAsset<out T> : IDisposable
        where T : class
    {
        T Value { get; }

        /// <summary>How many held the address when this hold began, this one included.</summary>
        int ReferenceCount { get; }
    }

    public interface IAddressableLoader
    {
        /// <summary>Nothing when the catalog lacks the address; a failed load throws.</summary>
        Task<IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
            where T : class;

        /// <summary>All addresses that bear a label.</summary>
        Task<List<string>> LoadLocationWithLabel(string label);

        /// <summary>A line for each address that is held, for the developer.</summary>
        List<string> LoadedAssetReferenceCount();

        Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken);

        int GetReferenceCount(string address);

        /// <summary>Lets go of everything but what was first loaded in the named scene, and forgets all of it.</summary>
        void ClearAll(string ignoreSceneName);
    }

    /// <summary>Tests put another one in its place.</summary>
    public static IAddressableLoader I
    {
        get => (IAddressableLoader?)Stage.Current.Shared.Get(typeof(IAddressableLoader)) ?? (I = new LAddressable());
        set => Stage.Current.Shared.Use(value);
    }

    public static Task<IDisposableAsset<T>?> Load<T>(string address, CancellationToken cancellationToken = default)
        where T : class => I.LoadAssetAsync<T>(address, cancellationToken);

    public static Task<bool> ExistsAsset<T>(string address, CancellationToken cancellationToken = default) =>
        I.ExistsAsset(address, typeof(T), cancellationToken);

    public static Task<List<string>> LoadLocationWithLabel(string label) => I.LoadLocationWithLabel(label);

    public static int GetReferenceCount(string address) => I.GetReferenceCount(address);

    public static List<string> LoadedAssetReferenceCount() => I.LoadedAssetReferenceCount();

    /// <summary>Loads what the address's ending says it is.</summary>
    public static async Task<IDisposableAsset<object>?> LoadAny(string address, CancellationToken cancellationToken = default)
    {
        if (address.Contains(".png"))
            return await Load<Texture>(address, cancellationToken);
        if (address.Contains(".spriteatlas"))
            return await Load<SpriteAtlas>(address, cancellationToken);
        if (address.Contains(".wav"))
            return await Load<AudioClip>(address, cancellationToken);
        if (address.Contains(".prefab"))
            return await Load<ObjectTemplate>(address, cancellationToken);
        return await Load<object>(address, cancellationToken);
    }
}
