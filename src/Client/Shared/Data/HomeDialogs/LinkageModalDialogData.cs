using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Transfers the account to another device, or takes one over.</summary>
public sealed class LinkageModalDialogData : DialogData
{
    public bool IsInherit { get; set; }
    public string Url { get; set; } = "";
}
