using System.IO.Compression;
using System.Text;

namespace Tarvo.Server.Files;

/// <summary>Assets that are made, stored and fetched as one file.</summary>
sealed class Bundle(string key, IReadOnlyList<Asset> assets)
{
    /// <summary>Raise it when bundles are written in another way.</summary>
    const int Format = 2;

    /// <summary>Assets of one bundle, on average: enough for bundles to be few, and little to make again for one new asset.</summary>
    const int UsualSize = 16;

    static readonly DateTimeOffset _timeless = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Its name in the catalog.</summary>
    public string Key => key;

    public IReadOnlyList<Asset> Assets => assets;

    /// <summary>Follows from everything that the bundle is made of: bundles with the same recipe have the same bytes on one system.</summary>
    public string Recipe { get; } =
        CryptoLib.Sha256(string.Join('\n', assets.Select(asset => $"{Format} {asset.Address} {asset.Maker} {asset.Recipe}")))[..32];

    /// <summary>
    /// Divides assets among bundles. Whether a bundle ends after an asset follows from that asset's address alone, so a new asset
    /// changes one bundle and shifts no other.
    /// </summary>
    public static IEnumerable<Bundle> Divide(IEnumerable<Asset> all)
    {
        foreach (var label in all.OrderBy(asset => asset.Address, StringComparer.Ordinal).GroupBy(a => a.Labels[0].ToLowerInvariant()))
        {
            var count = 0;
            foreach (var kindred in label.GroupBy(asset => asset.Maker))
            {
                List<Asset> run = [];
                var last = kindred.Last();
                foreach (var asset in kindred)
                {
                    run.Add(asset);
                    if (!ReferenceEquals(asset, last) && !EndsBundle(asset))
                        continue;
                    yield return new Bundle($"{label.Key}_{++count}", run);
                    run = [];
                }
            }
        }
    }

    /// <summary>Stored, not packed: pictures are packed already, and the same content gives the same bytes.</summary>
    public byte[] Make()
    {
        // A single piece of music takes as long as many pictures, so the contents of a bundle are made side by side, too.
        var contents = assets.AsParallel().AsOrdered().Select(asset => asset.Make().ToList()).ToList();
        var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8))
            foreach (var (name, data) in contents.SelectMany(files => files))
            {
                var entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = _timeless;
                using var target = entry.Open();
                target.Write(data);
            }
        return file.ToArray();
    }

    static bool EndsBundle(Asset asset) => Convert.ToInt32(CryptoLib.Sha256(asset.Address)[..4], 16) % UsualSize == 0;
}
