/*
 * Places the filter bar above the seal list in a panel of fixed size, where the list ends at 132 +
 * 740 = 872, 32 units above the lower edge.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.View;

public sealed class EditSealListView : BaseView
{
    public const float Width = 1060;
    public const float Height = 904;

    public EditSealListView(SealListPresenter list, FilterSortPresenter filterSort)
    {
        var panel = Ui.Panel(null, filterSort.Spot(72, 40, 890, FilterSortView.Height), list.Spot(72, 132, 890, 740));
        panel.Place.Stretch();
        this.Put(panel).Sized(Width, Height);
    }
}
