namespace Tarvo.Data.Master;

/// <summary>An item that a shop item grants.</summary>
public class ShopRewardItemMaster : ItemAmountMaster
{
    [JsonPropertyName("shop_item_code")]
    public string ShopItemCodeText { get; init; } = "";

    /// <summary>The shop item that this belongs to, of either kind.</summary>
    [JsonIgnore]
    public virtual string ShopItemCode => ShopItemCodeText;
}
