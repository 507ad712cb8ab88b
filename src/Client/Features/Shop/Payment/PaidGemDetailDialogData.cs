/*
 * Carries the rows for the paid gem dialog; an empty list selects its "none" message.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class PaidGemDetailDialogData : DialogData
{
    public IReadOnlyList<PaidGemDetailDTO> Details { get; set; } = [];
}
