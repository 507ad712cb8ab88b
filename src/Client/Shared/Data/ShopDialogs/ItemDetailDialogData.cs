/*
 * Carries one item to a dialog; an object initializer must set it.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class ItemDetailDialogData : DialogData
{
    public required ItemDTO TargetItem { get; set; }
}
