using System.IO.Compression;
using System.Text;

namespace Tarvo.Server.Files;

/// <summary>Assets that are made, stored and downloaded as one file.</summary>
sealed class Bundle(string key, IReadOnlyList<Asset> assets)
{
    /// <summary>Increase it when the format of bundles changes.</summary>
    const int Format = 2;

    /// <summary>Average number of assets in a bundle: enough to have few bundles, but little to make again for one new asset.</summary>
    const int UsualSize = 16;

    static readonly DateTimeOffset _timeless = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Its name in the catalog.</summary>
    public string Key => key;

    public IReadOnlyList<Asset> Assets => assets;

    /// <summary>A hash of everything that the bundle is made of. On one system, the same recipe gives the same bytes.</summary>
    public string Recipe { get; } =
        CryptoLib.Sha256(string.Join('\n', assets.Select(asset => $"{Format} {asset.Address} {asset.Maker} {asset.Recipe}")))[..32];

    /// <summary>
    /// Divides assets into bundles. Whether a bundle ends after an asset depends only on that asset's address, so a new asset changes one
    /// bundle and shifts no other.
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

    /// <summary>Makes the file without compression: pictures have their own, and the same content must give the same bytes.</summary>
    public byte[] Make()
    {
        // A single piece of music takes as long as many pictures, so make the contents of a bundle in parallel, too.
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
