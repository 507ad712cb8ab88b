/*
 * Carries emblem asset codes and points; an empty CurrentCode means no emblem yet.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class EmblemDialogData : DialogData
{
    public string CurrentCode { get; set; } = "";
    public string NextCode { get; set; } = "";
    public int CurrentPoint { get; set; }
}
