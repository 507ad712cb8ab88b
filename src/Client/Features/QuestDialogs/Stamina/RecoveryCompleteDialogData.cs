/*
 * Carries the stamina before and after a recovery to its dialog.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class RecoveryCompleteDialogData : DialogData
{
    public int BeforeStamina { get; set; }
    public int CurrentStamina { get; set; }
}
