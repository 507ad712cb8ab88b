/*
 * Checks that renewing the albums shortens the waiting time of seals for a player who owns thirty
 * of them.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Api;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public sealed class CollectorPowerTests
{
    [Fact]
    public async Task A_great_collectors_seals_work_sooner()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.GiveSeals(Enumerable.Range(1, 30).Select(Codes.Seal));
        var party = new PartyDTO("", [], [new PartyDeckSealDTO(call.State.Get<SealsSection>().Seals[0].Id, 0)]);
        // Plans the battle anew at each call, so the second call sees what Renew changed in the
        // player's state.
        int FirstWait() => Muster.Plan(call, call.World.Get<QuestMaster>(Chapters.QuestCode(1, 1)), party, isBuffed: false).Seals[0].Wait;
        var before = FirstWait();

        Albums.Renew(call);

        // The whole difference must come from the albums: a wait of 5000 would become 4250.
        Assert.Equal(before - 750, FirstWait());
    }
}
