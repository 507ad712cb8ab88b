using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Another star for a unit.</summary>
public sealed class AttainmentUpDialogData : DialogData
{
    public required UnitDTO TargetUnit { get; set; }
    public required ItemDTO TargetItem { get; set; }
}
