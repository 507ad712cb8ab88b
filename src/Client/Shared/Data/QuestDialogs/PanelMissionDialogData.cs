/*
 * Carries the code of one panel mission group, empty until set.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class PanelMissionDialogData : DialogData
{
    public string PanelMissionGroupCode { get; set; } = "";
}
