using Tarvo.Client.Tests.Home;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Quests;

static class Winners
{
    /// <summary>A player at home who has won the first quests of the first chapter.</summary>
    public static HomeGame Winner(this ServerFixture server, int quests, Action<PlayerState>? given = null) => new(server, given: player =>
        {
            player.Win(server.World, [.. Enumerable.Range(1, quests).Select(place => Chapters.QuestCode(1, place))]);
            given?.Invoke(player);
        });
}
