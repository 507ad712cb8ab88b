namespace Tarvo.Data.Master;

/// <summary>The cost of a shop item.</summary>
public sealed class ShopCurrencyMaster : ItemAmountMaster
{
    public string ShopItemCode { get; init; } = "";
}
