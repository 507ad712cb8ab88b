namespace Tarvo.Data.Master;

/// <summary>An item that an equipment level costs.</summary>
public sealed class EquipmentRequiredItemMaster : ItemAmountMaster
{
    public string EquipmentStatusCode { get; init; } = "";
}
