using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

/// <summary>What comes round every four weeks has something for those who were there the last time.</summary>
public sealed class RoundsTests
{
    [Fact]
    public async Task WhatIsToldLateTakesNothingFromTheWeeksThatAreOver()
    {
        await using var server = await TestServer.Start();
        TestPlayer[] players = [await server.Player(), await server.Player()];
        var points = server.Get<GameWorld>().Rows<ContentsPointMaster>();
        foreach (var (index, player) in players.Index())
        {
            foreach (var kind in (int[])[98, 99])
                await player.Ok("GET", $"battle_passes?mission_category_kind={kind}");
            await server
                .Get<PlayerStore>()
                .Change(index + 1, state =>
                {
                    state.Get<BattlePassesSection>().Passes.ForEach(static pass => pass.Level = 12);
                    foreach (var (number, row) in points.Index())
                    {
                        state.Get<PointsSection>().Periods[row.Code] = row.BeginningAt;
                        state
                            .Get<PointsSection>()
                            .Points.Add(
                                new()
                                {
                                    Id = 1000 + number,
                                    ContentsPointCode = row.Code,
                                    Value = 1_000_000,
                                }
                            );
                    }
                });
        }
        var before = await Waiting(players[0]);
        server.Clock.Now = server.Clock.Now.AddDays(28);

        await players[0].Ok("POST", "units/reinforce", Growth.Of(1));
        await players[0].Ok("POST", "players/update_total_power");

        int[] waiting = [await Waiting(players[0]), await Waiting(players[1])];
        Assert.True(waiting[0] > before);
        Assert.Equal(waiting[1], waiting[0]);

        static async Task<int> Waiting(TestPlayer player)
        {
            await player.Login();
            return (await player.Ok("GET", "players/enter_home"))["present_box_receivable_count"].GetInt32();
        }
    }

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
