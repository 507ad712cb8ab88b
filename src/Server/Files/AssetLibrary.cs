using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>
/// Pictures, sounds and templates of the world in bundles, with the catalog that lists them. They are made once, on all cores,
/// and kept on disk under a name that follows from everything they are made of.
/// </summary>
public sealed class AssetLibrary
{
    /// <summary>Assets of one bundle: enough to be few, small enough to be made and fetched side by side.</summary>
    const int BundleSize = 40;

    const string Unfinished = ".new";

    static readonly DateTimeOffset _timeless = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly IReadOnlyList<Asset> _assets;
    readonly GameServerOptions _options;
    readonly string _folder;
    readonly Lazy<Task<Files>> _files;

    public AssetLibrary(IEnumerable<IArtwork> artworks, GameWorld world, GameServerOptions options)
    {
        var book = new AssetBook();
        foreach (var artwork in artworks.OrderBy(artwork => artwork.GetType().Name, StringComparer.Ordinal))
            artwork.List(book, world);
        _assets = [.. book.All.OrderBy(asset => asset.Address, StringComparer.Ordinal)];
        _options = options;
        Hash = PayloadCipher.Sha256(string.Join('\n', _assets.Select(asset => $"{asset.Address} {asset.Recipe}").Prepend(Painters())))[
            ..16
        ];
        Version = MasterFiles.NumberOf(Hash);
        _folder = Path.Combine(options.ContentFolder, Hash);
        _files = new Lazy<Task<Files>>(() => Task.Run(Open));
    }

    public string Hash { get; }
    public long Version { get; }

    /// <summary>The catalog, packed, once every bundle is there. The first one to ask starts the work.</summary>
    public async Task<byte[]> Catalog() => (await _files.Value).Catalog;

    public async Task<string> CatalogHash() => (await _files.Value).CatalogHash;

    /// <summary>The path of a bundle that the catalog names.</summary>
    public async Task<string?> Find(string file) => (await _files.Value).Bundles.Contains(file) ? Path.Combine(_folder, file) : null;

    sealed record Files(byte[] Catalog, string CatalogHash, IReadOnlySet<string> Bundles);

    sealed record Bundle(string Key, IReadOnlyList<Asset> Assets);

    sealed record BundleEntry(string File, long Size, string Hash, string[] Dependencies);

    sealed record AssetEntry(string Type, string Bundle);

    sealed record Document(
        SortedDictionary<string, BundleEntry> Bundles,
        SortedDictionary<string, AssetEntry> Assets,
        SortedDictionary<string, List<string>> Labels
    );

    /// <summary>Another build of the painting code paints anew; raise the number when bundles are written in another way.</summary>
    static string Painters() => $"1 {typeof(Art.Palette).Module.ModuleVersionId}";

    Files Open()
    {
        var catalog = Path.Combine(_folder, "library.json");
        if (!File.Exists(catalog))
            Make();
        var json = File.ReadAllBytes(catalog);
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(json);
        var bundles = JsonSerializer.Deserialize<Document>(json, JsonSerializerOptions.Web)!.Bundles.Values;
        return new Files(
            packed.ToArray(),
            Convert.ToHexStringLower(SHA256.HashData(json)),
            bundles.Select(bundle => Path.GetFileName(bundle.File)).ToHashSet()
        );
    }

    /// <summary>Makes everything beside the final place and moves it there whole, so that an interrupted start leaves nothing half.</summary>
    void Make()
    {
        var bundles = _assets
            .GroupBy(asset => asset.Labels[0])
            .SelectMany(group =>
                group.Chunk(BundleSize).Select((assets, index) => new Bundle($"{group.Key}_{index + 1}".ToLowerInvariant(), assets))
            )
            .ToList();
        var temporary = $"{_folder}.{Path.GetRandomFileName()}{Unfinished}";
        Directory.CreateDirectory(temporary);
        void Tell(int percent) => _options.Progress($"世界を描いています… {percent}%");
        try
        {
            var (done, told) = (0, 0);
            Tell(0);
            var entries = new BundleEntry[bundles.Count];
            Parallel.For(0, bundles.Count, index =>
            {
                entries[index] = Write(bundles[index], temporary);
                var part = (float)Interlocked.Increment(ref done) / bundles.Count;
                _options.Painted(part);
                var percent = (int)(part * 10) * 10;
                if (Interlocked.Exchange(ref told, Math.Max(told, percent)) < percent)
                    Tell(percent);
            });
            var document = new Document(new(StringComparer.Ordinal), new(StringComparer.Ordinal), new(StringComparer.Ordinal));
            foreach (var (bundle, entry) in bundles.Zip(entries))
            {
                document.Bundles[bundle.Key] = entry;
                foreach (var asset in bundle.Assets)
                {
                    document.Assets[asset.Address] = new AssetEntry(asset.Type, bundle.Key);
                    foreach (var label in asset.Labels)
                        if (document.Labels.TryGetValue(label, out var addresses))
                            addresses.Add(asset.Address);
                        else
                            document.Labels[label] = [asset.Address];
                }
            }

            File.WriteAllBytes(
                Path.Combine(temporary, "library.json"),
                JsonSerializer.SerializeToUtf8Bytes(document, JsonSerializerOptions.Web)
            );
            Directory.Move(temporary, _folder);
        }
        catch (IOException) when (File.Exists(Path.Combine(_folder, "library.json")))
        {
            // Another server made the same world meanwhile.
            Directory.Delete(temporary, recursive: true);
        }
        catch
        {
            Directory.Delete(temporary, recursive: true);
            throw;
        }

        DeleteOld();
    }

    /// <summary>Stored, not packed: pictures are packed already, and the same content gives the same bytes.</summary>
    static BundleEntry Write(Bundle bundle, string folder)
    {
        // A single piece of music takes as long as many pictures, so the contents of a bundle are made side by side, too.
        var contents = bundle.Assets.AsParallel().AsOrdered().Select(asset => asset.Make().ToList()).ToList();
        var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8))
            foreach (var (name, data) in contents.SelectMany(files => files))
            {
                var entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = _timeless;
                using var target = entry.Open();
                target.Write(data);
            }

        var bytes = file.ToArray();
        File.WriteAllBytes(Path.Combine(folder, bundle.Key + ".zip"), bytes);
        return new BundleEntry($"b/{bundle.Key}.zip", bytes.Length, Convert.ToHexStringLower(SHA256.HashData(bytes)), []);
    }

    /// <summary>Keeps the last few worlds, because another server may still serve one, and removes what a kill left half made.</summary>
    void DeleteOld()
    {
        var folders = new DirectoryInfo(_options.ContentFolder)
            .GetDirectories()
            .OrderByDescending(folder => folder.CreationTimeUtc)
            .ToList();
        var whole = folders.Where(folder => !folder.Name.EndsWith(Unfinished, StringComparison.Ordinal));
        var halves = folders.Except(whole).Where(folder => folder.CreationTimeUtc < DateTime.UtcNow.AddHours(-1));
        foreach (var old in whole.Skip(3).Concat(halves))
            try
            {
                old.Delete(recursive: true);
            }
            catch (IOException) { }
    }
}
