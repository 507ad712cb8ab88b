namespace Tarvo.Data.Master;

/// <summary>An item that reaching a seal level costs.</summary>
public sealed class SealLevelRequiredItemMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string SealLevelStatusCode { get; init; } = "";
}
