namespace Tarvo.Data.DTO;

/// <summary>An item that a purchase grants.</summary>
public sealed class ShopRewardItemDTO : Record
{
    public string ItemCode { get; set; } = "code_item_group_0001";
    public int Quantity { get; set; } = 5;
}
