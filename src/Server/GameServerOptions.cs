namespace Tarvo.Server;

/// <summary>How a server runs; the defaults are those of a player's own machine.</summary>
public sealed class GameServerOptions
{
    /// <summary>Where to listen. Port 0 takes a free one; anything but loopback has to be asked for here.</summary>
    public string Url { get; set; } = "http://127.0.0.1:0";

    /// <summary>Whether only programs of this machine reach it, as those of a game that brings its own server.</summary>
    internal bool IsForThisMachine =>
        Url.Split(';').All(static url => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.IsLoopback);

    /// <summary>
    /// Whether whoever asks plays alone on this machine. A proxy may stand before a server and bring it players from elsewhere: their
    /// requests name another host.
    /// </summary>
    internal bool IsOnOnePC(HttpRequest request) =>
        IsForThisMachine && Uri.TryCreate($"http://{request.Host}", UriKind.Absolute, out var address) && address.IsLoopback;

    /// <summary>The players' files.</summary>
    public string StateFolder { get; set; } = Path.Combine(UserFolders.Data, "tarvo", "server");

    /// <summary>Where a server that was started alone tells this machine's own game its address.</summary>
    public string AddressFile => Path.Combine(StateFolder, "server.address");

    /// <summary>Bundles and tables, made once and made again when missing.</summary>
    public string ContentFolder { get; set; } = Path.Combine(UserFolders.Cache, "tarvo", "content");

    /// <summary>Settings that client and server share; read from appsettings.json and the environment when not given.</summary>
    public SharedSettings? Settings { get; set; }

    public TimeProvider Clock { get; set; } = new SteadyClock(TimeProvider.System);

    /// <summary>Programs before this version are asked to update; they might not understand what this server says.</summary>
    public Version OldestClient { get; set; } = typeof(GameServerOptions).Assembly.GetName().Version!;

    /// <summary>When players are asked to come back later; null means never.</summary>
    public Maintenance? Maintenance { get; set; }

    /// <summary>Answers travel enciphered as the master files do, for servers that are reached through others' networks.</summary>
    public bool EnciphersAnswers { get; set; }

    /// <summary>Draws every lot of the game; tests give one with a seed.</summary>
    public Random Random { get; set; } = Random.Shared;

    /// <summary>How much faster than life battles run; tests have no time to watch.</summary>
    public double BattleSpeed { get; set; } = 1;

    /// <summary>New players count as having finished the tutorial; for tests and tools that are about what comes after it.</summary>
    public bool SkipsTutorial { get; set; }

    /// <summary>Lines for a person who waits for the first start.</summary>
    public Action<string> Progress { get; set; } = Console.WriteLine;

    /// <summary>How much of the world is painted, 0 to 1, told from several threads; for a gauge.</summary>
    public Action<float> Painted { get; set; } = static _ => { };

    /// <param name="version">With three numbers, as the game sends it. Callers without one aren't games.</param>
    internal bool IsTooOld(string version) => Version.TryParse(version + ".0", out var told) && told < OldestClient;
}
