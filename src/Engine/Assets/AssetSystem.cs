namespace Mirel.Engine;

/// <summary>
/// Finds assets by address in the catalog, fetches the bundles that hold them when they are needed, and loads them: once
/// for all who ask, on the pool, with the results arriving on the main thread. To be used from the main thread.
/// </summary>
/// <param name="folder">Keeps the catalog.</param>
/// <param name="cache">Keeps the bundles, which can be fetched again at any time; the same folder when not given.</param>
public sealed class AssetSystem(PersistentFolder folder, PersistentFolder? cache = null)
{
    static AssetSystem? _current;

    readonly BundleCache _cache = new(cache ?? folder);
    readonly Dictionary<(string Address, Type Type), AssetLoad> _loads = [];

    // What was released but not yet collected: cells that scroll out and in again load nothing anew.
    readonly Dictionary<(string Address, Type Type), WeakReference<object>> _recent = [];
    AssetCatalog? _catalog;

    public static AssetSystem Current
    {
        get => _current ??= new AssetSystem(Storage.Folder, Storage.Cache);
        set => _current = value;
    }

    /// <summary>Where the catalog's bundle files lie, without a slash at the end.</summary>
    public string RemoteUrl { get; set; } = "";

    /// <summary>Where downloaded catalogs are kept. Bundles lie elsewhere, so it can be emptied.</summary>
    public string CatalogFolder { get; } = folder.PathOf("catalog");

    /// <summary>Something is on its way from there.</summary>
    public bool IsFetching => _cache.IsFetching;

    /// <summary>Makes ready for downloads; harmless when repeated. No catalog is needed.</summary>
    public Task Initialize() =>
        Task.Run(() =>
        {
            PersistentFolder.CreateFolder(CatalogFolder);
            _cache.TakeFrom(folder);
            _cache.Tidy();
        });

    /// <summary>After this, nothing resolves until a catalog is loaded. Assets in use stay as they are.</summary>
    public void RemoveCatalogs() => _catalog = null;

    /// <summary>Takes the place of the catalog before, and drops bundles that it no longer knows.</summary>
    /// <exception cref="InvalidDataException">The file is no sound catalog; the one before stays.</exception>
    public async Task LoadCatalog(string file)
    {
        var catalog = await Task.Run(async () => AssetCatalog.Parse(await File.ReadAllBytesAsync(file)));
        _catalog = catalog;
        _recent.Clear();
        var known = catalog.Bundles.Select(b => b.Hash).ToHashSet();
        await Task.Run(() => _cache.DeleteAllBut(known));
    }

    /// <summary>Locations of an address, a label or a bundle's key; empty when the catalog lacks it.</summary>
    public IReadOnlyList<AssetLocation> GetLocations(string key, Type? type = null)
    {
        var found = _catalog?.Find(key) ?? [];
        return type is null ? found : found.Where(l => l.Is(type)).ToArray();
    }

    public bool Exists<T>(string address) => GetLocations(address, typeof(T)).Count > 0;

    /// <summary>Starts to load an asset, or joins those who do. Failures are told by the handle.</summary>
    public AssetHandle<T> Load<T>(string address)
        where T : class
    {
        var key = (address, typeof(T));
        var isKnown = _loads.TryGetValue(key, out var load);
        if (load is null)
        {
            load = new AssetLoad(address, typeof(T));
            _loads[key] = load;
            load.Task =
                _recent.Remove(key, out var recent) && recent.TryGetTarget(out var asset) ? Task.FromResult(asset) : Run<T>(address);
        }
        load.Holders++;
        if (!isKnown && !load.Task.IsCompletedSuccessfully)
            Await(load);
        return new AssetHandle<T>(load, Release);
    }

    /// <summary>Bytes still to be fetched for addresses, labels or bundles; each bundle counts once.</summary>
    public long GetDownloadSize(params IEnumerable<string> keys) => BundlesOf(keys).Where(b => !_cache.Has(b)).Sum(b => b.Size);

