using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A piece of equipment that is yet to be made.</summary>
public sealed class CreateEquipmentDialogData : DialogData
{
    public required EquipmentDTO Dto { get; init; }

    /// <summary>The materials for making it, by item code.</summary>
    public required IReadOnlyDictionary<string, EquipmentRequiredItemMaster> RequiredItemDtoDic { get; init; }
}
