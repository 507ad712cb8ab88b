namespace Tarvo.Data.Master;

/// <summary>An item that random goods grant.</summary>
public sealed class ShopRandomRewardItemMaster : ShopRewardItemMaster
{
    public string ShopRandomItemCode { get; init; } = "";

    [JsonIgnore]
    public override string ShopItemCode => ShopRandomItemCode;
}
