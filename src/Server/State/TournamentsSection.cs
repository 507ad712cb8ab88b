namespace Tarvo.Server.State;

/// <summary>How many rounds the player has won in each time of a tournament.</summary>
public sealed class TournamentsSection
{
    public ByTime<int> Wins { get; set; } = [];
}
