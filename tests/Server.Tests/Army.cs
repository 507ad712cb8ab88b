using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

static class Army
{
    /// <summary>Gives player 1 this many heroes at a level, with matching abilities, and opens every quest.</summary>
    public static Task Raise(this TestServer server, int level, int count) =>
        server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                var (world, units) = (server.Get<GameWorld>(), state.Get<UnitsSection>().Units);
                state.Get<PlayerSection>().Level = 100;
                for (var hero = 1; units.Count < count; hero++)
                    state.GiveUnits(world, Codes.Unit(hero));
                state.RaiseUnits(world, level);
                state.Open(world, world.Rows<QuestMaster>().Select(quest => quest.Code));
            });

    /// <summary>Marks quests of player 1 as won with all stars.</summary>
    public static Task Win(this TestServer server, params string[] codes) =>
        server.Get<PlayerStore>().Change(1, state => state.Win(server.Get<GameWorld>(), codes));
}
