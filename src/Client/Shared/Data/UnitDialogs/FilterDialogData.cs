using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The filter or the sort order of a list.</summary>
public sealed class FilterDialogData : DialogData
{
    public bool IsThreeDeadlockSortTargetCategory { get; set; }
    public bool IsPictorialBook { get; set; }
    public Action? ShowThreeDeadlockToast { get; set; }

    /// <summary>Whether the dialog opens with the filter rather than the sort order.</summary>
    public bool IsFilter { get; set; }
    public bool IsProfile { get; set; }
}
