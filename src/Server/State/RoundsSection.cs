namespace Tarvo.Server.State;

/// <summary>When that began which comes again and again, as the player last saw it.</summary>
public sealed class RoundsSection
{
    public Dictionary<string, string> Began { get; set; } = [];

    /// <summary>The latest game day with a login. A clock that is set back leaves it as it is.</summary>
    public DateOnly LatestDay { get; set; }
}
