using Tarvo.Server;
using Tarvo.Server.Files;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
[assembly: AssemblyFixture(typeof(Tarvo.Client.Tests.ServerFixture))]

namespace Tarvo.Client.Tests;

/// <summary>
/// The real game server on a free port with a temporary folder, one for all tests: every <see cref="TestGame"/> is a new player to it.
/// A test class takes it as a constructor parameter.
/// </summary>
public sealed class ServerFixture : IAsyncLifetime
{
    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-client-tests-").FullName;
    GameServer _server = null!;

    public string Address => _server.Address;

    public async ValueTask InitializeAsync()
    {
        _server = await GameServer.StartAsync(
            new GameServerOptions
            {
                StateFolder = Path.Combine(_folder, "state"),
                // Content is the same for every run and takes a while to make.
                ContentFolder = Path.Combine(Path.GetTempPath(), "tarvo-test-content"),
                Clock = new NoonClock(),
                Random = new Random(7),
                Progress = _ => { },
                BattleSpeed = 40,
            }
        );
        // Painting the world takes all cores: tests beside it would wait for their answers longer than calls may take.
        await _server.Get<AssetLibrary>().Catalog();
    }

    /// <summary>Any service of the running server, to prepare what a test is not about.</summary>
    public T Get<T>()
        where T : notnull => _server.Get<T>();

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>A Wednesday noon in Japan, for ever.</summary>
    sealed class NoonClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(2031, 5, 14, 3, 0, 0, TimeSpan.Zero);
    }
}
