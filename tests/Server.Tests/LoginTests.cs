/*
 * Checks how a device becomes a player, what the server refuses, when a login expires and how
 * stamina recovers. The clock starts at noon on 14 May 2031, Japanese time, and moves when a test
 * sets it. A game day ends at four in the morning; after that a player's calls get `DateChanged`
 * until the next login, apart from some that are still let through.
 */
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class LoginTests
{
    [Fact]
    public async Task A_new_device_creates_its_player_once_and_finds_them_after_a_restart()
    {
        await using var server = await TestServer.Start();
        var device = server.Device();

        var stranger = await device.Login();
        // An id of 0 tells the device that it has no player yet. The login itself still succeeds.
        Assert.Equal(0, stranger["user_data.player.id"].GetInt64());

        var made = await device.Ok("POST", "players", new { player_name = "あかり", os_type = 2 });
        // Creating again returns the existing player and ignores the new name, as the login after
        // the restart shows.
        var again = await device.Ok("POST", "players", new { player_name = "べつのなまえ", os_type = 2 });
        Assert.Equal(made["user_data.player.id"].GetInt64(), again["user_data.player.id"].GetInt64());
        // The stamina header is missing until the tutorial is finished, then starts at 120.
        Assert.False(made.Headers.ContainsKey("stamina"));

        await server.Restart();
        device.Address = server.Address;
        var finished = await device.Ok("POST", "players/finish_tutorial");
        Assert.Equal("120", finished.Headers["stamina"]);
        var back = await device.Login();
        Assert.Equal("あかり", back["user_data.player.name"].GetString());
        Assert.Equal("2031-05-14T12:00:00+09:00", back["user_data.player.finished_tutorial_at"].GetString());
    }

    /// <summary>
    /// The rows cover a uuid of the wrong type, cut-off JSON, a uuid with leading spaces, an array
    /// in place of an object, a number too large for 32 bits, a missing field, an unknown path and
    /// a known path with the wrong method. All must end in the same empty answer.
    /// </summary>
    [Theory]
    [InlineData("POST", "users/login", "{\"uuid\":5,\"os_type\":2}")]
    [InlineData("POST", "users/login", "{\"uuid\":\"")]
    [InlineData("POST", "users/login", "{\"uuid\":\"  6f9619ff-8b86-d011-b42d-00c04fc964ff\"}")]
    [InlineData("POST", "users/login", "[]")]
    [InlineData("POST", "users/sns_linkage", "{\"sns_kind\":99999999999,\"linked\":true}")]
    [InlineData("POST", "users/sns_linkage", "{\"linked\":true}")]
    [InlineData("POST", "no/such/call", "{}")]
    [InlineData("GET", "users/login", null)]
    public async Task Requests_that_the_game_never_sends_are_refused_without_a_trace(string method, string path, string? body)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        var reply = await player.SendText(method, path, body);

        Assert.Equal(AppStatus.Dialog, reply.Status);
        Assert.Equal("{}", reply.Text);
    }

    [Fact]
    public async Task Without_a_login_or_on_a_new_day_a_player_is_sent_back_to_the_title()
    {
        await using var server = await TestServer.Start();
        Assert.Equal(AppStatus.UnknownClient, (await server.Device().Post("players/finish_tutorial")).Status);

        var player = await server.Player();
        // One second before the day changes the old login still holds; one second later it
        // doesn't.
        server.Clock.Now = new DateTimeOffset(2031, 5, 15, 3, 59, 59, TimeSpan.FromHours(9));
        Assert.Equal(AppStatus.Success, (await player.Get("missions")).Status);
        server.Clock.Now = server.Clock.Now.AddSeconds(1);
        Assert.Equal(AppStatus.DateChanged, (await player.Get("missions")).Status);
        // The growth and the arrangements of the evening before are sent late, but aren't lost.
        Assert.Equal(AppStatus.Success, (await player.Post("units/reinforce", Growth.Of(1))).Status);
        var seals = Enumerable
            .Range(0, 7)
            .Select(index => new
            {
                index,
                seal_code = "",
                x_pos = 0,
                y_pos = 0,
            });
        Assert.Equal(AppStatus.Success, (await player.Post("homes/update_seals", new { is_random_seal = "0", home_seals = seals })).Status);
        Assert.Equal(AppStatus.Success, (await player.Post("players/profiles/update_name", new { player_name = "よふかし" })).Status);
        // Otherwise the player would be told of the new day twice.
        Assert.Equal(AppStatus.Success, (await player.Post("players/update_total_power")).Status);
        // A new login takes up the new day, so the call that was refused above works again.
        await player.Login();
        Assert.Equal(AppStatus.Success, (await player.Get("missions")).Status);
    }

    [Fact]
    public async Task Stamina_recovers_even_after_the_clock_was_set_back()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Leaves 100 of the 120 and dates the spending at noon.
        await server.Prepare<PlayerSection>(state => state.AddStamina(-20, server.Clock.Now));
        // The clock now reads 07:00, before the spending but still on the same game day. One
        // interval after the login must add exactly one step; waiting for the clock to pass noon
        // again would leave it at 100.
        server.Clock.Now -= TimeSpan.FromHours(5);
        await player.Login();
        server.Clock.Now += GameRules.StaminaInterval;
        Assert.Equal($"{100 + GameRules.StaminaStep}", (await player.Get("quests")).Headers["stamina"]);
    }
}
