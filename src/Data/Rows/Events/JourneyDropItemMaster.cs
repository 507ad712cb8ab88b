namespace Tarvo.Data.Master;

/// <summary>What a journey may bring home.</summary>
public sealed class JourneyDropItemMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public int DropRate { get; init; }
}
