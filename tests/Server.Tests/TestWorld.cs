/*
 * Builds the services that hold the game's content, for tests that need master rows but no network
 * or saved players.
 */
using Microsoft.Extensions.DependencyInjection;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

/// <summary>The server's world without the server.</summary>
static class TestWorld
{
    public static (ServiceProvider Services, GameWorld World) Create(TimeProvider? clock = null)
    {
        var services = new ServiceCollection();
        // Finds content classes by reflection, so a new one is included without being listed here.
        // The caller has to dispose the returned Services.
        foreach (var type in typeof(IContent).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IContent))))
            services.AddSingleton(typeof(IContent), type);
        services.AddSingleton(new GameServerOptions { Clock = clock ?? new TestClock() });
        services.AddSingleton<Almanac>();
        services.AddTransient(provider => provider.GetRequiredService<Almanac>().World);
        var provider = services.BuildServiceProvider();
        return (provider, provider.GetRequiredService<GameWorld>());
    }
}
