/*
 * Loads assets through the asset system and keeps, per address, a list of the handles in use,
 * whose length is the reference count. LoadAssetAsync checks that the address exists, waits for
 * the handle, lists it and wraps it in a DisposableAsset; disposing that leads to Release, which
 * gives the handle back and takes it off the list. ClearAll does so for many addresses at once.
 * Atlases that sprites request take a separate path and are not counted.
 */
namespace Tarvo.Core;

/// <summary>Implements the loader with the stage's asset system.</summary>
sealed class LAddressable : AddressableLoader.IAddressableLoader
{
    /// <summary>All references to one address.</summary>
    sealed class AssetReference(string sceneName)
    {
        /// <summary>The scene that was active when the address was first loaded.</summary>
        public string SceneName { get; } = sceneName;
        public List<IDisposable> Holds { get; } = [];
    }

    sealed class DisposableAsset<T>(T value, int referenceCount, Action release) : AddressableLoader.IDisposableAsset<T>
        where T : class
    {
        Action? _release = release;

        public T Value { get; } = value;
        public int ReferenceCount { get; } = referenceCount;

        public void Dispose()
        {
            // The action is cleared before it is called, so a second Dispose does nothing and
            // can't release twice.
            var release = _release;
            _release = null;
            release?.Invoke();
        }
    }

    readonly Dictionary<string, AssetReference> _loadedAssetReferenceCount = new(StringComparer.Ordinal);

    public LAddressable()
    {
        // The event is static, so it outlives this instance. Removing the handler first keeps it
        // registered once, however many loaders are created.
        SpriteAtlas.Requested -= AtlasRequested;
        SpriteAtlas.Requested += AtlasRequested;
    }

    public async Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
        where T : class
    {
        if (!await ExistsAsset(address, typeof(T), cancellationToken))
        {
            Log.Error($"Failed to load {address} is not Exists.");
            return null;
        }
        var handle = AssetSystem.Current.Load<T>(address);
        try
        {
            var asset = await handle.Wait(cancellationToken);
            // Counting comes after the wait, so failed or cancelled loads never enter the list.
            // The second reference to an address gets the count 2.
            return new DisposableAsset<T>(asset, Count(address, handle), () => Release(address, handle));
        }
        catch (Exception error)
        {
            // Read before the release, for the message below.
            var status = handle.Status;
            handle.Release();
            if (error is OperationCanceledException)
                throw;
            throw new InvalidOperationException($"Failed to load {address} : {status}", error);
        }
    }

    int Count(string address, IDisposable hold)
    {
        // Later loads from other scenes keep the first scene's name, until the last reference is
        // gone and the entry is removed.
        if (!_loadedAssetReferenceCount.TryGetValue(address, out var reference))
            _loadedAssetReferenceCount[address] = reference = new AssetReference(Mirel.MVRP.SceneManager.USceneName);
        reference.Holds.Add(hold);
        return reference.Holds.Count;
    }

    /// <summary>A reference that <see cref="ClearAll"/> has already released is no longer listed, so newer ones keep their count.</summary>
    void Release(string address, IDisposable hold)
    {
        // Doesn't depend on the list: ClearAll also forgets the assets it spares, and their
        // handles are still given back here.
        hold.Dispose();
        if (
            _loadedAssetReferenceCount.TryGetValue(address, out var reference)
            && reference.Holds.Remove(hold)
            && reference.Holds.Count == 0
        )
            _loadedAssetReferenceCount.Remove(address);
    }

    /// <summary>
    /// A cancelled token gives a cancelled task, so the await in LoadAssetAsync throws before a
    /// handle is opened.
    /// </summary>
    public Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken) =>
        cancellationToken.IsCancellationRequested
            ? Task.FromCanceled<bool>(cancellationToken)
            : Task.FromResult(AssetSystem.Current.GetLocations(address, type).Count > 0);

    public Task<List<string>> LoadLocationWithLabel(string label) =>
        Task.FromResult(AssetSystem.Current.GetLocations(label).Select(l => l.PrimaryKey).Distinct().ToList());

    public int GetReferenceCount(string address) => _loadedAssetReferenceCount.GetValueOrDefault(address)?.Holds.Count ?? 0;

    public List<string> LoadedAssetReferenceCount() =>
        [.. _loadedAssetReferenceCount.Select(r => $"{r.Key} = scene:{r.Value.SceneName}, count:{r.Value.Holds.Count}, valid:True")];

    public void ClearAll(string ignoreSceneName)
    {
        // The list holds the handles, not the callers' references, so disposing them doesn't call
        // Release, which would change the lists during the loop.
        foreach (var reference in _loadedAssetReferenceCount.Values.Where(r => r.SceneName != ignoreSceneName))
        foreach (var hold in reference.Holds)
            hold.Dispose();
        _loadedAssetReferenceCount.Clear();
    }

    /// <summary>Called when a sprite needs an atlas that isn't loaded yet. Atlases are never released.</summary>
    static void AtlasRequested(string name, Action<SpriteAtlas> action)
    {
        const string ending = ".spriteatlas";
        Give().Forget();

        async Task Give()
        {
            // "icons" becomes "icons.spriteatlas"; a name that already has the ending stays as it
            // is.
            var address = name.EndsWith(ending, StringComparison.Ordinal) ? name : name + ending;
            try
            {
                action(await AssetSystem.Current.Load<SpriteAtlas>(address).Wait());
            }
            catch (Exception error)
            {
                // Nobody awaits this task, so the error is logged here.
                Log.Error($"Failed to load atlas {address}: {error.Message}");
            }
        }
    }
}
