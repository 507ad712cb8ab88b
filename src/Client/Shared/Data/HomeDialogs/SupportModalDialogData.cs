using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;

namespace Tarvo.Data;

public sealed class SupportModalDialogData : DialogData
{
    public bool IsInherit { get; set; }
    public string Url { get; set; } = "";
}
