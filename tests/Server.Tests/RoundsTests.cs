using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

/// <summary>What comes round every four weeks has something for those who were there the last time.</summary>
public sealed class RoundsTests
{
    [Fact]
    public async Task AFairThatComesBackBeginsAnew()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("POST", "login_bonuses/receive");
        await player.Ok("GET", "battle_passes?mission_category_kind=99");
        await server.Prepare<BattlePassesSection>(passes => passes.Passes.ForEach(pass => pass.Level = 12));

        async Task<int> Level() =>
            (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes"]
                .EnumerateArray()
                .Where(pass => pass.GetProperty("battle_pass_code").GetString() == PassContent.Festival)
                .Sum(pass => pass.GetProperty("level").GetInt32());

        await Later(1);
        Assert.Equal(12, await Level());
        await Later(27);
        Assert.Equal(0, await Level());
        var bonus = (await player.Ok("POST", "login_bonuses/receive")).Find("login_bonuses", "login_bonus_code", "login_bonus_0003");
        Assert.Equal(1, bonus.GetProperty("previous_receive_day").GetInt32());

        async Task Later(int days)
        {
            server.Clock.Now = server.Clock.Now.AddDays(days);
            await player.Login();
        }
    }
}
