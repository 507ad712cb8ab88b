using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>What a purchase brought.</summary>
public sealed class PurchasedItemListDialogData : DialogData
{
    public required PurchaseItemDTO PurchaseItemDTO { get; set; }
    public required ShopItemDTO TargetShopItemDTO { get; set; }
}
