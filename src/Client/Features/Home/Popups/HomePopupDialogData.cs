/*
 * Carries one home pop-up to the dialog that displays it.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class HomePopupDialogData : DialogData
{
    public required HomePopupDTO HomePopupDTO { get; set; }
}
