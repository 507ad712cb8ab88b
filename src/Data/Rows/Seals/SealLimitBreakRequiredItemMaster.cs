namespace Tarvo.Data.Master;

/// <summary>An item that a limit break costs.</summary>
public sealed class SealLimitBreakRequiredItemMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string SealLimitBreakStatusCode { get; init; } = "";
}
