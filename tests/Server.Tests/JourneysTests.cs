/*
 * Tests journeys, on which units are away for a time and return with rewards. The first test
 * follows one journey from the offer through the start to its completion, and tries at each stage
 * the requests that do not fit it yet or any more. The others cover the paid renewal of the offers
 * and the automatic choice of units. Start builds the body for starting, completing and cancelling
 * alike.
 */
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class JourneysTests
{
    [Fact]
    public async Task Units_leave_and_bring_something_home()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var offers = await player.Ok("GET", "journeys");
        var (first, second) = (offers["user_data.journeys.0.id"].GetInt64(), offers["user_data.journeys.1.id"].GetInt64());
        var chosen = await player.Ok("POST", $"journeys/{first}/auto_set_parties", new { journey_id = first });
        // Places that stay empty have no unit id above 0, so just the filled ones are counted.
        Assert.Equal(
            4,
            chosen["user_data.journeys.0.journey_units"].EnumerateArray().Count(unit => unit.GetProperty("unit_id").GetInt64() > 0)
        );

        // The proposed party is not enough to leave: the request must name the units itself.
        // Naming nobody, the same unit twice or a unit that the player lacks is refused.
        await server.Refuses(player, $"journeys/{first}/start", Start(first));
        await server.Refuses(player, $"journeys/{first}/start", Start(first, 1, 1));
        await server.Refuses(player, $"journeys/{first}/start", Start(first, 99));
        await player.Ok("POST", $"journeys/{first}/start", Start(first, 1, 2));
        // Unit 2 is already away on the first journey, so the second one may not take it along.
        await server.Refuses(player, $"journeys/{second}/start", Start(second, 2, 3));
        await server.Refuses(player, $"journeys/{first}/complete", Start(first));
        await server.Survives(player, "journeys");

        var minutes = server.Get<GameWorld>().Get<JourneyMaster>(offers["user_data.journeys.0.journey_code"].GetString()!).Time;
        server.Clock.Now = server.Clock.Now.AddMinutes(minutes);
        // The length of the journey comes from the master data, so the clock may pass into another
        // date, and then the player logs in again.
        if (server.Clock.Now.Day != 14)
            await player.Login();
        // The time is up, so the journey can be completed but no longer cancelled.
        await server.Refuses(player, $"journeys/{first}/cancel", Start(first));
        // Leaves the first unit no room for more points. Its share is then paid in coins and is
        // missing from the drops, while the second unit's points are listed.
        await server.Get<PlayerStore>().Change(1, state => state.Get<UnitsSection>().Units[0].PerkPoint = 100_000);
        var home = await player.Ok("POST", $"journeys/{first}/complete", Start(first));

        var drops = home["reward.quest_result.0.drops"].EnumerateArray().ToList();
        Assert.All(drops, drop => Assert.True(drop.GetProperty("item_holder_unit_code").GetString() is "unit_0001" or "unit_0002"));
        Assert.Equal(drops.Count, home["user_data.journey_result.reward_items"].GetArrayLength());
        // Points are listed only for units that had room for them.
        Assert.Equal(
            ["unit_0002"],
            drops
                .Where(drop => drop.GetProperty("main_icon").GetProperty("item_code").GetString() == PerkContent.JourneyExpItem)
                .Select(drop => drop.GetProperty("item_holder_unit_code").GetString())
        );
        Assert.True(home["reward.player.exp"].GetInt32() > 0);
        Assert.Equal(Codes.UnitCoin, home["reward.perk_point_exchange_result.0.main_icon.item_code"].GetString());
        Assert.True(home.Find("user_data.units", "id", 1).GetProperty("perk_point").GetInt32() > 0);
        // A new offer takes the place of the completed journey, so there are five again and the
        // old id is gone.
        Assert.Equal(5, home["user_data.journeys"].GetArrayLength());
        Assert.DoesNotContain(home["user_data.journeys"].EnumerateArray(), journey => journey.GetProperty("id").GetInt64() == first);
        await server.Refuses(player, $"journeys/{first}/complete", Start(first));
    }

    [Fact]
    public async Task New_offers_leave_those_under_way_alone()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var id = (await player.Ok("GET", "journeys"))["user_data.journeys.0.id"].GetInt64();
        await player.Ok("POST", $"journeys/{id}/start", Start(id, 1));
        await server.Refuses(player, "journeys/reset");
        await server.GiveGems(25);

        var reset = await player.Ok("POST", "journeys/reset");

        // The renewal costs exactly the 25 gems, and the journey under way keeps its id and its
        // place.
        Assert.Equal((0, id), (reset["user_data.gem.free"].GetInt32(), reset["user_data.journeys.0.id"].GetInt64()));
        // The first five offers have used the ids up to 5, so a higher one proves that the offer
        // is new.
        Assert.All(reset["user_data.journeys"].EnumerateArray().Skip(1), journey => Assert.True(journey.GetProperty("id").GetInt64() > 5));
        Assert.Equal(0, (await player.Ok("POST", $"journeys/{id}/cancel", Start(id)))["user_data.journeys.0.status"].GetInt32());
    }

    /// <summary>Often the others fit in only if one unit meets several conditions at once.</summary>
    [Fact]
    public async Task An_arranged_party_meets_all_conditions()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.GiveUnits(call.World, Enumerable.Range(1, Heroes.All.Count).Select(Codes.Unit));
        var units = call.State.Get<UnitsSection>().Units;
        // Each checked journey is replaced by a new offer, so the twenty rounds meet many
        // different conditions. The board is copied with ToList because Replace changes it during
        // the loop.
        for (var round = 0; round < 20; round++)
            foreach (var journey in call.JourneyBoard().ToList())
            {
                var sent = Journeys.BestUnits(call, journey);
                Assert.True(Journeys.IsHugeSuccess(call, journey, units.FindAll(unit => sent.Contains(unit.Id))));
                Journeys.Replace(call, journey);
            }
    }

    static object Start(long id, params long[] units) => new { journey_id = id, unit_ids = units };
}
