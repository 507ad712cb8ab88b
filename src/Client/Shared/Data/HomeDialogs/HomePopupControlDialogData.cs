/*
 * Carries one flag, false unless set, to the home popup control.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;

namespace Tarvo.Data;

public sealed class HomePopupControlDialogData : DialogData
{
    public bool IsAfterShowHomePopup { get; set; }
}
