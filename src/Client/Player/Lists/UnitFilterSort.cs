/*
 * Narrows the player's units to those that match the chosen filters and sorts them by the chosen
 * key. UnitListModel passes the result of Filter to Order, then may regroup it for the party or
 * journey screen. Filter drops units without a master row before anything else, since the later
 * conditions and the sort's tie-breakers read that row unchecked. The "other" filters run next,
 * each on the result of the one before, followed by the filters that compare a value with the
 * chosen texts.
 */
using System.Globalization;
using FilterElement = Tarvo.Data.FilterSortSetting.FilterElement;
using Kind = Tarvo.Data.Enum.Scene.FilterSortEnum.FILTER_KIND;
using Sort = Tarvo.Data.Enum.Scene.FilterSortEnum.SORT_KIND;

namespace Tarvo.Model;

/// <summary>Filters and sorts a list of units by the player's choices.</summary>
public sealed class UnitFilterSort
{
    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly EventBonus _eventBonus;

    /// <param name="selected">The selected values of a filter. Units have to match one of them, but all of the "other" filter.</param>
    public IReadOnlyList<UnitDTO> Filter(IEnumerable<UnitDTO> units, Func<Kind, IReadOnlyList<FilterElement>> selected)
    {
        // A unit without a master row can't be shown.
        units = units.Where(unit => unit.UnitMaster is not null);
        // Text that can't be parsed gives the enum's default value instead of an exception.
        foreach (var other in selected(Kind.Other))
            units = Filter(units, Enum.TryParse<FilterSortEnum.OTHER_FILTER>(other.Element, out var value) ? value : default);
        // The length of the text is the number of stars: a text of three characters keeps units of
        // rarity 3. The next filter counts the same way, but against the unit's attainment count.
        Keep(Kind.BasisStar, (unit, text) => text.Length == unit.UnitMaster.Rarity);
        Keep(Kind.Star, (unit, text) => text.Length == unit.AttainmentCount);
        Keep(Kind.Attribute, (unit, text) => text == Label(unit.UnitMaster.ElementType));
        Keep(Kind.Lineage, (unit, text) => text == Label(unit.UnitMaster.Kind));
        Keep(Kind.Position, (unit, text) => text == Label(unit.UnitMaster.PositionType));
        Keep(Kind.Race, (unit, text) => text == Label(unit.UnitMaster.Category));
        // Compared as numbers, so "05" matches level 5. Text that isn't a number matches no unit.
        Keep(Kind.BondLevel, (unit, text) => int.TryParse(text, CultureInfo.InvariantCulture, out var level) && level == unit.BondLevel);
        return [.. units];

        void Keep(Kind kind, Func<UnitDTO, string, bool> matches)
        {
            // An empty selection leaves the units as they are. Otherwise one matching element is
            // enough within a kind, while calls for different kinds add up: two attributes and one
            // position keep units that have either attribute and that position.
            if (selected(kind) is { Count: > 0 } elements)
                units = units.Where(unit => elements.Any(element => matches(unit, element.Element)));
        }
    }

