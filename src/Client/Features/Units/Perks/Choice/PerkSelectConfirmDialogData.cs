/*
 * Carries the perk to be confirmed into the confirmation dialog.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class PerkSelectConfirmDialogData : DialogData
{
    public required PassiveAbilityMaster PassiveAbilityMaster { get; set; }
}
