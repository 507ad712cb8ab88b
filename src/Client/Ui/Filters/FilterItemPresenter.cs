/*
 * Passes calls and toggle changes between the dialog's logic and one item's view, and remembers
 * only whether the item may be changed.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A filter value or a sort order.</summary>
public sealed class FilterItemPresenter(FilterItemView view)
{
    /// <summary>
    /// Only the overload with a label sets this, so it stays true for sort orders. ClearFilter
    /// reads it to spare locked items.
    /// </summary>
    public bool IsEnable { get; private set; } = true;

    /// <summary>Sends each change that the player makes.</summary>
    public Observable<bool> ToggleObservable => view.ToggleObservable;

    public void Initialize(FilterSortEnum.SORT_KIND kind, FilterSortEnum.SORT_KIND selectedKind) => view.Initialize(kind, selectedKind);

    public void Initialize(string label, bool isOn, bool isEnable)
    {
        IsEnable = isEnable;
        view.Initialize(label, isOn, isEnable);
    }

    public void ToggleOff() => view.ToggleOff();

    public void UpdateSelectedSortKind(FilterSortEnum.SORT_KIND kind) => view.UpdateSelectedSortKind(kind);
}
