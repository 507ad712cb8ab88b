using System.Collections.Concurrent;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>
/// The world's pictures, sounds and templates in bundles, with the catalog that lists them. Bundles missing in the content folder are made
/// on all cores; the others are reused from an earlier world.
/// </summary>
public sealed class AssetLibrary
{
    readonly IReadOnlyList<Asset> _assets;
    readonly IReadOnlyList<Bundle> _bundles;
    readonly GameServerOptions _options;
    readonly BundleStore _store;
    readonly Lazy<Task<Files>> _files;

    public AssetLibrary(IEnumerable<IArtwork> artworks, GameWorld world, GameServerOptions options)
    {
        var book = new AssetBook();
        foreach (var artwork in artworks.OrderBy(artwork => artwork.GetType().Name, StringComparer.Ordinal))
            artwork.List(book, world);
        _assets = [.. book.All.OrderBy(asset => asset.Address, StringComparer.Ordinal)];
        _bundles = [.. Bundle.Divide(_assets.Where(asset => asset.SameAs is null))];
        _options = options;
        _store = new BundleStore(options.ContentFolder);
        var names = _assets.Select(asset => $"{asset.Address} {asset.SameAs} {string.Join(' ', asset.Labels)}");
        // Some bytes differ from system to system, and the catalog contains their hashes.
        string[] parts = [RuntimeInformation.RuntimeIdentifier, .. names, .. _bundles.Select(bundle => bundle.Recipe)];
        Hash = CryptoLib.Sha256(string.Join('\n', parts))[..16];
        Version = MasterFiles.NumberOf(Hash);
        _files = new Lazy<Task<Files>>(() => Task.Run(Open));
    }

    public string Hash { get; }
    public long Version { get; }

    /// <summary>The compressed catalog, once all bundles are there. The first caller starts the work.</summary>
    public async Task<byte[]> Catalog() => (await _files.Value).Catalog;

    public async Task<string> CatalogHash() => (await _files.Value).CatalogHash;

    /// <summary>The files of all bundles.</summary>
    public async Task<IReadOnlyList<StoredBundle>> Stored() => [.. (await _files.Value).Bundles.Values];

    /// <summary>The path of a bundle, which is made again if it was deleted; null if the catalog doesn't list it.</summary>
    public async Task<string?> Find(string file)
    {
        if (_bundles.FirstOrDefault(bundle => FileOf(bundle) == file) is not { } wanted)
            return null;
        var path = (await _files.Value).Bundles[wanted].Path;
        return File.Exists(path) ? path : (await _store.Make(wanted)).Path;
    }

    sealed record Files(byte[] Catalog, string CatalogHash, IReadOnlyDictionary<Bundle, StoredBundle> Bundles);

    sealed record BundleEntry(string File, long Size, string Hash, string[] Dependencies);

    sealed record AssetEntry(
        string Type,
        string Bundle,
        [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? Entry
    );

    sealed record Document(
        SortedDictionary<string, BundleEntry> Bundles,
        SortedDictionary<string, AssetEntry> Assets,
        SortedDictionary<string, List<string>> Labels
    );

    static string FileOf(Bundle bundle) => bundle.Key + ".zip";

    async Task<Files> Open()
    {
        var stored = _store.Find(_bundles);
        if (stored.Count < _bundles.Count)
            // Films and music take longest, so start with them.
            await Make([.. _bundles.Except(stored.Keys).OrderByDescending(bundle => RankOf(bundle.Assets[0]))], stored);
        _store.DeleteUnused();

        var json = JsonSerializer.SerializeToUtf8Bytes(Describe(stored), JsonSerializerOptions.Web);
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(json);
        return new Files(packed.ToArray(), Convert.ToHexStringLower(SHA256.HashData(json)), stored);
    }

    static int RankOf(Asset asset) =>
        asset.Type switch
        {
            "film" => 2,
            "sound" => 1,
            _ => 0,
        };

    /// <summary>Servers that lack the same bundles share the work: each skips what others are making, and waits for it last.</summary>
    async Task Make(IReadOnlyList<Bundle> missing, ConcurrentDictionary<Bundle, StoredBundle> stored)
    {
        var gate = new Lock();
        var (done, told) = (0, 0);
        Tell(0);
        var cores = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering), cores, bundle =>
        {
            if (_store.TryMake(bundle) is { } file)
                Count(bundle, file);
        });
        foreach (var bundle in missing.Except(stored.Keys))
            Count(bundle, await _store.Make(bundle));

        void Tell(int percent) => _options.Progress($"世界を描いています… {percent}%");

        void Count(Bundle bundle, StoredBundle file)
        {
            stored[bundle] = file;
            lock (gate)
            {
                _options.Painted((float)++done / missing.Count);
                var percent = done * 10 / missing.Count * 10;
                if (percent > told)
                    Tell(told = percent);
            }
        }
    }

    Document Describe(IReadOnlyDictionary<Bundle, StoredBundle> stored)
    {
        var document = new Document(new(StringComparer.Ordinal), new(StringComparer.Ordinal), new(StringComparer.Ordinal));
        foreach (var bundle in _bundles)
            document.Bundles[bundle.Key] = new BundleEntry($"b/{FileOf(bundle)}", stored[bundle].Size, stored[bundle].Hash, []);
        var bundleOf = _bundles.SelectMany(bundle => bundle.Assets, (bundle, asset) => (asset.Address, bundle.Key)).ToDictionary();
        foreach (var asset in _assets)
        {
            document.Assets[asset.Address] = new AssetEntry(asset.Type, bundleOf[asset.SameAs ?? asset.Address], asset.SameAs);
            foreach (var label in asset.Labels)
                if (document.Labels.TryGetValue(label, out var addresses))
                    addresses.Add(asset.Address);
                else
                    document.Labels[label] = [asset.Address];
        }
        return document;
    }
}
