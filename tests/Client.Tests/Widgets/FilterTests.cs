/*
 * Checks the parts of the filter and sort controls: the height of a group, the toggle of a sort
 * order, and what the bar's buttons report when tapped.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.Enum.Scene;
using Tarvo.View;

namespace Tarvo.Client.Tests.Widgets;

public sealed class FilterTests : WidgetTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1)]
    [InlineData(6, 2)]
    public void A_group_is_as_high_as_its_rows(int items, int rows)
    {
        // Measures the height without items and that of one row, so the test needs no fixed sizes.
        // Five items fit in one row and the sixth starts a second.
        var group = Make<FilterListContentView>();
        var empty = group.Place.Size.Y;
        group.CreateFilterItems(1);
        var row = group.Place.Size.Y - empty;
        var other = Make<FilterListContentView>();
        other.CreateFilterItems(items);
        Assert.Equal(empty + rows * row, other.Place.Size.Y);
    }

    [Fact]
    public void The_current_order_cant_be_chosen_again()
    {
        var item = Make<FilterItemView>();
        var toggle = item.Object.GetInChildren<Toggle>()!;
        // The first argument is the item's own order, the second the current one. When the current
        // order changes, the toggle becomes usable again but stays on.
        item.Initialize(FilterSortEnum.SORT_KIND.Level, FilterSortEnum.SORT_KIND.Level);
        Assert.Equal((true, false), (toggle.IsOn, toggle.Interactable));
        item.UpdateSelectedSortKind(FilterSortEnum.SORT_KIND.Power);
        Assert.Equal((true, true), (toggle.IsOn, toggle.Interactable));
    }

    [Fact]
    public void An_unavailable_control_says_so_when_it_is_pressed()
    {
        var bar = Make<FilterSortView>();
        bar.Initialize(true, FilterSortEnum.SORT_KIND.Power, "ミモ", isPictorialBook: true);
        // The filter is locked and the sort is not, so their taps report true and false. The lock
        // also hides "ON", although isOn is set.
        bar.SetFilterButtonSetting(isOn: true, isThreeDeadlock: true, isSortActive: true, isSearchWord: false);
        var (filter, sort) = (new List<bool>(), new List<bool>());
        bar.FilterButtonObservable.Subscribe(filter.Add);
        bar.SortButtonObservable.Subscribe(sort.Add);
        Game.Tap("絞る");
        Game.Tap("戦力");
        Assert.Equal([true], filter);
        Assert.Equal([false], sort);
        Assert.False(Game.Sees("ON"));
        // Without a search word, the field is empty too.
        Assert.Equal("", bar.Object.GetInChildren<TextField>()!.Text);
    }
}
