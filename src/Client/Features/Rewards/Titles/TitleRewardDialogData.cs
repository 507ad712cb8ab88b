using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class TitleRewardDialogData : DialogData
{
    public required TitleDTO Title { get; set; }
}
