namespace Tarvo.Data.Master;

/// <summary>What an offer grants.</summary>
public sealed class GachaCeilingItemRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaCeilingItemCode { get; init; } = "";
}
