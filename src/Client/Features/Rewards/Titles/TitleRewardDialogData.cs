/*
 * Carries the earned title to the dialog that presents it.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class TitleRewardDialogData : DialogData
{
    public required TitleDTO Title { get; set; }
}
