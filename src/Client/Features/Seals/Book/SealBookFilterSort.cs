using System.Globalization;
using Tarvo.Model.Master;
using FilterElement = Tarvo.Data.FilterSortSetting.FilterElement;
using Kind = Tarvo.Data.Enum.Scene.FilterSortEnum.FILTER_KIND;
using Pair = System.Collections.Generic.KeyValuePair<Tarvo.Data.Master.SealMaster, Tarvo.Data.DTO.SealDTO?>;
using Sort = Tarvo.Data.Enum.Scene.FilterSortEnum.SORT_KIND;

namespace Tarvo.Model;

/// <summary>Searches, filters and sorts the album. Unlike a list of the player's seals, it includes missing ones.</summary>
public sealed class SealBookFilterSort
{
    [Inject]
    readonly FilterMasterModel _filterMasterModel;

    /// <param name="selected">Returns the selected values of a filter. A seal has to match one of them.</param>
    public IEnumerable<Pair> Filter(
        IEnumerable<Pair> seals,
        SealEnum.CATEGORY category,
        string searchWord,
        Func<Kind, IReadOnlyList<FilterElement>> selected
    )
    {
        seals = UpdateOtherFilters(seals, selected(Kind.Other));
        Keep(selected(Kind.Rarity), static (master, text) => text == ((SealEnum.RARITY)master.Rarity).ToString());
        if (selected(Kind.Role) is { Count: > 0 } roles)
        {
            var attributes = _filterMasterModel.GetMasterByCategory(FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook);
            Keep(roles, (master, text) => _filterMasterModel.IsOnFilter(attributes, Kind.Role, text, master));
        }
        Keep(selected(Kind.Race), static (master, text) => text == master.Category.GetValue<string>("LABEL"));
        Keep([.. selected(Kind.Volume).Where(element => IsVolumeOf(category, element.Element))], static (master, text) =>
            text == master.Volume.ToString(CultureInfo.InvariantCulture)
        );
        return searchWord.Length == 0 ? seals : seals.Where(pair => SealFilterSort.ContainsSearchWord(pair.Key, searchWord));

        void Keep(IReadOnlyList<FilterElement> elements, Func<SealMaster, string, bool> matches)
        {
            if (elements.Count > 0)
                seals = seals.Where(pair => elements.Any(element => matches(pair.Key, element.Element)));
        }
    }

    /// <summary>Whether the category contains the volume. Filtering by any other volume would hide everything.</summary>
    static bool IsVolumeOf(SealEnum.CATEGORY category, string volume) =>
        category switch
        {
            SealEnum.CATEGORY.Normal => volume is not ("1001" or "1002"),
            SealEnum.CATEGORY.Extra => volume == "1001",
            SealEnum.CATEGORY.Collab => volume == "1002",
            _ => true,
        };

    /// <summary>Keeps the seals that the player has, or those that are missing. With both filters, or none, keeps all.</summary>
    public static IEnumerable<Pair> UpdateOtherFilters(IEnumerable<Pair> seals, IReadOnlyList<FilterElement> elements)
    {
        var filters = elements
            .Select(static element => Enum.TryParse<FilterSortEnum.OTHER_FILTER>(element.Element, out var filter) ? filter : default)
            .ToHashSet();
        var (owned, missing) = (
            filters.Contains(FilterSortEnum.OTHER_FILTER.Obtaining),
            filters.Contains(FilterSortEnum.OTHER_FILTER.NotObtaining)
        );
        return owned == missing ? seals : seals.Where(pair => pair.Value is not null == owned);
    }

    /// <summary>Seals that compare equal keep their order, in both directions.</summary>
    public static IReadOnlyList<Pair> Order(IEnumerable<Pair> seals, Sort kind, bool descending)
    {
        return kind switch
        {
            Sort.Rarity => By(seals, static pair => pair.Key.Rarity),
            // The player's seals come first in both directions.
            Sort.Obtaining =>
            [
                .. By(seals.Where(static pair => pair.Value is not null), static pair => pair.Value!.Id),
                .. By(seals.Where(static pair => pair.Value is null), static pair => pair.Key.SortOrder),
            ],
            Sort.Syllabary => By(seals, static pair => pair.Key.NameKana, Syllabary.Comparer),
            Sort.Number => By(seals, static pair => pair.Key.SortOrder),
            _ => [.. seals],
        };

        IReadOnlyList<Pair> By<T>(IEnumerable<Pair> some, Func<Pair, T> key, IComparer<T>? comparer = null) =>
            [.. descending ? some.OrderByDescending(key, comparer) : some.OrderBy(key, comparer)];
    }
}
