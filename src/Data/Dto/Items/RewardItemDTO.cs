namespace Tarvo.Data.DTO;

/// <summary>An item of a quest's reward.</summary>
public sealed class RewardItemDTO : Record
{
    public string ItemCode { get; set; } = "";
    public int Quantity { get; set; }
}
