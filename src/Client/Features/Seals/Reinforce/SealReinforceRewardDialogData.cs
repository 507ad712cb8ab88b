using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A stamp earned with a seal at its highest level.</summary>
public sealed class SealReinforceRewardDialogData : DialogData
{
    public required StampDTO Stamp { get; set; }
}
