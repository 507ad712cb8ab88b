namespace Tarvo.Server.State;

/// <summary>How often the player has bought limited goods, by goods and the start of the period that limits them.</summary>
public sealed class ShopsSection
{
    public ByTime<int> Purchases { get; set; } = [];
}
