/*
 * Carries a current and a next emblem code, with points, to a dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;

namespace Tarvo.Data;

public sealed class EmblemDialogData : DialogData
{
    public string CurrentCode { get; set; } = "";
    public string NextCode { get; set; } = "";
    public int CurrentPoint { get; set; }
}
