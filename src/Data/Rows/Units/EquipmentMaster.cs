/*
 * Describes a piece of equipment and ties it to its unit, while the stats per level are in
 * EquipmentStatusMaster.
 */
namespace Tarvo.Data.Master;

/// <summary>A unit's exclusive equipment.</summary>
public sealed class EquipmentMaster : Record
{
    public string Code { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
}
