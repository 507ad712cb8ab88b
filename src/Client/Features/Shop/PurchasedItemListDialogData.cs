/*
 * Pairs the purchase answer with the bought goods, whose stock the presenter compares.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The result of a purchase.</summary>
public sealed class PurchasedItemListDialogData : DialogData
{
    public required PurchaseItemDTO PurchaseItemDTO { get; set; }
    public required ShopItemDTO TargetShopItemDTO { get; set; }
}
