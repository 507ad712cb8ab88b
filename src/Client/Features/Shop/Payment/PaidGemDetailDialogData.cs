using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class PaidGemDetailDialogData : DialogData
{
    public IReadOnlyList<PaidGemDetailDTO> Details { get; set; } = [];
}
