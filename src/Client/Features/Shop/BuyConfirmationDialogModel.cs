using Mirel.MVRP.Model;
using Tarvo.Presenter.Shop;

namespace Tarvo.Model.Shop;

/// <summary>The goods that the player has selected, and their quantity.</summary>
public sealed class BuyConfirmationDialogModel : DialogModel
{
    const int MinCount = 1;
    const int DefaultMaxStock = 99;

    /// <summary>The tailor's shop: players need its goods only once.</summary>
    static readonly string[] _shopCodesDisallowBulkPurchase = ["shop_0006"];

    [Inject]
    readonly Purse _purse;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<BuyConfirmationDialogPresenter>();

    public ShopItemDTO? ShopItemDTO { get; private set; }
    public int BuyCount { get; private set; }
    public int MaxBuyCount { get; private set; }

    /// <summary>Null for free goods.</summary>
    public ItemMaster? Currency => ShopItemDTO is { IsFree: false } item ? item.CurrencyItemMaster : null;

    /// <summary>The price of one.</summary>
    public int Price => ShopItemDTO is { IsFree: false } item ? item.ShopCurrencyMasters[0].ItemAmount : 0;

    public int CurrencyItemQuantity => Currency is { } currency ? _purse.GetInventoryItemAmount(currency) : 0;

    /// <summary>Negative if the player can't pay.</summary>
    public long QuantityAfter => CurrencyItemQuantity - (long)Price * BuyCount;

    public bool CanBuy => QuantityAfter >= 0;
    public bool IsGem => Currency?.Kind is ItemMaster.ITEM_KIND.PaidGem or ItemMaster.ITEM_KIND.FreeGem;

    public void Initialize(ShopItemDTO item)
    {
        ShopItemDTO = item;
        MaxBuyCount = item.HasLimit ? Math.Min(DefaultMaxStock, item.Stock) : DefaultMaxStock;
        // Allow at least one, so that a player who can't pay for it can still look at it.
        if (Price > 0)
            MaxBuyCount = Math.Min(MaxBuyCount, Math.Max(MinCount, CurrencyItemQuantity / Price));
        BuyCount = MinCount;
    }

    public void SetBuyCount(int count) => BuyCount = Math.Clamp(count, MinCount, Math.Max(MinCount, MaxBuyCount));

    public bool IsBulkPurchasable() => !_shopCodesDisallowBulkPurchase.Contains(ShopItemDTO?.ShopCode);
}
