namespace Tarvo.Server.State;

/// <summary>The round to play next, by tournament and week: a tournament that comes back begins anew.</summary>
public sealed class TournamentsSection
{
    public Dictionary<string, int> Levels { get; set; } = [];
}
