namespace Tarvo.Data.Master;

/// <summary>An item that a special-ability level costs.</summary>
public sealed class UnitSpecialAbilityRequiredItemMaster : ItemAmountMaster
{
    public string UnitSpecialAbilityCode { get; init; } = "";
}
