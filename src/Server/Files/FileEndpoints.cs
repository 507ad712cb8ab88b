/*
 * Maps the downloads to routes: master tables come from the MasterShelf by name, the catalog, its
 * hash and the bundles from the AssetLibrary. What either of them doesn't find becomes a 404.
 */
using System.Text;
using Tarvo.Server.Calls;

namespace Tarvo.Server.Files;

/// <summary>Everything that a client downloads: master tables, the asset catalog and its bundles.</summary>
sealed class FileEndpoints(MasterShelf masters, AssetLibrary library) : IEndpoints
{
    static readonly string[] _reading = ["GET", "HEAD"];

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapMethods("/master/{name}", _reading, (string name) => Text(masters.Find(name)));
        // Version and hash are read once, when the routes are mapped, so the library must know
        // both by then. A later change to them would not move the folder.
        var folder = endpoints.MapGroup($"/AssetBundle/{library.Version}_{library.Hash}/Android");
        folder.MapMethods("/library.bundle", _reading, async () => Results.Bytes(await library.Catalog(), "application/octet-stream"));
        folder.MapMethods("/library.hash", _reading, async () => Text(await library.CatalogHash()));
        folder.MapMethods("/b/{file}", _reading, Bundle);
    }

    /// <summary>
    /// Range requests let a client resume a broken download instead of starting again.
    /// </summary>
    async Task<IResult> Bundle(string file) =>
        await library.Find(file) is { } path ? Results.File(path, "application/zip", enableRangeProcessing: true) : Results.NotFound();

    /// <summary>
    /// Only null means not found: an empty text is sent as an empty file.
    /// </summary>
    static IResult Text(string? text) => text == null ? Results.NotFound() : Results.Bytes(Encoding.UTF8.GetBytes(text), "text/plain");
}
