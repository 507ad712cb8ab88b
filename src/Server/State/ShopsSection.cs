namespace Tarvo.Server.State;

/// <summary>What the player has bought of goods that are limited, by goods and the start of the time for which it counts.</summary>
public sealed class ShopsSection
{
    public ByTime<int> Purchases { get; set; } = [];
}
