namespace Tarvo.Server.State;

/// <summary>How often the player has done things that are limited by day, week or round.</summary>
public sealed class TalliesSection
{
    public ByTime<int> Counts { get; set; } = [];
}
