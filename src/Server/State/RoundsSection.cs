namespace Tarvo.Server.State;

/// <summary>For each recurring thing, by code: when the period began that the player last saw.</summary>
public sealed class RoundsSection
{
    public Dictionary<string, string> Began { get; set; } = [];

    /// <summary>The latest game day with a login. A clock that is set back by a few days leaves it as it is.</summary>
    public DateOnly LatestDay { get; set; }

    /// <summary>
    /// The day as of which everything counts that was noted after <see cref="LatestDay"/>: the machine had a wrong date then. Until there is
    /// such a thing, this is the day before the player's last long absence.
    /// </summary>
    public DateOnly WrongDaysCountAs { get; set; }

    /// <summary>What to go on from once the machine has its date again, after one far in the past.</summary>
    public Bookmark? Bookmark { get; set; }

    /// <summary>The day that counts for one that was noted.</summary>
    public DateOnly Noted(DateOnly day) => LatestDay != default && day > LatestDay ? WrongDaysCountAs : day;
}
