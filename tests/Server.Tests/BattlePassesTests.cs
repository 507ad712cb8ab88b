/*
 * Plays through the battle passes by sending the game's own requests to a fresh server with one
 * new player per test. Levels come from gems, from missions or straight from the player's saved
 * state, and a payment then opens the paid course of a pass. Rewards are claimed by request while
 * the round runs; if the payment arrives after the round's end, they go to the present box
 * instead. Time moves only through the server's clock, so a level or tally must be set before the
 * days are skipped.
 */
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class BattlePassesTests
{
    static readonly object _pass = new { battle_pass_code = PassContent.Season };

    /// <summary>
    /// Returns the purchase status that the server gives to a store payment. The transaction id is
    /// the same in each call, so a payment first reported as unfinished and then as done counts as
    /// one and the same order.
    /// </summary>
    static async Task<int> Pay(TestPlayer player, string payment, string receipt = "")
    {
        var purchase = new
        {
            payment_code = payment,
            transaction_id = "pass",
            receipt_data = receipt,
        };
        return (await player.Ok("POST", "payments/purchase", purchase))["purchase_status"].GetInt32();
    }

    [Fact]
    public async Task Levels_give_their_rewards_once_in_each_course()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(1000);
        Assert.Equal(0, (await player.Ok("GET", "battle_passes?mission_category_kind=98"))["user_data.battle_passes"].GetArrayLength());
        // The field will_level is the level to reach, not a number to add: from level 1, asking
        // for 5 below leads to level 5, not 6.
        await player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 1 });
        Assert.Equal(1, (await player.Ok("POST", "battle_passes/receive_rewards", _pass))["reward.icon_result"].GetArrayLength());
        await server.Refuses(player, "battle_passes/receive_rewards", _pass);

        var bought = await player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 5 });
        Assert.Equal((5, 700), (bought["user_data.battle_passes.0.level"].GetInt32(), bought["user_data.gem.free"].GetInt32()));
        await Pay(player, "payment_0006");
        await server.Survives(player, "battle_passes?mission_category_kind=98");

        // Four levels of the free course, five of the one just opened; two of them are gems, which have no icon.
        Assert.Equal(7, (await player.Ok("POST", "battle_passes/receive_rewards", _pass))["reward.icon_result"].GetArrayLength());
        // Both courses are used up now, so a further claim is refused instead of answered with an
        // empty reward.
        await server.Refuses(player, "battle_passes/receive_rewards", _pass);
    }

    /// <summary>An earlier version left such records in some players' files.</summary>
    [Fact]
    public async Task A_pass_is_sold_despite_a_record_without_a_start()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The record is planted directly in the state, and the sale must still end with 401, the
        // status that a completed payment has in the other tests too.
        await server.Change(static state => state.Get<BattlePassesSection>().Rounds[PassContent.Season, ""] = new());

        Assert.Equal(401, await Pay(player, "payment_0006"));
    }

    /// <summary>The festival's pass is gone for a while after its end; the season's begins again at the same moment.</summary>
    [Theory]
    [InlineData(PassContent.Festival, "payment_0007", 14, false)]
    [InlineData(PassContent.Season, "payment_0006", 28, false)]
    [InlineData(PassContent.Season, "payment_0006", 28, true)]
    public async Task A_pass_that_is_paid_only_after_its_end_sends_the_rewards_reached(
        string pass,
        string payment,
        int days,
        bool isOrderedFirst
    )
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("GET", "battle_passes?mission_category_kind=99");
        await server.Change(state => state.PassOf(server.Get<GameWorld>(), pass).Level = 10);
        await player.Ok("POST", "payments/prepare", new { payment_code = payment });
        // The receipt of an order that isn't completed yet gives 106 and opens nothing; the same
        // payment is repeated after the end.
        if (isOrderedFirst)
            Assert.Equal(106, await Pay(player, payment, """{"purchaseState":4}"""));
        await server.ComeBack(player, days);
        // Counted only after the days have passed, so presents that came with them are in both
        // counts and the difference is due to the payment alone.
        var before = await Waiting();

        Assert.Equal(401, await Pay(player, payment));

        // One present for each item of the paid course, up to the level reached.
        var rewards = server.Get<GameWorld>().Of<BattlePassRewardItemMaster>(static reward => reward.GroupCode, pass + "_paid");
        // An item that the course gives at two of the first ten levels adds one present, not two,
        // hence the distinct item codes.
        Assert.Equal(
            before + rewards.Where(static reward => reward.Level <= 10).DistinctBy(static reward => reward.ItemCode).Count(),
            await Waiting()
        );
        Assert.Equal(0, (await player.Ok("GET", "battle_passes?mission_category_kind=98"))["user_data.battle_passes"].GetArrayLength());

        // The next round has a course of its own to buy.
        if (pass == PassContent.Season)
            Assert.Equal(0, (await player.Ok("POST", "payments/prepare", new { payment_code = payment }))["purchase_status"].GetInt32());

        async Task<int> Waiting() => (await player.Ok("GET", "players/enter_home"))["present_box_receivable_count"].GetInt32();
    }

    [Fact]
    public async Task Missions_raise_a_pass_up_to_the_weeks_limit()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("GET", "battle_passes?mission_category_kind=98");
        await server.Change(state =>
        {
            state.PassOf(server.Get<GameWorld>(), PassContent.Season).Exp = 90;
            // The tally belongs to one pass and one game week, so it stops counting when the clock
            // reaches the next week.
            state.Get<TalliesSection>().Counts[PassContent.Season, server.Clock.Now.GameWeek().Text()] = 970;
        });

        var taken = await player.Ok("POST", "missions/complete_all", new { category_code = "mission_pass" });

        var pass = taken["user_data.battle_passes.0"];
        // The tally of 970 leaves room for 30 points up to 1000. With the 90 already there that
        // makes 120: one level for 100 points and 20 towards the next.
        Assert.Equal(
            (1, 20, 1000),
            (pass.GetProperty("level").GetInt32(), pass.GetProperty("exp").GetInt32(), pass.GetProperty("weekly_exp").GetInt32())
        );

        // The next day's missions bring nothing more, so no badge leads to them before the week is over.
        await server.ComeBack(player, 1);
        Assert.Equal(0, await ReadyMissions());
        // One day and six more make a full week, so the limit starts anew: a mission is ready
        // again and the weekly count is back at 0.
        await server.ComeBack(player, 6);
        Assert.Equal(1, await ReadyMissions());
        Assert.Equal(
            0,
            (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes.0.weekly_exp"].GetInt32()
        );
        await server.ComeBack(player, 7);

        // The festival is over by then.
        Assert.Equal(1, (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes"].GetArrayLength());

        async Task<int> ReadyMissions() =>
            (await player.Ok("GET", "players/enter_home"))["user_data.battle_pass_top.mission_reward_receivable_count"].GetInt32();
    }
}
