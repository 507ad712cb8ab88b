/*
 * Tests that an arrangement of seals on the home screen is stored and comes back with the next
 * login, and that a refused seal is reported.
 */
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class HomeTests
{
    [Fact]
    public async Task Seals_stay_where_the_player_puts_them()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // A new player starts with the first seal in place 0, so the move to place 3 below is a
        // visible change.
        Assert.Equal(Codes.Seal(1), (await player.Login())["user_data.home_seals.0.seal_code"].GetString());

        await player.Ok("POST", "homes/update_seals", Seals(Codes.Seal(1)));
        var home = await player.Login();
        Assert.Equal("", home["user_data.home_seals.0.seal_code"].GetString());
        Assert.Equal(Codes.Seal(1), home["user_data.home_seals.3.seal_code"].GetString());
        Assert.Equal(2.5, home["user_data.home_seals.3.x_pos"].GetDouble());
        Assert.False(home["user_data.home_setting.is_random_seal"].GetBoolean());
        // This request differs from the accepted one in nothing but the seal.
        Assert.NotEqual(AppStatus.Success, (await player.Post("homes/update_seals", Seals(Codes.Seal(2)))).Status);
    }

    /// <summary>
    /// Fills places 0 to 6 and leaves them empty except for place 3.
    /// </summary>
    static object Seals(string third) =>
        new
        {
            is_random_seal = "0",
            home_seals = Enumerable
                .Range(0, 7)
                .Select(index => new
                {
                    index,
                    seal_code = index == 3 ? third : "",
                    x_pos = 2.5,
                    y_pos = -1.5,
                }),
        };
}
