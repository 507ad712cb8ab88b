using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>An equipment that is yet to be made.</summary>
public sealed class CreateEquipmentDialogData : DialogData
{
    public required EquipmentDTO Dto { get; init; }

    /// <summary>What making it takes, by item code.</summary>
    public required IReadOnlyDictionary<string, EquipmentRequiredItemMaster> RequiredItemDtoDic { get; init; }
}
