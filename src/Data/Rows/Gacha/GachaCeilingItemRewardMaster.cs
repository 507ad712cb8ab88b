namespace Tarvo.Data.Master;

/// <summary>An item that an exchange offer grants.</summary>
public sealed class GachaCeilingItemRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaCeilingItemCode { get; init; } = "";
}
