/*
 * Registers the filter bar in four states and the dialog for filtering and sorting. Bars copies a
 * bar from its template for each state. Dialog fills one view with both filter groups and sort
 * items, and its flag only decides what is passed to the view's last Initialize.
 */
using Tarvo.View;

namespace Tarvo.Shared;

sealed class FilterSamples : ISampleSource
{
    /// <summary>
    /// The order here is the order of the groups in the dialog. The groups differ in size, from
    /// three items to seven, and one item has a long name.
    /// </summary>
    static readonly (FilterSortEnum.FILTER_KIND Kind, string[] Items)[] _groups =
    [
        (FilterSortEnum.FILTER_KIND.Attribute, ["赤", "青", "緑", "黄", "紫", "黒", "白"]),
        (FilterSortEnum.FILTER_KIND.Star, ["1", "2", "3", "4", "5"]),
        (FilterSortEnum.FILTER_KIND.Position, ["前衛", "中衛", "後衛"]),
        (FilterSortEnum.FILTER_KIND.Other, ["お気に入り", "特効キャラ", "とても長い名前の条件", "強化可能"]),
    ];

    public void AddSamples()
    {
        Samples.Add("filter-bar", () => new Bars());
        Samples.Add("filter-dialog", () => new Dialog(true));
        Samples.Add("sort-dialog", () => new Dialog(false));
    }

    sealed class Bars : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            var column = Ui.Column();
            column.Spacing = 40;
            this.Put(Ui.Desk(), Ui.Panel("絞る、並べる", column).Sized(980, 620));
            for (var i = 0; i < 4; i++)
            {
                var bar = ObjectTemplate.Of<FilterSortView>().Copy<FilterSortView>(column);
                // The sort kinds used are 0, 5, 10 and 15, and the first flag alternates. Only bar
                // 1 has a search word, matching isSearchWord below.
                bar.Initialize(i % 2 == 0, (FilterSortEnum.SORT_KIND)(i * 5), i == 1 ? "ミモレッタ" : "", isPictorialBook: false);
                // Each flag departs from the rest on one bar: bar 1 is filtered and searched, bar
                // 2 has the three-deadlock and bar 3 has sorting off.
                bar.SetFilterButtonSetting(i == 1, isThreeDeadlock: i == 2, isSortActive: i != 3, isSearchWord: i == 1);
            }
        }
    }

    sealed class Dialog(bool isFilter) : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Desk(), Ui.Shade().Placed(p => p.Stretch()));
            var view = ObjectTemplate.Of<FilterDialogView>().Copy<FilterDialogView>(this);
            // The view is asked for as many contents as there are groups, so the index fits the
            // table.
            foreach (var (i, thing) in view.CreateFilterContents(_groups.Length).Index())
            {
                var (kind, items) = _groups[i];
                var group = thing.Get<FilterListContentView>()!;
                group.Initialize(kind.GetValue<string>("LABEL")!);
                // The pattern spreads a few marked items: 1 and 5 in the first group, 0 and 4 in
                // the second, none in the third and 2 in the last. The final flag is false only
                // for k = 6, the seventh item, which only the first group has.
                foreach (var (k, item) in group.CreateFilterItems(items.Length).Index())
                    item.Get<FilterItemView>()!.Initialize(items[k], (i + k) % 4 == 1, k != 6);
            }
            // The index is cast to the sort kind, so this covers the values 0 to 18, with Power as
            // the current one.
            foreach (var (i, item) in view.CreateSortContents(19).Index())
                item.Get<FilterItemView>()!.Initialize((FilterSortEnum.SORT_KIND)i, FilterSortEnum.SORT_KIND.Power);
            view.Initialize(isFilter);
        }
    }
}
