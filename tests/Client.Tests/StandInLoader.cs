using Tarvo.Core;

namespace Tarvo.Client.Tests;

/// <summary>Replaces the loader of the game's assets. A test decides what is loaded and when, and sees what is still held.</summary>
abstract class StandInLoader : AddressableLoader.IAddressableLoader
{
    /// <summary>The addresses of all assets that are still held.</summary>
    public List<string> Held { get; } = [];

    public abstract Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
        where T : class;

    /// <summary>Hands out an asset, which is held until it is disposed.</summary>
    protected AddressableLoader.IDisposableAsset<T> Hand<T>(string address, object? value)
        where T : class
    {
        Held.Add(address);
        return new Asset<T>((T)value!, () => Held.Remove(address));
    }

    public Task<List<string>> LoadLocationWithLabel(string label) => Task.FromResult<List<string>>([]);

    public List<string> LoadedAssetReferenceCount() => Held;

    public Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken) => Task.FromResult(true);

    public int GetReferenceCount(string address) => Held.Count(held => held == address);

    public void ClearAll(string ignoreSceneName) => Held.Clear();

    sealed class Asset<T>(T value, Action release) : AddressableLoader.IDisposableAsset<T>
        where T : class
    {
        public T Value => value;
        public int ReferenceCount => 1;

        public void Dispose() => release();
    }
}
