namespace Tarvo.Data.Master;

/// <summary>An item that a journey may bring.</summary>
public sealed class JourneyDropItemMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public int DropRate { get; init; }
}
