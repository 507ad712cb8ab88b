using Mirel.Engine;
using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;
using Tarvo.View.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The player's units on the left, the chosen one on the right with what makes it grow.</summary>
public sealed class UnitListMainView : BaseView
{
    const float Top = 136;
    const float Height = 916;
    const float ListWidth = 1196;
    const float InfoWidth = 652;
    const float Margin = 32;

    public UnitListMainView()
    {
        Place.Stretch();
        var right = Ui.Panel(
            null,
            Info.Spot(Margin, Margin, UnitInfoView.Width, UnitInfoView.Height),
            new LevelUpPresenter().Spot(Margin, 744, UnitInfoView.Width, 136)
        );
        this.Put(
            List().OnScreen(24, Top, ListWidth, Height),
            Menu.OnScreen(24, Top, ListWidth, Height),
            right.OnScreen(1920 - 24 - InfoWidth, Top, InfoWidth, Height, LayoutAlign.UpperRight),
            TapGuard
        );
    }

    public UnitInfoPresenter Info { get; } = new();

    /// <summary>Lies over the list while it is open.</summary>
    public MenuContentPresenter Menu { get; } = new();

    public TapGuardView TapGuard { get; } = new();

    static Panel List()
    {
        var filterSort = new FilterSortPresenter();
        filterSort.Place.Sized(FilterSortView.Width, FilterSortView.Height);
        var list = new ListView(ObjectTemplate.Of<UnitCellPresenter>(), columns: 6);
        // The mark of the chosen one goes beyond its icon.
        list.GetInfiniteScroll().ScrollItemOffset = new(4, 12);
        list.Object.Add(new ListPresenter(list, filterSort));
        return Ui.Panel(null, filterSort.Spot(44, 38, FilterSortView.Width, FilterSortView.Height), list.Spot(38, 112, 1124, 768));
    }
}
