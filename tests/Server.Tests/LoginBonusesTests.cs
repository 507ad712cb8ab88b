using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class LoginBonusesTests
{
    [Fact]
    public async Task Each_game_day_brings_the_next_present_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var presents = await Presents();
        var first = await Receive();
        Assert.Equal([(LoginBonusContent.Welcome, 1), (LoginBonusContent.Weekly, 1)], first.Take(2));
        Assert.Equal(presents + first.Count, await Presents());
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
