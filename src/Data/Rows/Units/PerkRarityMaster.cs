namespace Tarvo.Data.Master;

/// <summary>The power that a perk of a rarity adds to its unit.</summary>
public sealed class PerkRarityMaster : Record
{
    public string Code { get; init; } = "";
    public int Rarity { get; init; }
    public int Power { get; init; }
}
