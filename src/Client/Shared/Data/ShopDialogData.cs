using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class PaidGemDetailDialogData : DialogData
{
    public IReadOnlyList<PaidGemDetailDTO> Details { get; set; } = [];
}

/// <summary>The shop that takes money, or the purchase of a battle pass there.</summary>
public sealed class PaymentShopDialogData : DialogData
{
    public bool IsBattlePass { get; set; }
    public string BattlePassCode { get; set; } = "";
}

/// <summary>What a purchase brought.</summary>
public sealed class PurchasedItemListDialogData : DialogData
{
    public required PurchaseItemDTO PurchaseItemDTO { get; set; }
    public required ShopItemDTO TargetShopItemDTO { get; set; }
}

public sealed class SubscriptionNearExpiredConfirmationDialogData : DialogData
{
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; set; } = [];
}

public sealed class ItemDetailDialogData : DialogData
{
    public required ItemDTO TargetItem { get; set; }
}

/// <summary>Item boxes that could be opened for what is missing.</summary>
public sealed class ItemBoxNoticeDialogData : DialogData
{
    public IReadOnlyList<ItemBoxListItemData> ItemList { get; set; } = [];
}

public sealed class RecoveryCompleteDialogData : DialogData
{
    public int BeforeStamina { get; set; }
    public int CurrentStamina { get; set; }
}
