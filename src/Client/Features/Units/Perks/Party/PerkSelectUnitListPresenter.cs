using Tarvo.View.Shared;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>The units that can take the selected slot of the perk party, side by side.</summary>
public sealed class PerkSelectUnitListPresenter : ToggleListPresenter
{
    public PerkSelectUnitListPresenter(FilterSortPresenter filterSortPresenter)
        : base(new ListView(ObjectTemplate.Of<PerkSelectUnitIconPresenter>(), horizontal: true), filterSortPresenter) =>
        // Stars hang below the icons.
        _view.GetInfiniteScroll().ScrollItemOffset = new(8, 10);
}
