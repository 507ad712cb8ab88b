using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The perks that an item can bring.</summary>
public sealed class PerkTableItemDetailDialogData : DialogData
{
    public required ItemDTO PerkTableItem { get; set; }
}
