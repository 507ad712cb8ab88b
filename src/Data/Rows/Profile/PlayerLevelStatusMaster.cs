namespace Tarvo.Data.Master;

/// <summary>The requirements and limits of a player level.</summary>
public sealed class PlayerLevelStatusMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public int Level { get; init; }
    public int Exp { get; init; }
    public int MaxUnitLevel { get; init; }
    public int MaxPartyCost { get; init; }
}
