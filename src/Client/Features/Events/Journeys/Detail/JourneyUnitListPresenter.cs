using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>The units that may go on a journey; those that are away say so.</summary>
public sealed class JourneyUnitListPresenter(ListView view, FilterSortPresenter filterSortPresenter)
    : ToggleListPresenter(view, filterSortPresenter)
{
    protected override void OnClickDisabledIcon(UnitDTO unit) => Utility.ShowToast("このユニットはもう出かけています", Object.Id);
}
