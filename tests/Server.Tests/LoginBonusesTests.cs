/*
 * Takes new players through successive game days and checks which bonuses `login_bonuses/receive`
 * reports and which presents land in the box. Each test starts its own server, whose clock it can
 * move. Receiving both hands out and reports a day's bonuses, so a second call on the same day
 * must come back empty.
 */
using System.Text.RegularExpressions;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class LoginBonusesTests
{
    [Fact]
    public async Task The_end_of_the_tutorial_sends_the_first_presents_to_the_box_and_leaves_none_to_show()
    {
        await using var server = await TestServer.Start();
        var player = server.Device();
        await player.Login();
        await player.Ok("POST", "players", new { player_name = "テスト", os_type = 2 });
        // The second round repeats the finish: it must neither leave a bonus to show nor put
        // another first-day present in the box, which the single match below proves.
        foreach (var _ in (int[])[1, 2])
        {
            await player.Ok("POST", "players/finish_tutorial");
            await player.Login();
            Assert.Equal(0, (await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"].GetArrayLength());
        }
        var waiting = (await player.Ok("GET", "presents"))["user_data.present_boxes.presents"].ToString();
        Assert.Single(Regex.Matches(waiting, "ようこそログインボーナス 1日目"));

        await server.ComeBack(player);
        var next = (await player.Ok("POST", "login_bonuses/receive")).Find("login_bonuses", "login_bonus_code", LoginBonusContent.Welcome);
        // The tutorial has used up day 1, so the first bonus ever reported here is day 2.
        Assert.Equal(2, next.GetProperty("previous_receive_day").GetInt32());
    }

    [Fact]
    public async Task Each_game_day_brings_the_next_present_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var presents = await Presents();
        var first = await Receive();
        Assert.Equal([(LoginBonusContent.Welcome, 1), (LoginBonusContent.Weekly, 1)], first.Take(2));
        Assert.Equal(presents + first.Count, await Presents());
        // What was received must outlast the running server, or the same day would pay again.
        await server.Restart();
        player.Address = server.Address;
        Assert.Empty(await Receive());

        // Three in the morning is still the same day.
        server.Clock.Now = server.Clock.Now.AddHours(15);
        Assert.Empty(await Receive());
        for (var day = 2; day <= 8; day++)
        {
            await server.ComeBack(player);
            var received = await Receive();
            // The weekly series starts over after seven days, so day 8 expects 1, while the
            // welcome series has run out by then.
            Assert.Contains((LoginBonusContent.Weekly, day == 8 ? 1 : day), received);
            Assert.Equal(day <= 7, received.Contains((LoginBonusContent.Welcome, day)));
        }

        async Task<int> Presents() => (await player.Ok("GET", "presents"))["user_data.present_boxes.total_count"].GetInt32();

        async Task<List<(string?, int)>> Receive() =>
            [
                .. (await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"]
                    .EnumerateArray()
                    .Select(bonus =>
                        (bonus.GetProperty("login_bonus_code").GetString(), bonus.GetProperty("previous_receive_day").GetInt32())
                    ),
            ];
    }
}