    public long GetDownloadSize(AssetLocation location) => Expand(location).Where(l => !_cache.Has(l.Bundle!)).Sum(l => l.Bundle!.Size);

    /// <summary>Fetches what an address, a label or a bundle's key stands for. Nothing to fetch is a success.</summary>
    public AssetDownload DownloadDependencies(string key) =>
        new([.. BundlesOf([key]).Where(b => !_cache.Has(b)).Select(b => _cache.Fetch(b, RemoteUrl))]);

    /// <summary>Deletes the cached bundles of the keys; true when none of them is left.</summary>
    public Task<bool> ClearCached(IEnumerable<string> keys)
    {
        var bundles = BundlesOf(keys).ToArray();
        return Task.Run(() => bundles.Aggregate(true, (done, bundle) => _cache.Delete(bundle) && done));
    }

    /// <summary>Deletes all cached bundles; true when none is left.</summary>
    public Task<bool> ClearCache() => Task.Run(() => _cache.DeleteAllBut(new HashSet<string>()));

    /// <summary>Closes the bundles' files. What was loaded from them lives on.</summary>
    public void UnloadBundles() => _cache.Close();

    static IEnumerable<AssetLocation> Expand(AssetLocation location) =>
        location.Dependencies.Count > 0 ? location.Dependencies : [location];

    IEnumerable<AssetBundle> BundlesOf(IEnumerable<string> keys) =>
        keys.SelectMany(k => GetLocations(k)).SelectMany(Expand).Select(l => l.Bundle!).Distinct();

    async Task<object> Run<T>(string address)
    {
        var location = GetLocations(address, typeof(T)).FirstOrDefault(l => l.PrimaryKey == address)
            ?? throw new KeyNotFoundException($"The catalog has no {typeof(T).Name} {address}.");

        if (typeof(T) == typeof(Sprite))
        {
            // The pixels are shared with whoever wants them as a texture.
            using var texture = Load<Texture>(address);
            return new Sprite(await texture.Wait());
        }
        try
        {
            return await Read(location);
        }
        // A server that was silent for so long isn't asked once more: the player waits.
        catch (Exception error) when (error is not TimeoutException)
        {
            // Its bundle may have been damaged on this machine since it came. Another load may have noticed that first, and have thrown the
            // bundle away or fetched it again in this very moment. Only an asset that is broken as it was made fails twice.
            await Tasks.OnPool(() => _cache.DropDamaged(location.Bundle!));
        }
        return await Read(location);
    }

    async Task<object> Read(AssetLocation location)
    {
        foreach (var bundle in Expand(location))
            if (!_cache.Has(bundle.Bundle!))
                await _cache.Fetch(bundle.Bundle!, RemoteUrl).Task;
        return await Tasks.OnPool(() => AssetDecoder.Decode(location, name => _cache.Read(location.Bundle!, name)));
    }

    /// <summary>A failed load is tried again by the next who asks.</summary>
    async void Await(AssetLoad load)
    {
        try
        {
            await load.Task;
        }
        catch
        {
            // The handles tell what went wrong.
        }
        if (load.Holders == 0 || !load.Task.IsCompletedSuccessfully)
            Forget(load);
    }

    /// <summary>
    /// Memory is given back when nothing shows the asset any more, not at the last release: a picture that somebody released too early
    /// stays whole. What is still on its way comes to its end: whoever asks again meanwhile joins it, where a list that is scrolled to
    /// and fro would unpack each picture dozens of times at once.
    /// </summary>
    void Release(AssetLoad load)
    {
        if (--load.Holders == 0 && load.Task.IsCompleted)
            Forget(load);
    }

    void Forget(AssetLoad load)
    {
        if (_loads.GetValueOrDefault(load.Key) != load)
            return;
        _loads.Remove(load.Key);
        if (load.Task.IsCompletedSuccessfully)
            _recent[load.Key] = new WeakReference<object>(load.Task.Result);
    }
}
