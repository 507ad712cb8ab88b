using Mirel.Engine;
using Tarvo.Model.Master;
using Tarvo.Server;
using Tarvo.Server.Content;

namespace Tarvo.Kit;

/// <summary>All that the server's content makes, for samples that need more tables than are worth inventing.</summary>
static class WholeWorld
{
    static readonly Lazy<GameWorld> _world = new(static () =>
        new(
            typeof(GameWorld)
                .Assembly.GetTypes()
                .Where(type => type.IsClass && type.IsAssignableTo(typeof(IContent)))
                .Select(type => (IContent)Activator.CreateInstance(type)!),
            DateTimeOffset.Now
        )
    );

    public static GameWorld World => _world.Value;

    /// <summary>Fills the running stage's tables with those of a world.</summary>
    public static void SetTables(this GameWorld world)
    {
        var masters = Stage.Current.Shared.Get<MastersAggregationModel>();
        masters.Setup(ServerJson.Write(world.Tables.ToDictionary(static table => table.Name, static table => (object)table.Rows)));
        masters.CreateMasterDic();
    }
}
