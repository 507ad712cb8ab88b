using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;
using Tarvo.View.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The player's units on the left, the selected one in the middle, and its enhancement menu on the right.</summary>
public sealed class UnitListMainView : BaseView
{
    const float Top = 136;
    const float Height = 912;

    /// <summary>The height of the filter bar and the tabs, which are above their panels.</summary>
    const float BarHeight = 64;
    const float PanelTop = Top + BarHeight + 28;
    const float PanelHeight = Top + Height - PanelTop;
    const float ListWidth = 552;
    const float UnitWidth = 536;
    const float MenuX = 1888 - GrowthMenuView.Width;

    public UnitListMainView()
    {
        Place.Stretch();
        var filterSort = new FilterSortPresenter();
        this.Put(
            Ui.Panel(null, List(filterSort).Spot(28, 26, ListWidth - 72, PanelHeight - 52))
                .OnScreen(32, PanelTop, ListWidth, PanelHeight, LayoutAlign.MiddleCenter),
            filterSort.OnScreen(32, Top, ListWidth, BarHeight, LayoutAlign.MiddleCenter),
            ChosenUnit().OnScreen(64 + ListWidth, Top, UnitWidth, Height, LayoutAlign.MiddleCenter),
            Ui.Panel(null, new MenuContentPresenter())
                .OnScreen(MenuX, PanelTop, GrowthMenuView.Width, PanelHeight, LayoutAlign.MiddleCenter),
            new MenuTabsPresenter().OnScreen(MenuX, Top, GrowthMenuView.Width, BarHeight, LayoutAlign.MiddleCenter),
            new AttainmentUpAnimationPresenter(),
            new ImpressionLevelUpDirectionPresenter()
        );
    }

    static ListView List(FilterSortPresenter filterSort)
    {
        var list = new ListView(UnitCellPresenter.Template, columns: 4);
        // The highlight of the selected unit extends beyond its icon.
        list.GetInfiniteScroll().ScrollItemOffset = new(2, 12);
        list.GetInfiniteScroll().Space = 14;
        _ = new ListPresenter(list, filterSort);
        return list;
    }

    static Panel ChosenUnit()
    {
        var info = new UnitInfoPresenter();
        var window = new UnitPreviewPresenter().Put(info.Signs);
        var parts = Ui.Column(window.Grow().FillAcross(), new DetailPresenter(), info, new LevelUpPresenter()).Gap(12);
        return Ui.Panel().Holding(parts, new Padding(32, 32, 32, 32));
    }
}
