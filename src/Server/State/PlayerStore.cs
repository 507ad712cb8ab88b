using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;
using Tarvo.Data;

namespace Tarvo.Server.State;

/// <summary>All players of this server: finds them by device or login token, makes new ones, and guards the folder with their files.</summary>
public sealed class PlayerStore : IDisposable
{
    const int TokensKept = 4;

    readonly ConcurrentDictionary<long, PlayerState> _players = [];
    readonly ConcurrentDictionary<string, long> _devices = [];
    readonly ConcurrentDictionary<string, long> _tokens = [];

    // Devices that logged in before they had a player: digest of the token to digest of the device.
    readonly ConcurrentDictionary<string, string> _newcomers = [];
    readonly ILogger<PlayerStore> _log;
    readonly FileStream _lock;
    readonly string _folder;
    long _lastID;

    public PlayerStore(GameServerOptions options, ILogger<PlayerStore> log)
    {
        _log = log;
        _folder = Path.Combine(options.StateFolder, "players");
        Directory.CreateDirectory(_folder);
        _lock = Lock(options.StateFolder);
        foreach (var file in Directory.EnumerateFiles(_folder))
            if (long.TryParse(Path.GetFileName(file).Split('.')[0], out var id))
            {
                _lastID = Math.Max(_lastID, id);
                if (file.EndsWith(".json", StringComparison.Ordinal))
                    Load(id, file);
            }
    }

    public IEnumerable<PlayerState> All => _players.Values;

    public PlayerState? Find(long id) => _players.GetValueOrDefault(id);

    public PlayerState? ByDevice(string uuid) =>
        _devices.TryGetValue(PayloadCipher.Sha256(uuid), out var id) && Find(id) is { IsSaved: true } player ? player : null;

    public PlayerState? ByToken(string token) =>
        token.Length > 0 && _tokens.TryGetValue(PayloadCipher.Sha256(token), out var id) ? Find(id) : null;

    /// <summary>A new random secret. It is told to the client and kept nowhere.</summary>
    public static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(24));

    /// <summary>A token for a device that has no player yet; with it the device may make one.</summary>
    public string Welcome(string uuid)
    {
        var token = NewSecret();
        if (_newcomers.Count > 10_000)
            _newcomers.Clear();
        _newcomers[PayloadCipher.Sha256(token)] = PayloadCipher.Sha256(uuid);
        return token;
    }

    /// <summary>Makes the player of a welcomed device, or finds it if the same request came before.</summary>
    public PlayerState? Create(string token, DateTimeOffset now)
    {
        if (!_newcomers.TryGetValue(PayloadCipher.Sha256(token), out var device))
            return ByToken(token);
        lock (_newcomers)
        {
            if (_devices.TryGetValue(device, out var known))
                return Find(known);
            var id = Interlocked.Increment(ref _lastID);
            var player = new PlayerState(id, PathOf(id), []);
            var account = player.Get<AccountSection>();
            account.CreatedAt = now;
            account.Devices.Add(device);
            _players[id] = player;
            _devices[device] = id;
            return player;
        }
    }

    /// <summary>Issues a login token; the oldest ones of the player end.</summary>
    public string Login(PlayerState player)
    {
        var token = NewSecret();
        var account = player.Get<AccountSection>();
        account.Tokens.Add(PayloadCipher.Sha256(token));
        _tokens[account.Tokens[^1]] = player.ID;
        while (account.Tokens.Count > TokensKept)
        {
            _tokens.TryRemove(account.Tokens[0], out _);
            account.Tokens.RemoveAt(0);
        }

        return token;
    }

    /// <summary>Ties one more device to the player; a player that the device had before is left to its other devices.</summary>
    public void Tie(PlayerState player, string uuid)
    {
        var device = PayloadCipher.Sha256(uuid);
        var account = player.Get<AccountSection>();
        if (!account.Devices.Contains(device))
            account.Devices.Add(device);
        _devices[device] = player.ID;
    }

    /// <summary>Works on a player outside of a call: the battle of a player ends, a present arrives.</summary>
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

    string PathOf(long id) => Path.Combine(_folder, $"{id}.json");

    void Load(long id, string path)
    {
        try
        {
            var player = new PlayerState(id, path, PlayerFile.Read(path));
            var account = player.Peek<AccountSection>();
            _players[id] = player;
            foreach (var device in account.Devices)
                _devices[device] = id;
            foreach (var token in account.Tokens)
                _tokens[token] = id;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or FormatException)
        {
            _log.LogError(
                "The file of player {Id} can't be read ({Reason}). It is kept as {File}.",
                id,
                exception.Message,
                PlayerFile.MoveAside(path)
            );
        }
    }

    static FileStream Lock(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "server.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException exception)
        {
            throw new IOException($"Another game server uses the folder {folder}.", exception);
        }
    }
}
