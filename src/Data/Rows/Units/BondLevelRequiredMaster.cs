namespace Tarvo.Data.Master;

/// <summary>An item that a bond level costs.</summary>
public sealed class BondLevelRequiredMaster : ItemAmountMaster
{
    public string BondLevelCode { get; init; } = "";
}
