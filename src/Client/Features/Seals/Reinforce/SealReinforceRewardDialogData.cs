using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A stamp that a seal brought at its highest level.</summary>
public sealed class SealReinforceRewardDialogData : DialogData
{
    public required StampDTO Stamp { get; set; }
}
