namespace Tarvo.Server;

/// <summary>A server's settings. The defaults suit a player's own machine.</summary>
public sealed class GameServerOptions
{
    /// <summary>Where to listen. Port 0 picks a free port. Other machines are let in only by an address other than loopback.</summary>
    public string Url { get; set; } = "http://127.0.0.1:0";

    /// <summary>Whether only programs on this machine can reach the server, such as a game that brings its own.</summary>
    internal bool IsForThisMachine =>
        Url.Split(';').All(static url => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.IsLoopback);

    /// <summary>
    /// Whether the request comes from a player who is alone on this machine. A proxy may pass on requests of players from elsewhere, but
    /// those name another host.
    /// </summary>
    internal bool IsOnOnePC(HttpRequest request) =>
        IsForThisMachine && Uri.TryCreate($"http://{request.Host}", UriKind.Absolute, out var address) && address.IsLoopback;

    /// <summary>The players' files.</summary>
    public string StateFolder { get; set; } = Path.Combine(UserFolders.Data, "tarvo", "server");

    /// <summary>Where a server that was started alone leaves its address for this machine's game.</summary>
    public string AddressFile => Path.Combine(StateFolder, "server.address");

    /// <summary>Bundles and tables. They are generated once, and again if missing.</summary>
    public string ContentFolder { get; set; } = Path.Combine(UserFolders.Cache, "tarvo", "content");

    /// <summary>Settings that client and server share. If null, they are read from appsettings.json and the environment.</summary>
    public SharedSettings? Settings { get; set; }

    public TimeProvider Clock { get; set; } = new SteadyClock(TimeProvider.System);

    /// <summary>Older clients are asked to update, since they might not understand this server's answers.</summary>
    public Version OldestClient { get; set; } = typeof(GameServerOptions).Assembly.GetName().Version!;

    /// <summary>When players are asked to come back later; null for never.</summary>
    public Maintenance? Maintenance { get; set; }

    /// <summary>Whether answers are encrypted like the master files, for tests. It keeps nothing secret: every game has the key.</summary>
    public bool EnciphersAnswers { get; set; }

    /// <summary>The source of all the game's random numbers. Tests pass one with a seed.</summary>
    public Random Random { get; set; } = Random.Shared;

    /// <summary>How many times faster than real time battles run, for tests.</summary>
    public double BattleSpeed { get; set; } = 1;

    /// <summary>Whether new players count as having finished the tutorial; for tests and tools that need what comes after it.</summary>
    public bool SkipsTutorial { get; set; }

    /// <summary>Gets messages for the person who waits for the first start.</summary>
    public Action<string> Progress { get; set; } = Console.WriteLine;

    /// <summary>Gets how much of the world is painted, 0 to 1, for a progress bar. Called from several threads.</summary>
    public Action<float> Painted { get; set; } = static _ => { };

    /// <param name="version">Three numbers, as the game sends it. Callers without a version aren't games.</param>
    internal bool IsTooOld(string version) => Version.TryParse(version + ".0", out var told) && told < OldestClient;
}
