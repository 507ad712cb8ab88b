using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Tarvo.Server.Battle;

/// <summary>The battles under way, at most one for each player. They live in memory: a restart ends them all.</summary>
sealed class BattleHall(GameServerOptions options)
{
    readonly ConcurrentDictionary<long, BattleRoom> _rooms = [];

    // Numbers of an earlier run must not come back, because clients may still ask about them.
    int _lastID = RandomNumberGenerator.GetInt32(1, 1 << 30);

    /// <summary>A room that nobody finds before it is opened.</summary>
    public BattleRoom Prepare(Fight fight) =>
        new(Interlocked.Increment(ref _lastID), RandomNumberGenerator.GetInt32(1, int.MaxValue), fight, options.BattleSpeed);

    /// <summary>Lets the player in; a room that was left behind is closed.</summary>
    public void Open(long playerID, BattleRoom room) => _rooms.AddOrUpdate(playerID, room, (_, old) =>
        {
            old.Close();
            return room;
        });

    /// <summary>Battles that are decided, by player; also those whose result has been told.</summary>
    public IEnumerable<(long PlayerID, BattleRoom Room)> Decided =>
        _rooms.Where(entry => entry.Value.IsDecided).Select(entry => (entry.Key, entry.Value));

    public BattleRoom? Of(long playerID) => _rooms.GetValueOrDefault(playerID);

    public BattleRoom? Find(int id) => _rooms.Values.FirstOrDefault(room => room.ID == id);
}
