namespace Tarvo.Server.State;

/// <summary>Rounds that the player has won, by tournament and period.</summary>
public sealed class TournamentsSection
{
    public ByTime<int> Wins { get; set; } = [];
}
