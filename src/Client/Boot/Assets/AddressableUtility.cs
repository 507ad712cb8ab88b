using Tarvo.Model;

namespace Tarvo.Core;

/// <summary>What the start asks of the asset system before any screen loads anything: what is missing here, and getting or clearing it.</summary>
public static partial class AddressableUtility
{
    static CrashReportManager CrashReports => Stage.Current.Shared.Get<CrashReportManager>();

    /// <summary>Of an address or a label; empty when the catalog lacks it.</summary>
    public static IReadOnlyList<AssetLocation> GetAssetLocations(string key) => AssetSystem.Current.GetLocations(key);

    /// <summary>The bundles that the locations need, each once. A location that needs none stands for itself.</summary>
    public static List<AssetLocation> GetLocationsWithoutDuplicate(
        IEnumerable<AssetLocation> locations,
        IReadOnlyCollection<string>? excludeKeys = null
    ) => [.. Expand(locations).Where(location => excludeKeys?.Contains(location.PrimaryKey) != true)];

    public static List<string> GetKeysWithoutDuplicate(IEnumerable<AssetLocation> locations) =>
        [.. Expand(locations).Select(location => location.PrimaryKey)];

    static IEnumerable<AssetLocation> Expand(IEnumerable<AssetLocation> locations) =>
        locations.SelectMany(location => location.Dependencies is { Count: > 0 } needed ? needed : [location]).Distinct();

    /// <summary>The bundles of a label, without those that every label shares; null when the catalog lacks the label.</summary>
    public static List<AssetLocation>? GetResourceLocationWithLabel(string label)
    {
        var shared = GetKeysWithoutDuplicate(GetAssetLocations(AssetLabels.Default));
        return GetAssetLocations(label) is { Count: > 0 } locations ? GetLocationsWithoutDuplicate(locations, shared) : null;
    }

    /// <summary>Bytes that are still to be fetched.</summary>
    public static long GetDownloadSize(IEnumerable<AssetLocation> locations) =>
        locations.Where(location => location.BundleSize is not null).Sum(AssetSystem.Current.GetDownloadSize);

    /// <inheritdoc cref="GetDownloadSize(IEnumerable{AssetLocation})"/>
    public static long GetDownloadSize(params IReadOnlyList<string> keys) => AssetSystem.Current.GetDownloadSize(keys);

    /// <summary>Starts to fetch what a key needs. The caller watches the download.</summary>
    /// <returns>Null when it couldn't be started.</returns>
    public static AssetDownload? GetDownloadAssetHandler(string key)
    {
        try
        {
            return AssetSystem.Current.DownloadDependencies(key);
        }
        catch (Exception error)
        {
            Tell(error);
            return null;
        }
    }

    /// <returns>False when something of it is still there, or when there is no such label.</returns>
    public static async Task<bool> CacheClearWithLabel(string label) =>
        GetResourceLocationWithLabel(label) is { } locations
        && await CacheClearWithKeys([.. locations.Select(location => location.PrimaryKey)]);

    public static Task<bool> CacheClearWithKeys(IReadOnlyList<string> keys) => AssetSystem.Current.ClearCached(keys);

    static void Tell(Exception error)
    {
        Log.Error(error.Message);
        CrashReports.SendErrorLog(error);
    }
}
