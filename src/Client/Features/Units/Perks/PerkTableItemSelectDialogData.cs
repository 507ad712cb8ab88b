using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The perk level for which a catalyst is chosen.</summary>
public sealed class PerkTableItemSelectDialogData : DialogData
{
    public required long UnitId { get; init; }
    public required int Level { get; init; }
}
