namespace Tarvo.Server.State;

/// <summary>How often the player has done what is limited to some times a day, a week or a round.</summary>
public sealed class TalliesSection
{
    public ByTime<int> Counts { get; set; } = [];
}
