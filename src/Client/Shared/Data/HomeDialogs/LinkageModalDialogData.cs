using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;

namespace Tarvo.Data;

/// <summary>Carries the account to another device, or takes one over.</summary>
public sealed class LinkageModalDialogData : DialogData
{
    public bool IsInherit { get; set; }
    public string Url { get; set; } = "";
}
