namespace Tarvo.Data.Master;

/// <summary>An item that reaching a level costs.</summary>
public sealed class UnitLevelRequiredItemMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string UnitLevelStatusCode { get; init; } = "";
}
