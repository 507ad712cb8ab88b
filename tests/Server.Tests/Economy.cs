using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

/// <summary>Helpers for tests of what players own and do. Their player is the server's first one.</summary>
static class Economy
{
    /// <summary>Changes the first player's state, for setting up a test.</summary>
    public static Task Change(this TestServer server, Action<PlayerState> change) => server.Get<PlayerStore>().Change(1, change);

    /// <summary>Changes one section of the first player's state.</summary>
    public static Task Prepare<T>(this TestServer server, Action<T> change)
        where T : class, new() => server.Get<PlayerStore>().Change(1, state => change(state.Get<T>()));

    public static Task GiveGems(this TestServer server, int gems) => server.Prepare<ItemsSection>(items => items.FreeGems = gems);

    /// <summary>Asserts that the call is refused in a dialog, and changes nothing about the player.</summary>
    public static async Task Refuses(this TestServer server, TestPlayer player, string path, object? parameters = null)
    {
        var file = Path.Combine(server.StateFolder, "players", "1.json");
        var before = File.ReadAllText(file);
        var reply = await player.Post(path, parameters);
        Assert.True(reply.Status == AppStatus.Dialog, $"{path}: {reply.Status} {reply.Message}");
        Assert.NotEmpty(reply.Message);
        Assert.Equal(before, File.ReadAllText(file));
    }

    /// <summary>Asserts that the server gives the same answers after a restart.</summary>
    public static async Task Survives(this TestServer server, TestPlayer player, params string[] questions)
    {
        var before = await Ask();
        await server.Restart();
        player.Address = server.Address;
        Assert.Equal(before, await Ask());

        async Task<string[]> Ask()
        {
            var answers = new List<string>();
            foreach (var question in questions)
                answers.Add((await player.Ok("GET", question)).Text);
            return [.. answers];
        }
    }

    /// <summary>Lets some days pass, and logs the player in again.</summary>
    public static async Task ComeBack(this TestServer server, TestPlayer player, double days = 1)
    {
        server.Clock.Now = server.Clock.Now.AddDays(days);
        await player.Login();
    }
}
