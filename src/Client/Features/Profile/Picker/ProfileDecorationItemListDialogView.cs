/*
 * Lays out the picker as a panel with the remaining count, the tabs, an optional filter bar and a
 * recycling list. SetTab sizes the list and replaces its cells, and UpdateItemData then supplies
 * the entries, so a change of tab needs both in that order. Clicks from all cells are gathered in
 * one signal, which lets a subscriber stay connected while the cells are replaced.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Menu = Tarvo.Data.Enum.Scene.MenuKind.PROFILE_DECORATION_MENU;

namespace Tarvo.View.Shared;

/// <summary>The picker beside the card while it is being decorated.</summary>
public sealed class ProfileDecorationItemListDialogView : DialogView
{
    const float Left = 26;
    const float Width = 550;
    const float Gap = 20;
    const float BarTop = 206;
    const float BarRow = FilterSortView.Height + 18;

    /// <summary>
    /// A tab's index is cast to Menu and is also the key of its badge, so the order here must match
    /// the values of the enum.
    /// </summary>
    readonly CustomToggle[] _tabs = [Ui.Tab("台紙"), Ui.Tab("ユニット"), Ui.Tab("シール"), Ui.Tab("その他")];
    readonly Label _remainCountText = Ui.Text(Type.GreatNumber with { Size = 38 });
    readonly Label _maxCountText = Ui.Text(Type.Caption);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly EmptyNote _empty = Ui.Empty("あてはまるものがありません");
    readonly Signal<ProfileDecorationData> _picked = new();

    public ProfileDecorationItemListDialogView()
    {
        foreach (var (index, tab) in _tabs.Index())
            tab.Sized(126, 68).Marked(new BadgePresenter(BadgePresenter.BadgeType.Profile_DecorationMenu, $"{index}"));
        // Places the search field under the bar, which is why the seal tab needs two bar rows.
        FilterSort.Get<FilterSortView>()!.PutSearchBelow();
        var remain = Ui.Row(Ui.Text(Type.Caption, "あと"), _remainCountText, Ui.Text(Type.Caption, "/"), _maxCountText).Gap(10);
        Body(
            Ui.Panel(
                    "飾りを選ぶ",
                    remain.Aligned(LayoutAlign.MiddleLeft).Spot(Left + 12, 48, Width, 48),
                    Ui.Tabs(_tabs).Gap(8).Spot(Left, 118, Width, 68),
                    _infiniteScroll.Put(_empty).InTray(8),
                    FilterSort.Spot(Left, BarTop, Width, FilterSortView.Height)
                )
                .Sized(Width + 2 * Left, 970),
            ANIMATION_TYPE.Right
        );
    }

    public FilterSortPresenter FilterSort { get; } = new(isProfile: true);

    /// <summary>
    /// Toggles that switch off are filtered out, so moving from one tab to another reports only the
    /// newly opened one.
    /// </summary>
    public Observable<Menu> TabObservable =>
        _tabs.Select(static (tab, index) => tab.Changed.Where(static isOn => isOn).Select(_ => (Menu)index)).Merge();

    public Observable<ProfileDecorationData> OnClickDecorationItemObservable => _picked;

    internal override bool CoversOthers => false;

    /// <summary>Creates a tab's cells, and removes those of the tab before with their pictures.</summary>
    public void SetTab(Menu tab)
    {
        var barRows = tab switch
        {
            Menu.Unit => 1,
            Menu.Seal => 2,
            _ => 0,
        };
        SetShowFilterSort(barRows > 0);
        // Without a bar the list starts at 206; each bar row moves it down by BarRow. The height
        // of 922 - top shrinks by the same amount, so the bottom edge stays at 922.
        var top = BarTop + barRows * BarRow;
        _infiniteScroll.ScrollItemOffset = new(0, 20);
        _infiniteScroll.Spot(Left, top, Width - 28, 922 - top);
        // Titles and logos are too wide to be read in a square.
        var columns = _infiniteScroll.Columns = tab == Menu.Other ? 1 : 3;
        // Three columns share 550 - 28 - 2 * 20 = 482, about 160.7 each, and the cells are square.
        // A single column has no gaps and gets the full 522, with a height of 124.
        var width = (Width - 28 - Gap * (columns - 1)) / columns;
        // The factory captures the tab and the width, so cells of one tab can't serve another:
        // only those made for units contain a unit icon. The second callback forwards a cell's
        // clicks to the shared signal.
        _infiniteScroll.Fill(
            new ObjectTemplate("Decoration", () =>
                new DecorationListItemIconPresenter(tab).Sized(width, columns == 1 ? 124 : width).Object
            ),
            cell => cell.Get<DecorationListItemIconPresenter>()!.OnClickSelectButtonObservable.Subscribe(_picked.Send)
        );
    }

    void SetShowFilterSort(bool isShown) => FilterSort.Object.Active = isShown;

    public void UpdateItemData(IReadOnlyList<ProfileDecorationData> entries)
    {
        _infiniteScroll.UpdateItemData(entries);
        // The note is updated on each fill, so it also appears when a filter or search leaves
        // nothing and goes away once there are entries again.
        _empty.Object.Active = entries.Count == 0;
    }

    /// <param name="current">The index of the front decoration; -1 on a bare card.</param>
    public void UpdateRemainDecorationCount(int current, int maximum) =>
        (_remainCountText.Text, _maxCountText.Text) = ($"{maximum - current - 1}", $"{maximum}");
}
