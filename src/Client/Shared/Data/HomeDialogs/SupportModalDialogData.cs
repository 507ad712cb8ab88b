/*
 * Carries an address and an inherit flag to the support dialog.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class SupportModalDialogData : DialogData
{
    public bool IsInherit { get; set; }
    public string Url { get; set; } = "";
}
