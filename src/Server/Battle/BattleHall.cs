using System.Collections.Concurrent;
using System.Security.Cryptography;
using Tarvo.Server.State;

namespace Tarvo.Server.Battle;

/// <summary>The battles under way, at most one per player. They live in memory: a restart ends all that are undecided.</summary>
sealed class BattleHall(GameServerOptions options, PlayerStore players, ILogger<BattleHall> log)
{
    readonly ConcurrentDictionary<long, BattleRoom> _rooms = [];

    // Ids of an earlier run mustn't come back, because clients may still ask about them.
    int _lastID = RandomNumberGenerator.GetInt32(1, 1 << 30);

    /// <summary>Creates a room that can't be found until it is opened.</summary>
    public BattleRoom Prepare(long playerID, Fight fight)
    {
        var id = Interlocked.Increment(ref _lastID);
        return new(id, RandomNumberGenerator.GetInt32(1, int.MaxValue), fight, options.BattleSpeed, end => Keep(playerID, id, end));
    }

    /// <summary>Lets the player in, and closes the player's previous room.</summary>
    public void Open(long playerID, BattleRoom room) => _rooms.AddOrUpdate(playerID, room, (_, old) =>
        {
            old.Close();
            return room;
        });

    public BattleRoom? Of(long playerID) => _rooms.GetValueOrDefault(playerID);

    public BattleRoom? Find(int id) => _rooms.Values.FirstOrDefault(room => room.ID == id);

    /// <summary>Saves how a battle ends: the game or the server may be closed, or crash, before the client asks.</summary>
    async Task Keep(long playerID, int battleID, BattleOutcome outcome)
    {
        try
        {
            await players.Change(playerID, player =>
            {
                var battles = player.Get<BattlesSection>();
                if (battles.BattleID == battleID)
                    battles.Outcome = outcome;
            });
        }
        catch (Exception exception)
        {
            log.LogError(exception, "The end of a battle of player {Id} can't be saved.", playerID);
        }
    }
}
