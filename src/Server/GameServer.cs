using System.Text.RegularExpressions;
using Microsoft.AspNetCore.HttpOverrides;
using Tarvo.Server.Api;
using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.Chat;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.Pages;
using Tarvo.Server.State;

namespace Tarvo.Server;

/// <summary>A game server. A program can run several, each on a port of its own; nothing here is static.</summary>
public sealed class GameServer : IAsyncDisposable
{
    readonly WebApplication _app;

    GameServer(WebApplication app) => _app = app;

    /// <summary>The server's address on this machine, without a final slash.</summary>
    public string Address => AddressesFor("127.0.0.1").First();

    /// <summary>The server's addresses, with the given machine name in place of 0.0.0.0 or [::].</summary>
    public IEnumerable<string> AddressesFor(string machine) =>
        _app.Urls.Select(url => Regex.Replace(url.TrimEnd('/'), @"(?<=//)(0\.0\.0\.0|\[::\])(?=:)", machine));

    /// <summary>Returns any service of the running server; for tests and for programs that host it.</summary>
    public T Get<T>()
        where T : notnull => _app.Services.GetRequiredService<T>();

    public static async Task<GameServer> StartAsync(GameServerOptions? options = null, CancellationToken token = default)
    {
        options ??= new GameServerOptions();
        options.Settings ??= SharedSettings.Load();
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.WebHost.UseKestrelCore();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.AddServerHeader = false);
        builder.WebHost.UseUrls(options.Url);
        // A server that stops finishes its calls, but not its downloads, which can take minutes. Clients continue them later.
        builder.Services.Configure<HostOptions>(static host => host.ShutdownTimeout = TimeSpan.FromSeconds(5));

        // A web page can point its own host name at this machine, but its requests still carry that name.
        if (options.IsForThisMachine)
            builder.Configuration["AllowedHosts"] ??= string.Join(
                ';',
                ["localhost", "127.0.0.1", "[::1]", .. options.Url.Split(';').Select(static url => new Uri(url).Host)]
            );

        // Addresses can hold tokens, so single requests are never logged.
        builder.Logging.AddFilter("Microsoft", LogLevel.Warning);
        // If the server can't start, its caller reports the error.
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        builder.Services.AddSingleton(options);
        builder.Services.AddSingleton(options.Settings);
        builder.Services.AddSingleton<PlayerStore>();
        builder.Services.AddSingleton<Tickets>();
        builder.Services.AddSingleton<MasterShelf>();
        builder.Services.AddSingleton<AssetLibrary>();
        builder.Services.AddSingleton<ApiDispatcher>();
        builder.Services.AddSingleton<Almanac>();
        builder.Services.AddTransient(services => services.GetRequiredService<Almanac>().World);
        builder.Services.AddSingleton<News>();
        builder.Services.AddSingleton<ChatHall>();
        builder.Services.AddSingleton<Neighbours>();
        builder.Services.AddSingleton<BattleHall>();
        AddAll<IContent>(builder.Services);
        AddAll<IArtwork>(builder.Services);
        AddAll<IApi>(builder.Services);
        AddAll<IContest>(builder.Services);
        AddAll<IEndpoints>(builder.Services);

        var app = builder.Build();
        try
        {
            // Answers contain the server's own addresses. Only a proxy on this machine is trusted to say that they begin with "https".
            app.UseForwardedHeaders(new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedProto });
            app.UseWebSockets();
            foreach (var endpoints in app.Services.GetServices<IEndpoints>())
                endpoints.Map(app);
            app.Services.GetRequiredService<ApiDispatcher>().Map(app);
            await app.StartAsync(token);
            return new GameServer(app);
        }
        catch
        {
            await app.DisposeAsync();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await _app.StopAsync();
        await _app.DisposeAsync();
    }

    /// <summary>Registers all implementations of an interface, so that a new domain needs no entry in a list.</summary>
    static void AddAll<T>(IServiceCollection services)
        where T : class
    {
        foreach (var type in TypeFinder.Implementing<T>())
        {
            if (services.All(service => service.ServiceType != type))
                services.AddSingleton(type);
            services.AddSingleton<T>(provider => (T)provider.GetRequiredService(type));
        }
    }

    /// <summary>Ignores signals: the hosting program decides when the server ends.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken token) => Task.CompletedTask;

        public Task StopAsync(CancellationToken token) => Task.CompletedTask;
    }
}
