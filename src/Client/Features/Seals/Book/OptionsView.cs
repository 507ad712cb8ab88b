/*
 * Holds the toggle for the back of the seals and a place for the filter bar. The toggle exists
 * from the start, while the presenter asks for the filter bar later.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>The bar below the album.</summary>
public sealed class OptionsView : BaseView
{
    static readonly ObjectTemplate _filterSortPrefab = ObjectTemplate.Of<FilterSortPresenter>();

    readonly CustomToggle _reverseToggle = Ui.Chip("裏を見る");

    public OptionsView() => this.Put(_reverseToggle.Spot(0, 0, 230, 64));

    public Observable<bool> ReverseToggleChangeValueObservable => _reverseToggle.Changed;

    /// <summary>
    /// Each call adds another copy at the same place, to the right of the 230 wide toggle.
    /// </summary>
    public FilterSortPresenter CreateFilterSort() =>
        _filterSortPrefab.Copy<FilterSortPresenter>(Object).Spot(256, 0, FilterSortView.Width, FilterSortView.Height);
}
