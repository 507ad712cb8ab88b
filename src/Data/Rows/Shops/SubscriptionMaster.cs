/*
 * Holds a subscription's kind and counts; SubscriptionRewardItemMaster rows refer to it through
 * SubscriptionCode.
 */
namespace Tarvo.Data.Master;

public sealed class SubscriptionMaster : Record
{
    public string Code { get; init; } = "";
    public int Kind { get; init; }
    public int AddCount { get; init; }
    public int MaxCount { get; init; }
}
