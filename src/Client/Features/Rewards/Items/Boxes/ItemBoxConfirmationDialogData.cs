using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The content that was chosen.</summary>
public sealed class ItemBoxConfirmationDialogData : DialogData
{
    public required ItemBoxItemViewData Choice { get; set; }
}
