namespace Tarvo.Data.Master;

/// <summary>What a player level takes and allows.</summary>
public sealed class PlayerLevelStatusMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public int Level { get; init; }
    public int Exp { get; init; }
    public int MaxUnitLevel { get; init; }
    public int MaxPartyCost { get; init; }
}
