/*
 * Carries the perk level whose redraw the dialog asks about.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class PerkReDrawDialogData : DialogData
{
    public required PerkLevelDTO PerkGrantLevelData { get; set; }
}
