/*
 * Tells the choice dialog which unit and perk level it serves.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class PerkSelectDialogData : DialogData
{
    public required PerkGrantUnitDTO PerkGrantUnitData { get; set; }
    public int TargetLevel { get; set; }
}
