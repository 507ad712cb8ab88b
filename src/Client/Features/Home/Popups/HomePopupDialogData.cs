using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class HomePopupDialogData : DialogData
{
    public required HomePopupDTO HomePopupDTO { get; set; }
}
