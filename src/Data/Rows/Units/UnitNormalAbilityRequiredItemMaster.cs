namespace Tarvo.Data.Master;

/// <summary>An item that an ability level costs.</summary>
public sealed class UnitNormalAbilityRequiredItemMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string UnitNormalAbilityCode { get; init; } = "";
}
