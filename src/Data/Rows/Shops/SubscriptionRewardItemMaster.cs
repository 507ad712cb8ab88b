namespace Tarvo.Data.Master;

/// <summary>An item that a subscription grants.</summary>
public sealed class SubscriptionRewardItemMaster : ItemAmountMaster
{
    public string SubscriptionCode { get; init; } = "";
}
