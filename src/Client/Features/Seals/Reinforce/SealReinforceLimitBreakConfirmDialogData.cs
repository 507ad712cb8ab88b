using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A limit break, paid with copies of the seal.</summary>
public sealed class SealReinforceLimitBreakConfirmDialogData : DialogData
{
    public required SealDTO TargetSeal { get; set; }
    public int LimitBreakCount { get; set; }
    public int PlayerMasterSealCount { get; set; } = 100;
}
