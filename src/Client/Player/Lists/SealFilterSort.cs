/*
 * Narrows the player's seals to those that match the search word and the chosen filters, and puts
 * them in the chosen order. SealListModel calls Filter first and hands the result to Order. Filter
 * stacks lazy conditions on one sequence, which run only when the final list is built. The check
 * for a master row has to stay first, because the later conditions and several sort keys read the
 * master without a null check.
 */
using System.Globalization;
using Tarvo.Model.Master;
using FilterElement = Tarvo.Data.FilterSortSetting.FilterElement;
using Kind = Tarvo.Data.Enum.Scene.FilterSortEnum.FILTER_KIND;
using Sort = Tarvo.Data.Enum.Scene.FilterSortEnum.SORT_KIND;

namespace Tarvo.Model;

/// <summary>Searches, filters and sorts a list of seals by the player's choices.</summary>
public sealed class SealFilterSort
{
    [Inject]
    readonly FilterMasterModel _filterMasterModel;

    [Inject]
    readonly EventBonus _eventBonus;

    /// <param name="selected">The selected values of a filter. Seals have to match one of them, but all of the "other" filter.</param>
    public IReadOnlyList<SealDTO> Filter(IEnumerable<SealDTO> seals, string searchWord, Func<Kind, IReadOnlyList<FilterElement>> selected)
    {
        // A seal without a master row can't be shown.
        seals = seals.Where(seal => seal.SealMaster is not null);
        if (searchWord.Length > 0)
            seals = seals.Where(seal => ContainsSearchWord(seal.SealMaster, searchWord));
        // Each pass narrows the result of the one before, which is why a seal must meet all of
        // these.
        foreach (var other in selected(Kind.Other))
            seals = Filter(seals, Enum.TryParse<FilterSortEnum.OTHER_FILTER>(other.Element, out var value) ? value : default);
        // The filter's text is compared with the name of the enum member, not with its number.
        Keep(Kind.Rarity, (master, text) => text == ((SealEnum.RARITY)master.Rarity).ToString());
        if (selected(Kind.Role).Count > 0)
        {
            // Fetched once, and only if a role is chosen, because the condition below runs for
            // each seal and chosen role.
            var attributes = _filterMasterModel.GetMasterByCategory(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce);
            Keep(Kind.Role, (master, text) => _filterMasterModel.IsOnFilter(attributes, Kind.Role, text, master));
        }
        Keep(Kind.Race, (master, text) => text == master.Category.GetValue<string>("LABEL"));
        Keep(Kind.Volume, (master, text) => text == master.Volume.ToString(CultureInfo.InvariantCulture));
        return [.. seals];

        void Keep(Kind kind, Func<SealMaster, string, bool> matches)
        {
            // No selection means no restriction. With two rarities chosen a seal passes on either,
            // but it must still pass the other kinds of filter.
            if (selected(kind) is { Count: > 0 } elements)
                seals = seals.Where(seal => elements.Any(element => matches(seal.SealMaster, element.Element)));
        }
    }

    /// <summary>Sorts seals. Equal ones keep their order in either direction. Other lists' sort kinds change nothing.</summary>
    public static IReadOnlyList<SealDTO> Order(IEnumerable<SealDTO> seals, Sort kind, bool descending)
    {
        return kind switch
        {
            Sort.Rarity => By(seal => seal.SealMaster.Rarity),
            Sort.Obtaining => By(seal => seal.Id),
            Sort.Syllabary => By(seal => seal.SealMaster.NameKana, Syllabary.Comparer),
            Sort.Number => By(seal => seal.SealMaster.SortOrder),
            Sort.Level => By(seal => seal.Level),
            Sort.LimitOverCount => By(seal => seal.GetNormalLimitBreakCount()),
            Sort.ExLimitOverCount => By(seal => seal.GetExLimitBreakCount()),
            Sort.Favorite => By(seal => seal.IsFavorite),
            _ => [.. seals],
        };

        // A null comparer means the type's default order. False sorts before true, so favourites
        // come first only when descending.
        IReadOnlyList<SealDTO> By<T>(Func<SealDTO, T> key, IComparer<T>? comparer = null) =>
            [.. descending ? seals.OrderByDescending(key, comparer) : seals.OrderBy(key, comparer)];
    }

    /// <summary>
    /// One hit in either name or in a search word is enough. The comparison is ordinal, so upper
    /// and lower case differ.
    /// </summary>
    public static bool ContainsSearchWord(SealMaster master, string word) =>
        master.Name.Contains(word, StringComparison.Ordinal)
        || master.SecondName.Contains(word, StringComparison.Ordinal)
        || master.SearchWords.Any(other => other.Contains(word, StringComparison.Ordinal));

    /// <summary>Keeps the seals that have a bonus in the current events.</summary>
    public IEnumerable<SealDTO> FilterSpecialSeal(IEnumerable<SealDTO> seals)
    {
        // Read once here, as the property rebuilds its set on each access and the condition below
        // runs per seal.
        var codes = _eventBonus.SealCodes;
        return seals.Where(seal => codes.Contains(seal.SealCode));
    }

    /// <summary>
    /// A seal at level 40 of 50 can be reinforced, one at 50 of 50 can't. Without a limit break row
    /// the comparison with null is false, so the seal is left out.
    /// </summary>
    IEnumerable<SealDTO> Filter(IEnumerable<SealDTO> seals, FilterSortEnum.OTHER_FILTER filter) =>
        filter switch
        {
            FilterSortEnum.OTHER_FILTER.SpecialSeal => FilterSpecialSeal(seals),
            FilterSortEnum.OTHER_FILTER.Favorite => seals.Where(seal => seal.IsFavorite),
            FilterSortEnum.OTHER_FILTER.CanReinforce => seals.Where(seal => seal.Level < seal.NowLimitBreakMaster?.MaxLevel),
            _ => seals,
        };
}
