namespace Tarvo.Data.Master;

/// <summary>An item that a random shop item grants.</summary>
public sealed class ShopRandomRewardItemMaster : ShopRewardItemMaster
{
    public string ShopRandomItemCode { get; init; } = "";

    [JsonIgnore]
    public override string ShopItemCode => ShopRandomItemCode;
}
