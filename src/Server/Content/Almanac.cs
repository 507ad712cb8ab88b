namespace Tarvo.Server.Content;

/// <summary>
/// The world of each game week, made when it is first needed. A service that outlives a call gets the world here each time, and keeps no
/// <see cref="GameWorld"/>. A call has the world of its moment in <c>call.World</c>.
/// </summary>
public sealed class Almanac(IEnumerable<IContent> contents, GameServerOptions options)
{
    /// <summary>Enough for this week, and for those in which returning players were last here.</summary>
    const int WeeksKept = 4;

    /// <summary>Most recently used last.</summary>
    readonly OrderedDictionary<DateOnly, Lazy<GameWorld>> _worlds = [];

    /// <summary>Increases from world to world. Clients compare it with the version that they have.</summary>
    public static long VersionAt(DateTimeOffset time) => time.GameWeek().DayNumber;

    /// <summary>The world as it is now.</summary>
    public GameWorld World => At(options.Clock.Now());

    public GameWorld At(DateTimeOffset time)
    {
        var week = time.GameWeek();
        Lazy<GameWorld>? world;
        lock (_worlds)
        {
            if (!_worlds.Remove(week, out world))
                world = new(() => new GameWorld(contents, time));
            _worlds.Add(week, world);
            if (_worlds.Count > WeeksKept)
                _worlds.RemoveAt(0);
        }

        return world.Value;
    }
}
