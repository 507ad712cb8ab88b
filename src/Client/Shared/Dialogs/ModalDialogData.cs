using Mirel.MVRP.Data;

namespace Tarvo.Model;

public sealed class ModalDialogData : DialogData
{
    /// <summary>Whether the dialog returns without waiting for the close button.</summary>
    public bool NoCallback { get; init; }
}
