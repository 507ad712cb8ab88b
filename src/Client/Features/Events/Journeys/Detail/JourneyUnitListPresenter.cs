using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>Lists the units for a journey. A tap on one that is away says so.</summary>
public sealed class JourneyUnitListPresenter(ListView view, FilterSortPresenter filterSortPresenter)
    : ToggleListPresenter(view, filterSortPresenter)
{
    protected override void OnClickDisabledIcon(UnitDTO unit) => Utility.ShowToast("このユニットはもう出かけています", Object.Id);
}
