using System.Collections.Concurrent;
using System.Security.Cryptography;
using Mirel.Engine;
using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>All players of this server. Finds them by device or token, creates new ones, and guards the folder of their files.</summary>
public sealed class PlayerStore : IDisposable
{
    const int TokensKept = 1;

    /// <summary>A full server accepts nobody new, so that strangers can't fill its memory and disk.</summary>
    const int MostPlayers = 10_000;

    readonly ConcurrentDictionary<long, PlayerState> _players = [];
    readonly ConcurrentDictionary<string, long> _devices = [];
    readonly ConcurrentDictionary<string, long> _tokens = [];

    // Devices that logged in before they had a player: the id of the device by the digest of its token.
    readonly ConcurrentDictionary<string, string> _newcomers = [];
    readonly List<LostPlayer> _lost = [];
    readonly ILogger<PlayerStore> _log;
    readonly FileStream _lock;
    readonly string _folder;
    long _lastID;

    public PlayerStore(GameServerOptions options, Almanac almanac, ILogger<PlayerStore> log)
    {
        _log = log;
        _folder = Path.Combine(options.StateFolder, "players");
        PrivateFiles.CreateFolder(_folder);
        _lock = Lock(options.StateFolder);
        // Left by an earlier server.
        File.Delete(options.AddressFile);

        // Never give an id twice, even if only a damaged file or a copy is left of it.
        var numbers = Directory
            .EnumerateFiles(_folder)
            .Select(file => long.TryParse(Path.GetFileName(file).Split('.')[0], out var id) ? id : 0);
        foreach (var id in numbers.Where(id => id > 0).Distinct().Order())
            Load(_lastID = id, almanac.World);
    }

    /// <summary>Whether a server is running with these players.</summary>
    public static bool IsInUse(string stateFolder)
    {
        try
        {
            if (Directory.Exists(stateFolder))
                Lock(stateFolder).Dispose();
            return false;
        }
        catch (StateFolderInUseException)
        {
            return true;
        }
    }

    public IEnumerable<PlayerState> All => _players.Values;

    public PlayerState? Find(long id) => _players.GetValueOrDefault(id);

    public PlayerState? ByDevice(string uuid) =>
        _devices.TryGetValue(CryptoLib.Sha256(uuid), out var id) && Find(id) is { IsSaved: true } player ? player : null;

    /// <summary>The device's player who can't play until the file is repaired; null for other devices.</summary>
    internal LostPlayer? LostOf(string uuid) => _lost.Find(player => player.File.MayMention(CryptoLib.Sha256(uuid)));

    public PlayerState? ByToken(string token) =>
        token.Length > 0 && _tokens.TryGetValue(CryptoLib.Sha256(token), out var id) ? Find(id) : null;

    /// <summary>Creates a random secret. The client gets it, and the server stores at most its digest.</summary>
    public static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(24));

    /// <summary>Issues a token to a device without a player, which lets it create one.</summary>
    public string Welcome(string uuid)
    {
        var token = NewSecret();
        if (_newcomers.Count > 10_000)
            _newcomers.Clear();
        _newcomers[CryptoLib.Sha256(token)] = uuid;
        return token;
    }

    /// <summary>The id of the device that got the token from <see cref="Welcome"/>; null if none did.</summary>
    public string? NewcomerOf(string token) => _newcomers.GetValueOrDefault(CryptoLib.Sha256(token));

    /// <summary>
    /// Creates an empty player for a welcomed device, or finds the one that an earlier attempt at the same request has created. The call
    /// itself must set everything that is to be saved, because a refused call undoes everything.
    /// </summary>
    public PlayerState? Create(string token)
    {
        if (NewcomerOf(token) is not { } uuid)
            return ByToken(token);
        var device = CryptoLib.Sha256(uuid);
        lock (_newcomers)
        {
            if (_devices.TryGetValue(device, out var known))
                return Find(known);
            Refusal.Unless(_players.Count < MostPlayers, "このサーバーは満員です。");
            // Players may have been copied into the folder since the start.
            long id;
            do id = Interlocked.Increment(ref _lastID);
            while (FileOf(id).Exists);
            var player = new PlayerState(id, FileOf(id), []);
            _players[id] = player;
            _devices[device] = id;
            return player;
        }
    }

    /// <summary>Issues a login token. The player's oldest ones become invalid.</summary>
    public string Login(PlayerState player)
    {
        var token = NewSecret();
        var digest = CryptoLib.Sha256(token);
        var account = player.Get<AccountSection>();
        account.Tokens.Add(digest);
        var ended = account.Tokens.SkipLast(TokensKept).ToList();
        account.Tokens.RemoveRange(0, ended.Count);
        player.OnceSaved(() =>
        {
            _tokens[digest] = player.ID;
            ended.ForEach(old => _tokens.TryRemove(old, out _));
        });
        return token;
    }

    /// <summary>Adds a device to the player. A player that the device had before keeps its other devices.</summary>
    public void Tie(PlayerState player, string uuid)
    {
        var device = CryptoLib.Sha256(uuid);
        var account = player.Get<AccountSection>();
        if (!account.Devices.Contains(device))
            account.Devices.Add(device);
        player.OnceSaved(() =>
        {
            _devices[device] = player.ID;
            player.File.NoteDevices(account.Devices);
        });
    }

    /// <summary>Changes a player outside of a call, such as when a battle ends or a present arrives.</summary>
    public async Task Change(long id, Action<PlayerState> change)
    {
        var player = Find(id) ?? throw new KeyNotFoundException($"No player {id}.");
        await player.Gate.WaitAsync();
        try
        {
            change(player);
            player.Save();
        }
        catch
        {
            player.Undo();
            throw;
        }
        finally
        {
            player.Gate.Release();
        }
    }

    public void Dispose() => _lock.Dispose();

    PlayerFile FileOf(long id) => new(Path.Combine(_folder, $"{id}.json"));

    void Load(long id, GameWorld world)
    {
        var file = FileOf(id);
        if (!file.Exists)
            return;
        PlayerState player;
        try
        {
            player = new PlayerState(id, file, file.Read(_log));
        }
        catch (Exception exception) when (exception is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            _log.LogError("Player {Id} can't play until the file is mended. {Reason}", id, exception.Message);
            _lost.Add(new LostPlayer(file, IsDamaged: exception is InvalidDataException));
            return;
        }

        EarlierFiles.Read(player, world);
        Strays.SetAside(player, world, _log);
        player.Get<UnitsSection>().Units.ForEach(unit => UnitRules.Renew(world, unit));
        player.Keep();
        _players[id] = player;
        var account = player.Peek<AccountSection>();
        foreach (var device in account.Devices)
            _devices.TryAdd(device, id);
        file.NoteDevices(account.Devices);

        // A game that is still open shows a lost state, so it has to log in again.
        if (!file.IsRestored)
            foreach (var token in account.Tokens)
                _tokens.TryAdd(token, id);
    }

    static FileStream Lock(string folder)
    {
        var path = Path.Combine(folder, "server.lock");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException exception) when (HeldFile.IsReasonFor(exception))
        {
            throw new StateFolderInUseException(folder, exception);
        }
    }
}