    /// <summary>Sorts units. Equal ones go by rarity, then code, in the same direction. Other lists' sort kinds change nothing.</summary>
    public static IReadOnlyList<UnitDTO> Order(IEnumerable<UnitDTO> units, Sort kind, bool descending)
    {
        // A unit without a normal active ability sorts as skill level 0. Favourites compare as
        // false before true, so they lead only in descending order.
        return kind switch
        {
            Sort.Star => By(unit => unit.AttainmentCount),
            Sort.Obtaining => By(unit => unit.Id),
            Sort.Syllabary => By(unit => unit.UnitMaster.NameKana, Syllabary.Comparer),
            Sort.Power => By(unit => unit.GetPower()),
            Sort.Level => By(unit => unit.Level),
            Sort.SkillLevel => By(unit => unit.NormalActiveAbilities.FirstOrDefault()?.Level ?? 0),
            Sort.SpecialLevel => By(unit => unit.GetCurrentLimitBreakLevel()),
            Sort.BasisCost => By(unit => unit.UnitMaster.Cost),
            Sort.Cost => By(unit => unit.GetCost()),
            Sort.EvolutionStatusRank => By(unit => unit.EvolutionCount),
            Sort.HP => ByStatus(StatusType.TYPE.Hp),
            Sort.Attack => ByStatus(StatusType.TYPE.Offense),
            Sort.Heal => ByStatus(StatusType.TYPE.Intellect),
            Sort.CriticalRate => ByStatus(StatusType.TYPE.CriticalRatio),
            Sort.CriticalMagnification => ByStatus(StatusType.TYPE.CriticalDamageRatio),
            Sort.DefenseRate => ByStatus(StatusType.TYPE.DefenseRatio),
            Sort.Agility => ByStatus(StatusType.TYPE.Agility),
            Sort.BondLevel => By(unit => unit.BondLevel),
            Sort.PerkLevel => By(unit => unit.PerkLevel),
            Sort.PerkCount => By(unit => unit.PerkPassiveAbilityCodes.Count),
            Sort.Favorite => By(unit => unit.IsFavorite),
            _ => [.. units],
        };

        // Sorts by the total that GetDisplayTotalStatus returns for the given status.
        IReadOnlyList<UnitDTO> ByStatus(StatusType.TYPE type) => By(unit => unit.GetDisplayTotalStatus(type));

        // Two units of level 50 with rarity 3 and 5 come out as 3, 5 when ascending and 5, 3 when
        // descending. Codes are compared ordinally, so the last tie-breaker doesn't depend on the
        // machine's language.
        IReadOnlyList<UnitDTO> By<T>(Func<UnitDTO, T> key, IComparer<T>? comparer = null) =>
            descending
                ?
                [
                    .. units
                        .OrderByDescending(key, comparer)
                        .ThenByDescending(unit => unit.UnitMaster.Rarity)
                        .ThenByDescending(unit => unit.UnitMaster.Code, StringComparer.Ordinal),
                ]
                :
                [
                    .. units
                        .OrderBy(key, comparer)
                        .ThenBy(unit => unit.UnitMaster.Rarity)
                        .ThenBy(unit => unit.UnitMaster.Code, StringComparer.Ordinal),
                ];
    }

    /// <summary>
    /// The perk party filter also rearranges the units, while the others keep their order.
    /// </summary>
    IEnumerable<UnitDTO> Filter(IEnumerable<UnitDTO> units, FilterSortEnum.OTHER_FILTER filter) =>
        filter switch
        {
            FilterSortEnum.OTHER_FILTER.Favorite => units.Where(unit => unit.IsFavorite),
            FilterSortEnum.OTHER_FILTER.SpecialUnit => FilterSpecialUnit(units),
            FilterSortEnum.OTHER_FILTER.HasAceAbility => units.Where(unit => unit.UnitMaster.HasAceAbility),
            FilterSortEnum.OTHER_FILTER.PerkParty => FilterPerkUnit(units),
            _ => units,
        };

    IEnumerable<UnitDTO> FilterSpecialUnit(IEnumerable<UnitDTO> units)
    {
        // Held in a local because each read of the property builds the set anew, and the condition
        // runs once per unit.
        var codes = _eventBonus.UnitCodes;
        return units.Where(unit => codes.Contains(unit.UnitCode));
    }

    /// <summary>Returns the perk party's units in the order of the slots, using the edited slots if there are any.</summary>
    IEnumerable<UnitDTO> FilterPerkUnit(IEnumerable<UnitDTO> units)
    {
        // An edited party takes precedence even if it has no slots, in which case no unit is left.
        var ids = _perkGrantModel.EditPerkGrantUnits is { } edited
            ? edited.PerkGrantUnits.Select(slot => slot.UnitId)
            : _perkGrantModel.PerkPartyUnits.Select(slot => slot.UnitId);
        // Looking up an unknown id gives an empty group instead of an exception, so slots whose
        // unit is missing or already filtered out disappear. With slots 5, 9, 2 and unit 9
        // filtered out, the result is 5, 2. Order then sorts these units anew, so the slot order
        // lasts only for a sort kind it doesn't handle.
        var known = units.ToLookup(unit => unit.Id);
        return ids.Select(id => known[id].FirstOrDefault()).OfType<UnitDTO>();
    }

    /// <summary>
    /// Reads the text attached to an enum member under "LABEL", which the attribute, lineage,
    /// position and race filters compare with the player's choice.
    /// </summary>
    static string? Label(Enum value) => value.GetValue<string>("LABEL");
}
