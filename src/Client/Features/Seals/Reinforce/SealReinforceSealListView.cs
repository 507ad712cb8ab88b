namespace Tarvo.View;

/// <summary>The player's seals on a sheet, below the bar with filters and order.</summary>
public sealed class SealReinforceSealListView : BaseView
{
    public SealReinforceSealListView(Component list, Component filterSort) =>
        Ui.Panel(null, filterSort.Spot(68, 38, FilterSortView.Width, FilterSortView.Height), list.Spot(28, 120, 888, 764)).With(this);
}
