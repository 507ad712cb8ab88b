namespace Tarvo.Data.Master;

/// <summary>An item that goods grant.</summary>
public class ShopRewardItemMaster : ItemAmountMaster
{
    [JsonPropertyName("shop_item_code")]
    public string ShopItemCodeText { get; init; } = "";

    /// <summary>The goods that the item belongs to, whichever kind they are.</summary>
    [JsonIgnore]
    public virtual string ShopItemCode => ShopItemCodeText;
}
