/*
 * Tells the control dialog which of two pop-up queues to show.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class HomePopupControlDialogData : DialogData
{
    public bool IsAfterShowHomePopup { get; set; }
}
