using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Something to filter by, or an order to sort in.</summary>
public sealed class FilterItemPresenter(FilterItemView view)
{
    public bool IsEnable { get; private set; } = true;

    /// <summary>The player's choice, at each change.</summary>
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
