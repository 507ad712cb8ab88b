namespace Tarvo.Data.Master;

/// <summary>The bond between the player and one unit.</summary>
public sealed class BondMaster : Record
{
    public string Code { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public string BondStatusGroupCode { get; init; } = "";
    public string BondLevelGroupCode { get; init; } = "";
}
