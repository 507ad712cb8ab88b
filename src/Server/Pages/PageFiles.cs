/*
 * Serves the style sheet from the assembly's resources and paints hero faces on demand, keeping
 * each PNG in memory for later requests.
 */
using System.Collections.Concurrent;
using Tarvo.Art;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Server.Pages;

/// <summary>Files that pages load: their style, and the faces of the heroes who speak.</summary>
sealed class PageFiles(Almanac almanac) : IEndpoints
{
    /// <summary>
    /// Simultaneous requests may create several Lazy objects, but all get the stored one, so a face
    /// is painted once. Unknown codes never get here.
    /// </summary>
    readonly ConcurrentDictionary<string, Lazy<byte[]>> _faces = [];

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapGet("/pages/look.css", () =>
            Results.Stream(typeof(PageFiles).Assembly.GetManifestResourceStream("look.css")!, "text/css")
        );
        endpoints.MapGet("/pages/faces/{code}.png", (string code) =>
            almanac.World.Find<UnitMaster>(code) is { } unit
                ? Results.Bytes(
                    _faces.GetOrAdd(code, _ => new(() => ArtWork.ToPng(ArtKind.UnitFace, Subjects.Of(unit)))).Value,
                    "image/png"
                )
                : Results.NotFound()
        );
    }
}
