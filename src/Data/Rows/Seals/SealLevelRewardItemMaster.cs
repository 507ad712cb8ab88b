namespace Tarvo.Data.Master;

/// <summary>An item that reaching a seal level grants.</summary>
public sealed class SealLevelRewardItemMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string SealLevelStatusCode { get; init; } = "";
}
