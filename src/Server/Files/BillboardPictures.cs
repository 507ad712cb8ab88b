using System.Collections.Concurrent;
using Tarvo.Art;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Server.Files;

/// <summary>The pictures of the home screen's banners. They aren't in the bundles, so that a new banner needs no download.</summary>
sealed class BillboardPictures(Almanac almanac, GameServerOptions options) : IEndpoints
{
    readonly ConcurrentDictionary<string, Lazy<byte[]>> _painted = [];

    public void Map(IEndpointRouteBuilder endpoints) =>
        endpoints.MapGet("/banners/{code}.png", (string code) =>
            Find(code) is { } board
                ? Results.Bytes(_painted.GetOrAdd(code, _ => new(() => Paint(almanac.World, board))).Value, "image/png")
                : Results.NotFound()
        );

    /// <summary>Includes last week's banners: one may have ended since the client got the list.</summary>
    Billboards.Billboard? Find(string code) =>
        Enumerable
            .Range(0, 8)
            .SelectMany(days => Billboards.On(almanac.World, options.Clock.Now().AddDays(-days)))
            .FirstOrDefault(board => board.Code == code);

    public static byte[] Paint(GameWorld world, Billboards.Billboard board) =>
        Lotteries.All.FirstOrDefault(lottery => lottery.Code == board.Code) is { } drawn
            ? ArtWork.ToPng(ArtKind.GachaBanner, GachaBills.Of(world, drawn))
            : ArtWork.ToPng(ArtKind.Banner, HostOf(world, board));

    /// <summary>A banner that leads to a fair has the fair's livery.</summary>
    static ArtSubject HostOf(GameWorld world, Billboards.Billboard board) =>
        Subjects.Host(world, board.Hero, board.Land, board.Words) with
        {
            Livery = Fairs.All.FirstOrDefault(fair => fair.Code == board.To)?.Livery ?? "",
        };
}
