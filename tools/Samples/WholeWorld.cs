using Tarvo.Model.Master;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Kit;

/// <summary>Everything that the server's content makes, for samples that need more tables than are worth inventing.</summary>
static class WholeWorld
{
    static readonly Lazy<GameWorld> _world = new(static () => new(All<IContent>(), Now));

    static readonly Lazy<Dictionary<string, Asset>> _assets = new(static () =>
    {
        var book = new AssetBook();
        foreach (var artwork in All<IArtwork>().OrderBy(artwork => artwork.GetType().Name, StringComparer.Ordinal))
            artwork.List(book, World);
        return book.All.ToDictionary(asset => asset.Address);
    });

    /// <summary>Fixed, so that samples look the same on any day.</summary>
    public static DateTimeOffset Now => new(2031, 5, 14, 12, 0, 0, TimeSpan.FromHours(9));

    public static GameWorld World => _world.Value;

    /// <summary>The file that the server has at an address, if any.</summary>
    public static byte[]? FileAt(string address) => _assets.Value.GetValueOrDefault(address)?.Make().First().Data;

    /// <summary>The pictures of the atlas that the server has at an address; empty if it has no such atlas.</summary>
    public static List<Sprite> SpritesAt(string address) =>
        [
            .. (_assets.Value.GetValueOrDefault(address)?.Make().Skip(1) ?? []).Select(static file => new Sprite(
                Texture.Decode(file.Data, Path.GetFileNameWithoutExtension(file.Name))
            )),
        ];

    /// <summary>Fills the running stage's tables with those of a world.</summary>
    public static void SetTables(this GameWorld world)
    {
        var masters = Stage.Current.Shared.Get<MastersAggregationModel>();
        masters.Setup(ServerJson.Write(world.Tables.ToDictionary(static table => table.Name, static table => (object)table.Rows)));
        masters.CreateMasterDic();
    }

    static IEnumerable<T> All<T>() =>
        from type in typeof(T).Assembly.GetTypes()
        where type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T))
        select (T)Activator.CreateInstance(type)!;
}
