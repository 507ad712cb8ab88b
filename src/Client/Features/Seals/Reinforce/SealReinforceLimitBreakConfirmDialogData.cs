using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Copies of a seal, spent to raise its limit.</summary>
public sealed class SealReinforceLimitBreakConfirmDialogData : DialogData
{
    public required SealDTO TargetSeal { get; set; }
    public int LimitBreakCount { get; set; }
    public int PlayerMasterSealCount { get; set; } = 100;
}
