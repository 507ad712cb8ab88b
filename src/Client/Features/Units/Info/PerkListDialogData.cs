/*
 * Carries the perk codes and an optional callback to the perk list dialog.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class PerkListDialogData : DialogData
{
    public IReadOnlyList<string> PerkAbilityCodes { get; set; } = [];
    public Action? OnClickPerkTransitionButtonCallback { get; set; }
}
