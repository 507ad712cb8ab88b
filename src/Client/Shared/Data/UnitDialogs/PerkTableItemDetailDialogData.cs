using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The perks that an item can grant.</summary>
public sealed class PerkTableItemDetailDialogData : DialogData
{
    public required ItemDTO PerkTableItem { get; set; }
}
