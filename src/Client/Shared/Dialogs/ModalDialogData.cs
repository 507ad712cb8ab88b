using Mirel.MVRP.Data;

namespace Tarvo.Model;

public sealed class ModalDialogData : DialogData
{
    /// <summary>The answer doesn't wait for the close button.</summary>
    public bool NoCallback { get; init; }
}
