using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class ItemDetailDialogData : DialogData
{
    public required ItemDTO TargetItem { get; set; }
}
