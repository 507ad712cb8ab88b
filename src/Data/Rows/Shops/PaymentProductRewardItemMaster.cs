namespace Tarvo.Data.Master;

/// <summary>An item that a product grants.</summary>
public sealed class PaymentProductRewardItemMaster : ItemAmountMaster
{
    public string PaymentProductCode { get; init; } = "";
}
