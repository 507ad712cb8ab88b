namespace Tarvo.Data.Master;

/// <summary>An item that an attainment step costs.</summary>
public sealed class UnitAttainmentRequiredItemMaster : ItemAmountMaster
{
    public string UnitAttainmentStatusCode { get; init; } = "";
}
