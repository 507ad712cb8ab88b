/*
 * Drives the perk endpoints of a started server over its API and checks the JSON answers. A test
 * starts its own server and player, brings the saved state to the point of interest through Give
 * or Prepare, then posts requests and reads levels, points, perks or coins from the replies. The
 * order of calls matters, since a draw, a redraw, a choice and a reset each build on what the call
 * before left in the state. Pick and Of hold the request body and the reply path that several
 * tests share, and both look at unit 1 in the first party place.
 */
using Tarvo.Data.DTO;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class PerksTests
{
    [Fact]
    public async Task A_unit_learns_draws_keeps_and_forgets_perks()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(100);
        await server.Give(1, (PerkContent.ExpItem, 100), (PerkContent.SmallCatalyst, 1));
        var train = new
        {
            unit_id = 1,
            item_code = PerkContent.ExpItem,
            count = 3,
        };
        // The same request succeeds two lines later, and the only change between is the level of
        // the special ability. That level is the ceiling for the perk level.
        await server.Refuses(player, "perk/use_perk_point_item", train);
        await server.Prepare<UnitsSection>(units => units.Units[0].SpecialActiveAbilities[0].Level = 3);
        var trained = await player.Ok("POST", "perk/use_perk_point_item", train);
        // For a new unit this fits three items of 50 points each: 150 points, less 100 for level
        // 2, leave 50.
        Assert.Equal((2, 50), Of(trained, "level", "point"));

        // Power is measured before any perk is learned, as the base for both later comparisons.
        var power = Power(trained);
        await player.Ok("POST", "perk/random_pick", Pick(2));
        // Only one small catalyst was handed out and the draw at level 2 came first, so a draw at
        // level 1 has to be refused.
        await server.Refuses(player, "perk/random_pick", Pick(1));
        await player.Ok("POST", "perk/repick", Pick(2));
        var paid = await player.Ok("POST", "perk/repick", Pick(2));
        // The two redraws together cost 50 of the 100 gems.
        Assert.Equal(50, paid["user_data.gem.free"].GetInt32());
        await server.Survives(player, "perk", "perk/perk_tables");

        // The array of levels starts at 0, so index 1 is level 2.
        var drawn = paid["user_data.perk_party_units.0.perk_levels.1.perk_drawing_results"];
        Assert.Equal(3, drawn.EnumerateArray().Select(perk => perk.GetProperty("passive_ability_code").GetString()).Distinct().Count());
        // The client names the perk it wants. This code must be turned down even though level 2 is
        // waiting for a choice.
        await server.Refuses(player, "perk/confirm", Pick(2, "perk_0001_3"));
        var kept = await player.Ok("POST", "perk/confirm", Pick(2, drawn[1].GetProperty("passive_ability_code").GetString()!));
        Assert.Equal(1, kept["user_data.units.0.perk_passive_ability_codes"].GetArrayLength());
        Assert.True(await TotalPower() > power);

        // Each level has a draw of its own, which may bring the same perk.
        var same = kept["user_data.units.0.perk_passive_ability_codes.0"].GetString()!;
        // A real draw is random and can't be relied on to repeat a perk, so level 3 (index 2) is
        // put by hand into the selecting state with the learned perk as its only candidate.
        await server.Prepare<PerksSection>(perks =>
        {
            var next = perks.Levels[1][2];
            (next.State, next.PerkDrawingResults) = (PerkLevelDTO.LEVEL_STATE.Selecting, [new() { PassiveAbilityCode = same }]);
        });
        kept = await player.Ok("POST", "perk/confirm", Pick(3, same));
        // The same code now stands in the list twice: perks of different levels aren't merged.
        Assert.Equal(2, kept["user_data.units.0.perk_passive_ability_codes"].GetArrayLength());

        // The request names level 2, yet the perk of level 3 goes as well and the list is empty.
        Assert.Equal(0, (await player.Ok("POST", "perk/reset", Pick(2)))["user_data.units.0.perk_passive_ability_codes"].GetArrayLength());
        Assert.Equal(power, await TotalPower());
        // Nothing is left to forget, so a second reset is refused.
        await server.Refuses(player, "perk/reset", Pick(2));

        async Task<int> TotalPower() =>
            (await player.Ok("GET", "players/profiles?display_id=100001"))["user_data.profile.total_power"].GetInt32();
        // Blocks on the request and ignores its argument. The value comes from the server's
        // present state, so it must be called before a perk is confirmed.
        int Power(TestReply _) => TotalPower().Result;
    }

    [Fact]
    public async Task Drawing_again_never_brings_the_same_three()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // One catalyst is enough for the hundred redraws below. They name the small catalyst
        // through Pick's default, which this test doesn't hand out, and still succeed.
        await server.Give(1, (PerkContent.LargeCatalyst, 1));
        var drawn = await player.Ok("POST", "perk/random_pick", Pick(1, item: PerkContent.LargeCatalyst));
        for (var draw = 0; draw < 100; draw++)
        {
            var before = Candidates(drawn);
            // Puts the count back so that each redraw is treated as the first one. Otherwise later
            // ones would ask for gems, which this test doesn't give.
            await server.Prepare<PerksSection>(static perks => perks.Levels[1][0].RepickCount = 0);
            drawn = await player.Ok("POST", "perk/repick", Pick(1));
            Assert.NotEqual(before, Candidates(drawn));
        }

        // The codes are sorted, so the same three perks in another order count as the same draw.
        static List<string?> Candidates(TestReply reply) =>
            [
                .. reply["user_data.perk_party_units.0.perk_levels.0.perk_drawing_results"]
                    .EnumerateArray()
                    .Select(perk => perk.GetProperty("passive_ability_code").GetString())
                    .Order(),
            ];
    }

    /// <param name="level">The highest level that the unit may have now, and the last of all.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public async Task Points_for_which_a_unit_has_no_room_become_coins(int level)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var quest = Chapters.QuestCode(1, 1);
        // A quest can be skipped only after it has been won.
        await server.Win(quest);
        await server.Prepare<UnitsSection>(units =>
        {
            // The ability's level equals the perk level, so the unit can't rise. At level 1 it
            // already holds the 100 points that level 2 costs, and at level 5 there is no further
            // level.
            var unit = units.Units[0];
            (unit.PerkLevel, unit.PerkPoint, unit.SpecialActiveAbilities[0].Level) = (level, 100, level);
        });

        var skipped = await player.Ok("POST", "quests/quest_skip", new { quest_code = quest, count = 2 });

        // Two skips still give a single entry, so the 60 coins below are the sum for both.
        var exchanged = Assert.Single(skipped["update_player_entity.reward.perk_point_exchange_result"].EnumerateArray());
        Assert.Equal(60, exchanged.GetProperty("main_icon").GetProperty("quantity").GetInt32());
    }

    [Fact]
    public async Task Points_that_have_waited_raise_a_unit_as_soon_as_it_may_rise()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.PieceOf(Codes.Unit(1)), 10));
        // These points are enough for level 2, but wait until the special ability allows it.
        await server.Prepare<UnitsSection>(static units => units.Units[0].PerkPoint = 100);

        // A client that has lost the first answer sends the request again.
        await player.Ok("POST", "units/reinforce", Growth.Of(1, special: 2));
        var raised = await player.Ok("POST", "units/reinforce", Growth.Of(1, special: 2));

        // The repeated request neither fails nor raises the unit twice: level 2 is reached once
        // and the 100 points are used up.
        Assert.Equal((2, 0), Of(raised, "level", "point"));
    }

    [Fact]
    public async Task A_spirits_points_beyond_the_last_level_become_coins()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (PerkContent.ExpItem, 1), (Codes.UnitCoin, 0));
        await server.Prepare<UnitsSection>(static units =>
        {
            // One item adds its 50 points to the 390. What the step to level 5 leaves over is paid
            // out as 400 coins instead of staying with the unit, which is why its points read 0.
            var unit = units.Units[0];
            (unit.PerkLevel, unit.PerkPoint, unit.SpecialActiveAbilities[0].Level) = (4, 390, 5);
        });

        var trained = await player.Ok(
            "POST",
            "perk/use_perk_point_item",
            new
            {
                unit_id = 1,
                item_code = PerkContent.ExpItem,
                count = 1,
            }
        );

        Assert.Equal((5, 0), Of(trained, "level", "point"));
        Assert.Equal(400, trained.Find("user_data.items", "item_code", Codes.UnitCoin).GetProperty("quantity").GetInt32());
    }

    [Fact]
    public async Task The_party_takes_each_unit_once_and_keeps_what_others_learned()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        // Three refusals: one unit in two places, a unit number the player can't use, and a place
        // outside the party.
        await server.Refuses(player, "perk", Party((0, 1), (1, 1)));
        await server.Refuses(player, "perk", Party((0, 99)));
        await server.Refuses(player, "perk", Party((9, 1)));
        // Unit 0 empties a place. Unit 1 stood in the first place and moves to the third, while
        // the two places that aren't named read 0.
        var party = await player.Ok("POST", "perk", Party((0, 0), (1, 4), (2, 1)));

        Assert.Equal(
            [0, 4, 1, 0, 0],
            party["user_data.perk_party_units"].EnumerateArray().Select(unit => unit.GetProperty("unit_id").GetInt32())
        );
        await server.Survives(player, "perk");

        static object Party(params (int Index, int Unit)[] places) =>
            new { perk_party = places.Select(place => new { index = place.Index, unit_id = place.Unit }) };
    }

    /// <summary>
    /// One body serves draw, redraw, choice and reset. Fields that a call doesn't need are sent all
    /// the same.
    /// </summary>
    static object Pick(int level, string code = "", string item = PerkContent.SmallCatalyst) =>
        new
        {
            unit_id = 1,
            item_code = item,
            level,
            passive_ability_code = code,
        };

    static (int, int) Of(TestReply reply, string first, string second) =>
        (reply["user_data.perk_party_units.0." + first].GetInt32(), reply["user_data.perk_party_units.0." + second].GetInt32());
}
