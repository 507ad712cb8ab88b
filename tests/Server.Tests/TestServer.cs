namespace Tarvo.Server.Tests;

/// <summary>
/// A real server on a free port with a folder of its own. Its clock stands still until a test sets it, and its random numbers have a fixed
/// seed.
/// </summary>
public sealed class TestServer : IAsyncDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-server-").FullName;
    GameServer _server = null!;
    string _url = "";

    public TestClock Clock { get; } = new();
    public string StateFolder => Path.Combine(_folder, "state");
    public string Address => _server.Address;

    /// <param name="url">Where it listens; the default is that of a game's own server.</param>
    public static async Task<TestServer> Start(string url = "http://127.0.0.1:0")
    {
        var server = new TestServer { _url = url };
        await server.Restart();
        return server;
    }

    /// <summary>Starts the server again, with its files as they are.</summary>
    /// <param name="isKilled">Whether what the server writes while shutting down is lost.</param>
    public async Task Restart(bool isKilled = false)
    {
        var files = isKilled ? Directory.GetFiles(Path.Combine(StateFolder, "players")).ToDictionary(path => path, File.ReadAllBytes) : [];
        if (_server != null)
            await _server.DisposeAsync();
        foreach (var (path, content) in files)
            await File.WriteAllBytesAsync(path, content);
        _server = await GameServer.StartAsync(
            new GameServerOptions
            {
                Url = _url,
                StateFolder = StateFolder,
                ContentFolder = SharedContent,
                Clock = Clock,
                Random = new Random(7),
                BattleSpeed = 100,
                Progress = _ => { },
            }
        );
    }

    /// <summary>Any service of the running server, for setting up a test.</summary>
    public T Get<T>()
        where T : notnull => _server.Get<T>();

    /// <summary>A device that is new to the server.</summary>
    public TestPlayer Device() => new(Address, Guid.NewGuid().ToString());

    /// <summary>Creates a player who is past the tutorial, and has today's login bonuses still to come.</summary>
    public async Task<TestPlayer> Player()
    {
        var (player, options) = (Device(), Get<GameServerOptions>());
        await player.Login();
        options.SkipsTutorial = true;
        await player.Ok("POST", "players", new { player_name = "テスト", os_type = 2 });
        options.SkipsTutorial = false;
        return player;
    }

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    // Content is the same for every test and takes a while to make.
    static string SharedContent { get; } = Path.Combine(Path.GetTempPath(), "tarvo-test-content");
}
