using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
[assembly: AssemblyFixture(typeof(Tarvo.Client.Tests.ServerFixture))]

namespace Tarvo.Client.Tests;

/// <summary>
/// The real game server on a free port with a temporary folder, one for all tests: every <see cref="TestGame"/> is a new player to it. A
/// test class takes it as a constructor parameter. Its clock always shows <see cref="Noon"/>; for another date see <see cref="At"/>.
/// </summary>
public sealed class ServerFixture : IAsyncLifetime, IDisposable
{
    /// <summary>Noon on a Wednesday in Japan.</summary>
    public static readonly DateTimeOffset Noon = new(2031, 5, 14, 12, 0, 0, TimeSpan.FromHours(9));

    const double UsualBattleSpeed = 40;

    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-client-tests-").FullName;
    readonly StillClock _clock = new();
    GameServer? _server;
    bool _isOwn;
    double _battleSpeed = UsualBattleSpeed;

    public string Address => _server!.Address;

    public IReadOnlyList<StoredBundle> Bundles { get; private set; } = [];

    public GameWorld World => Get<GameWorld>();

    /// <summary>The server's time, which doesn't advance by itself. Only a test with a server of its own may set it.</summary>
    public DateTimeOffset Now
    {
        get => _clock.Time;
        set => _clock.Time = _isOwn ? value : throw new InvalidOperationException("All tests share this server: use ServerFixture.At.");
    }

    /// <summary>Starts a server for one test alone, with the world of that date.</summary>
    public static ServerFixture At(DateTimeOffset date, double battleSpeed = UsualBattleSpeed)
    {
        var server = new ServerFixture
        {
            _isOwn = true,
            _battleSpeed = battleSpeed,
            Now = date,
        };
        Task.Run(async () => await server.InitializeAsync()).GetAwaiter().GetResult();
        return server;
    }

    public async ValueTask InitializeAsync()
    {
        _server = await GameServer.StartAsync(
            new GameServerOptions
            {
                StateFolder = Path.Combine(_folder, "state"),
                // Content is the same for every run and takes a while to make.
                ContentFolder = Path.Combine(Path.GetTempPath(), "tarvo-test-content"),
                Clock = _clock,
                Random = new Random(7),
                Progress = _ => { },
                BattleSpeed = _battleSpeed,
                SkipsTutorial = true,
            }
        );
        // Painting the world takes all cores, and calls of tests beside it would time out.
        Bundles = await _server.Get<AssetLibrary>().Stored();
    }

    /// <summary>Any service of the running server, for setting up a test.</summary>
    public T Get<T>()
        where T : notnull => _server!.Get<T>();

    public async ValueTask DisposeAsync()
    {
        if (Interlocked.Exchange(ref _server, null) is not { } server)
            return;
        await server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    public void Dispose() => Task.Run(async () => await DisposeAsync()).GetAwaiter().GetResult();

    sealed class StillClock : TimeProvider
    {
        public DateTimeOffset Time { get; set; } = Noon;

        public override DateTimeOffset GetUtcNow() => Time.ToUniversalTime();
    }
}
