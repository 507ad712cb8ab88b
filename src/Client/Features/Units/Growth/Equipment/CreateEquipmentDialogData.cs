using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>An equipment that is yet to be made.</summary>
public sealed class CreateEquipmentDialogData : DialogData
{
    public required EquipmentDTO Dto { get; init; }

    /// <summary>What making it takes, by item code.</summary>
    public required IReadOnlyDictionary<string, EquipmentRequiredItemMaster> RequiredItemDtoDic { get; init; }
}
