using Tarvo.Server;
using Tarvo.Server.State;

namespace Tarvo.Load;

/// <summary>A server of the tool's own, whose players vanish with it.</summary>
sealed class LoadServer : IAsyncDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-load-").FullName;
    GameServer _server = null!;

    public string Address => _server.Address;

    public static async Task<LoadServer> Start()
    {
        var server = new LoadServer();
        await server.Restart();
        return server;
    }

    public async Task Restart()
    {
        if (_server != null)
            await _server.DisposeAsync();
        _server = await GameServer.StartAsync(new GameServerOptions { StateFolder = _folder, SkipsTutorial = true });
    }

    /// <summary>Gives a player plenty of everything, so that the calls can succeed.</summary>
    public Task Enrich(long player, IEnumerable<string> items) =>
        _server
            .Get<PlayerStore>()
            .Change(player, state =>
            {
                // No unit grows beyond its owner's rank.
                state.Get<PlayerSection>().Level = 60;
                var purse = state.Get<ItemsSection>();
                purse.FreeGems = 1_000_000;
                foreach (var item in items)
                    purse.Amounts[item] = 100_000;
            });

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }
}
