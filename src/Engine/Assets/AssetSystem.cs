namespace Mirel.Engine;

/// <summary>
/// Finds assets in the catalog by address, downloads their bundles on demand, and loads them on the thread pool. Callers of the same asset
/// share one load. Use it on the main thread only; results arrive there too.
/// </summary>
/// <param name="folder">Where the catalog is kept.</param>
/// <param name="cache">Where the bundles are kept, which can be downloaded again at any time; null for the same folder.</param>
public sealed class AssetSystem(PersistentFolder folder, PersistentFolder? cache = null)
{
    static AssetSystem? _current;

    readonly BundleCache _cache = new(cache ?? folder);
    readonly Dictionary<(string Address, Type Type), AssetLoad> _loads = [];

    // Released, but not yet garbage-collected. List cells that scroll out and back in don't load them again.
    readonly Dictionary<(string Address, Type Type), WeakReference<object>> _recent = [];
    AssetCatalog? _catalog;

    public static AssetSystem Current
    {
        get => _current ??= new AssetSystem(Storage.Folder, Storage.Cache);
        set => _current = value;
    }

    /// <summary>The base URL of the catalog's bundle files, without a trailing slash.</summary>
    public string RemoteUrl { get; set; } = "";

    /// <summary>Where downloaded catalogs are kept. Bundles are kept elsewhere, so it can be emptied.</summary>
    public string CatalogFolder { get; } = folder.PathOf("catalog");

    public bool IsFetching => _cache.IsFetching;

    /// <summary>Prepares the folders for downloads. Needs no catalog, and may be called repeatedly.</summary>
    public Task Initialize() =>
        Task.Run(() =>
        {
            PersistentFolder.CreateFolder(CatalogFolder);
            _cache.TakeFrom(folder);
            _cache.Tidy();
        });

    /// <summary>After this, no address resolves until a catalog is loaded. Assets in use stay valid.</summary>
    public void RemoveCatalogs() => _catalog = null;

    /// <summary>Replaces the current catalog, and deletes cached bundles that the new one doesn't list.</summary>
    /// <exception cref="InvalidDataException">The file isn't a valid catalog. The current one stays.</exception>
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

    /// <summary>Starts loading an asset, or joins a load in progress. The handle reports failures.</summary>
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

    /// <summary>Downloads the bundles of an address, a label or a bundle's key. Succeeds if there is nothing to download.</summary>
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

    /// <summary>Closes the bundles' files. Assets loaded from them stay valid.</summary>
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
            // Share the pixels with callers that load them as a texture.
            using var texture = Load<Texture>(address);
            return new Sprite(await texture.Wait());
        }
        await Fetch(location);
        try
        {
            return await Decode(location);
        }
        catch
        {
            // The bundle may have been damaged on this machine after its download. Another load may have noticed that first, and just
            // deleted or replaced it. Only an asset that was published broken fails twice.
            await Tasks.OnPool(() => _cache.DropDamaged(location.Bundle!));
        }
        await Fetch(location);
        return await Decode(location);
    }

    async Task Fetch(AssetLocation location)
    {
        foreach (var bundle in Expand(location))
            if (!_cache.Has(bundle.Bundle!))
                await _cache.Fetch(bundle.Bundle!, RemoteUrl).Task;
    }

    Task<object> Decode(AssetLocation location) =>
        Tasks.OnPool(() => AssetDecoder.Decode(location, name => _cache.Read(location.Bundle!, name)));

    /// <summary>Forgets a load once it fails, so that the next caller tries again, or if all its handles were released.</summary>
    async void Await(AssetLoad load)
    {
        try
        {
            await load.Task;
        }
        catch
        {
            // The handles report the error.
        }
        if (load.Holders == 0 || !load.Task.IsCompletedSuccessfully)
            Forget(load);
    }

    /// <summary>
    /// The garbage collector frees an asset once nothing shows it; the last release doesn't, so a picture released too early stays intact.
    /// A load in progress runs to its end, and new callers join it. Otherwise a list scrolled back and forth would decode each picture
    /// dozens of times at once.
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
