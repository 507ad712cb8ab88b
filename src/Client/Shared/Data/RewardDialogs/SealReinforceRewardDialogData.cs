using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A stamp that a seal brought at its highest level.</summary>
public sealed class SealReinforceRewardDialogData : DialogData
{
    public required StampDTO Stamp { get; set; }
}
