using Tarvo.Model;

namespace Tarvo.Core;

/// <summary>What the game's start needs of the asset system: finds missing assets, downloads them, and clears the cache.</summary>
public static partial class AddressableUtility
{
    static CrashReportManager CrashReports => Stage.Current.Shared.Get<CrashReportManager>();

    /// <summary>Returns the locations for an address or a label; empty if the catalog doesn't have it.</summary>
    public static IReadOnlyList<AssetLocation> GetAssetLocations(string key) => AssetSystem.Current.GetLocations(key);

    /// <summary>Returns the bundles that the locations need, without duplicates. A location that needs none is returned itself.</summary>
    public static List<AssetLocation> GetLocationsWithoutDuplicate(
        IEnumerable<AssetLocation> locations,
        IReadOnlyCollection<string>? excludeKeys = null
    ) => [.. Expand(locations).Where(location => excludeKeys?.Contains(location.PrimaryKey) != true)];

    public static List<string> GetKeysWithoutDuplicate(IEnumerable<AssetLocation> locations) =>
        [.. Expand(locations).Select(location => location.PrimaryKey)];

    static IEnumerable<AssetLocation> Expand(IEnumerable<AssetLocation> locations) =>
        locations.SelectMany(location => location.Dependencies is { Count: > 0 } needed ? needed : [location]).Distinct();

    /// <summary>Returns the bundles of a label, without those that all labels share; null if the catalog doesn't have the label.</summary>
    public static List<AssetLocation>? GetResourceLocationWithLabel(string label)
    {
        var shared = GetKeysWithoutDuplicate(GetAssetLocations(AssetLabels.Default));
        return GetAssetLocations(label) is { Count: > 0 } locations ? GetLocationsWithoutDuplicate(locations, shared) : null;
    }

    /// <summary>Returns the number of bytes that are still to be downloaded.</summary>
    public static long GetDownloadSize(IEnumerable<AssetLocation> locations) =>
        locations.Where(location => location.BundleSize is not null).Sum(AssetSystem.Current.GetDownloadSize);

    /// <inheritdoc cref="GetDownloadSize(IEnumerable{AssetLocation})"/>
    public static long GetDownloadSize(params IReadOnlyList<string> keys) => AssetSystem.Current.GetDownloadSize(keys);

    /// <summary>Starts to download what a key needs. The caller monitors the download.</summary>
    /// <returns>Null if it couldn't be started.</returns>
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

    /// <returns>False if some of it is still there, or if there is no such label.</returns>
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
