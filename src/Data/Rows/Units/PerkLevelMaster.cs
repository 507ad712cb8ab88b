namespace Tarvo.Data.Master;

/// <summary>The points that a perk level requires.</summary>
public sealed class PerkLevelMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public int Level { get; init; }
    public int RequiredPoint { get; init; }
}
