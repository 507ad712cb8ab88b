/*
 * Carries perk ability codes and a callback to a dialog; the callback is null unless the opener
 * sets it.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class PerkListDialogData : DialogData
{
    public IReadOnlyList<string> PerkAbilityCodes { get; set; } = [];
    public Action? OnClickPerkTransitionButtonCallback { get; set; }
}
