namespace Tarvo.Core;

/// <summary>
/// Loads assets by address and counts their references. An address ends with the asset's type: ".png", ".wav", ".mp4", ".prefab" or
/// ".spriteatlas".
/// </summary>
public static class AddressableLoader
{
    /// <summary>A caller's reference to an asset. Dispose it when the asset is no longer used.</summary>
    public interface IDisposableAsset<out T> : IDisposable
        where T : class
    {
        T Value { get; }

        /// <summary>The number of references to the address when this one was created, itself included.</summary>
        int ReferenceCount { get; }
    }

    public interface IAddressableLoader
    {
        /// <summary>Returns null if the catalog doesn't have the address. Throws if loading fails.</summary>
        Task<IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
            where T : class;

        /// <summary>Returns all addresses with a label.</summary>
        Task<List<string>> LoadLocationWithLabel(string label);

        /// <summary>Describes each referenced address in one line, for the developer.</summary>
        List<string> LoadedAssetReferenceCount();

        Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken);

        int GetReferenceCount(string address);

        /// <summary>Releases all assets except those first loaded in the named scene, and resets all counts.</summary>
        void ClearAll(string ignoreSceneName);
    }

    /// <summary>Tests replace it.</summary>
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

    /// <summary>Loads an asset as the type that its address ends with.</summary>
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
