using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class BattlePassesTests
{
    static readonly object _pass = new { battle_pass_code = PassContent.Season };

    [Fact]
    public async Task LevelsGiveTheirRewardsOnceInEachCourse()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(1000);
        Assert.Equal(0, (await player.Ok("GET", "battle_passes?mission_category_kind=98"))["user_data.battle_passes"].GetArrayLength());
        await player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 1 });
        Assert.Equal(1, (await player.Ok("POST", "battle_passes/receive_rewards", _pass))["reward.icon_result"].GetArrayLength());
        await server.Refuses(player, "battle_passes/receive_rewards", _pass);

        var bought = await player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 5 });
        Assert.Equal((5, 700), (bought["user_data.battle_passes.0.level"].GetInt32(), bought["user_data.gem.free"].GetInt32()));
        await player.Ok(
            "POST",
            "payments/purchase",
            new
            {
                payment_code = "payment_0006",
                transaction_id = "pass",
                receipt_data = "",
            }
        );
        await server.Survives(player, "battle_passes?mission_category_kind=98");

        // Four levels of the free course, five of the one just opened; two of them are gems, which have no icon.
        Assert.Equal(7, (await player.Ok("POST", "battle_passes/receive_rewards", _pass))["reward.icon_result"].GetArrayLength());
        await server.Refuses(player, "battle_passes/receive_rewards", _pass);
    }

    [Fact]
    public async Task APassThatIsPaidOnlyAfterItsEndSendsWhatWasReached()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var purchase = new
        {
            payment_code = "payment_0007",
            transaction_id = "late",
            receipt_data = "",
        };
        await player.Ok("GET", "battle_passes?mission_category_kind=99");
        await server.Prepare<BattlePassesSection>(passes => passes.Passes.ForEach(pass => pass.Level = 10));
        await player.Ok("POST", "payments/prepare", purchase);
        await server.ComeBack(player, 14);
        var before = await Waiting();

        Assert.Equal(401, (await player.Ok("POST", "payments/purchase", purchase))["purchase_status"].GetInt32());

        // The five things that come in turn, and the two of the tenth level.
        Assert.Equal(before + 7, await Waiting());

        async Task<int> Waiting() => (await player.Ok("GET", "players/enter_home"))["present_box_receivable_count"].GetInt32();
    }

    [Fact]
    public async Task MissionsRaiseAPassUpToTheWeeksLimit()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("GET", "battle_passes?mission_category_kind=98");
        await server.Prepare<BattlePassesSection>(passes => (passes.Passes[0].Exp, passes.Passes[0].WeeklyExp) = (90, 970));

        var taken = await player.Ok("POST", "missions/complete_all", new { category_code = "mission_pass" });

        var pass = taken["user_data.battle_passes.0"];
        Assert.Equal(
            (1, 20, 1000),
            (pass.GetProperty("level").GetInt32(), pass.GetProperty("exp").GetInt32(), pass.GetProperty("weekly_exp").GetInt32())
        );
        await server.ComeBack(player, 7);
        Assert.Equal(
            0,
            (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes.0.weekly_exp"].GetInt32()
        );
        await server.ComeBack(player, 7);

        // The festival is over by then.
        Assert.Equal(1, (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes"].GetArrayLength());
    }
}
