namespace Tarvo.Data.Master;

/// <summary>What goods cost.</summary>
public sealed class ShopCurrencyMaster : ItemAmountMaster
{
    public string ShopItemCode { get; init; } = "";
}
