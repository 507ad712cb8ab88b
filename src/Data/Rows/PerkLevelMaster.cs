namespace Tarvo.Data.Master;

/// <summary>The points that a perk level needs.</summary>
public sealed class PerkLevelMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public int Level { get; init; }
    public int RequiredPoint { get; init; }
}

/// <summary>The power that a perk of a rarity adds to its unit.</summary>
public sealed class PerkRarityMaster : Record
{
    public string Code { get; init; } = "";
    public int Rarity { get; init; }
    public int Power { get; init; }
}
