namespace Tarvo.Server.State;

/// <summary>For each recurring thing, by code: when the period began that the player last saw.</summary>
public sealed class RoundsSection
{
    public Dictionary<string, string> Began { get; set; } = [];

    /// <summary>The latest game day with a login. A clock that is set back leaves it as it is.</summary>
    public DateOnly LatestDay { get; set; }
}
