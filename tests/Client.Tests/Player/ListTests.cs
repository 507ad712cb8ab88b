/*
 * Checks the lists of units and seals: filtering, sorting, searching, and which entry is selected
 * afterwards. Units fills the unit model with six known units, applies the sort and filters
 * through the shared FilterSortModel and then opens the list, which reads those settings. Tests
 * that change a setting or the parties later have to call the list's update method before they
 * compare.
 */
using Mirel.MVRP;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Model.Master;
using Kind = Tarvo.Data.Enum.Scene.FilterSortEnum.FILTER_KIND;
using Sort = Tarvo.Data.Enum.Scene.FilterSortEnum.SORT_KIND;

namespace Tarvo.Client.Tests.Player;

public sealed class ListTests : IDisposable
{
    readonly TestGame _game;

    public ListTests(ServerFixture server)
    {
        _game = new TestGame(server.Address);
        _game.PassTitle(server);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Units with the ids 1 to 6. They start with 1, 2, 3, 1, 2, 3 stars, and every second one has gained another. Their levels are 5, 5,
    /// 5, 9, 9, 1.
    /// </summary>
    UnitListModel Units(Sort sort, bool descending, params (Kind Kind, string Element)[] filters)
    {
        var units = _game.Get<UnitModel>();
        var stars = _game.Get<UnitMasterModel>().UnitMasters.ToLookup(master => master.Rarity, master => master.Code);
        int[] levels = [5, 5, 5, 9, 9, 1];
        // The id is i + 1. The master is chosen by its starting stars, which needs at least two
        // masters for each of 1, 2 and 3 stars. The present stars are i % 3 + 1 + i % 2, which
        // gives 1, 3, 3, 2, 2, 4, so filters on Star and BasisStar pick different units.
        units.SetUnitsAtLogin([
            .. levels.Select(
                (level, i) =>
                    units.GetDummyUnitByCode(stars[i % 3 + 1].ElementAt(i / 3), i + 1, level, i % 3 + 1 + i % 2, 1, 1, 0, -1, i / 3, [], 1)
            ),
        ]);
        units.SetMasters();
        // Unit 2 is the only favorite, which the cases for favorites rely on.
        units.GetUnitByID(2)!.UpdateFavorite(true);
        Choose(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList, sort, descending, filters);
        var list = _game.Get<UnitListModel>();
        list.Initialize(SceneCodes.UnitList);
        return list;
    }

    void Choose(
        FilterSortEnum.FILTER_TARGET_CATEGORY category,
        SceneCodes scene,
        Sort sort,
        bool descending,
        params (Kind Kind, string Element)[] filters
    )
    {
        var settings = _game.Get<FilterSortModel>();
        // This comes first because it selects the setting for the category and scene, and the
        // sort, direction and filters that follow are written to the current one.
        settings.SetFilterSetting(category, scene);
        settings.SetSortKind(sort);
        settings.CurrentFilterSortSetting!.OrderByDescending = descending;
        foreach (var (kind, element) in filters)
            settings.SetFilter(kind, true, new(kind, element), element, 0);
    }

    /// <summary>
    /// Units of equal level follow the direction too: descending puts 5 before 4, ascending 4
    /// before 5. Filters of one kind widen the result, as ★ and ★★★ together give 6, 4, 3 and 1,
    /// and an unknown element such as "nonsense" adds nothing. Of different kinds, a unit has to
    /// pass each.
    /// </summary>
    public static TheoryData<Sort, bool, (Kind, string)[], long[]> Cases =>
        new()
        {
            { Sort.Level, true, [], [5, 4, 3, 2, 1, 6] },
            { Sort.Level, false, [], [6, 1, 2, 3, 4, 5] },
            { Sort.Rarity, true, [], [1, 2, 3, 4, 5, 6] },
            { Sort.Favorite, true, [(Kind.BasisStar, "★★")], [2, 5] },
            { Sort.Obtaining, true, [(Kind.BasisStar, "★"), (Kind.BasisStar, "★★★")], [6, 4, 3, 1] },
            { Sort.Obtaining, false, [(Kind.Star, "★★"), (Kind.BondLevel, "1")], [4, 5] },
            { Sort.Obtaining, false, [(Kind.Other, "Favorite"), (Kind.Other, "nonsense")], [2] },
            { Sort.Obtaining, false, [(Kind.Other, "SpecialUnit")], [] },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Units_are_filtered_and_sorted(Sort sort, bool descending, (Kind, string)[] filters, long[] expected)
    {
        var list = Units(sort, descending, filters);

        Assert.Equal(expected, list.FilteredUnits.Select(unit => unit.Id));
        // The first unit shown is the selected one. If the filters leave nothing, the default of 1
        // applies: a unit stays selected although the list is empty.
        Assert.Equal(expected.FirstOrDefault(1), list.SelectedUnit!.Id);
    }

    [Fact]
    public void The_unit_list_reopens_as_it_was()
    {
        var list = Units(Sort.Level, true);
        // By falling level the order is 5, 4, 3, 2, 1, 6, so index 2 is the unit with the id 3.
        list.FirstSelectUnit = list.FilteredUnits[2];
        // Another scene opens the same list without a selection. This must not cost the unit list
        // its own, which is back after EndScene and an update.
        list.Initialize(SceneCodes.Journey);
        Assert.Null(list.SelectedUnit);
        list.EndScene();

        list.UpdateFilteredUnits(true);
        Assert.Equal(3, list.SelectedUnit!.Id);

        list.Initialize(SceneCodes.PartyEdit);
        _game.Get<PartyModel>().SetAllOutBattleUsedParties([new() { UsedUnitIDs = [5, 3] }]);
        list.UpdateFilteredUnits(false);
        // Units 5 and 3 are in a used party and move behind the others. Within both groups the
        // order by falling level holds, so 5 with level 9 stays before 3 with level 5.
        Assert.Equal([4, 2, 1, 6, 5, 3], list.FilteredUnits.Select(unit => unit.Id));
        list.EndScene();
        Assert.Equal(3, list.SelectedUnit!.Id);
    }

    [Fact]
    public void Seals_are_searched_and_follow_their_changes()
    {
        var list = _game.Get<SealListModel>();
        list.Initialize(SceneCodes.SealList, isFirstSelect: true);
        Assert.Equal(_game.Get<SealModel>().Seals.Count, list.FilteredSeals.Count);
        Assert.Same(list.FilteredSeals[0], list.SelectedSeal);

        // The last seal is taken because the first is already selected, so the check below shows
        // that the change of favorite also moves the selection.
        var seal = list.FilteredSeals[^1];
        Assert.True(_game.Wait(list.UpdateFavorite(seal)));
        Assert.Equal((seal.Id, true), (list.SelectedSeal!.Id, list.SelectedSeal.IsFavorite));
        // The selected seal must be one of the list's entries after the change, not a leftover
        // from before it.
        Assert.Contains(list.SelectedSeal, list.FilteredSeals);

        // Leaving out the first character makes sure that the search finds a word inside a name
        // and not only at its start.
        _game.Get<FilterSortModel>().SetSearchWord(seal.SealMaster.Name[1..]);
        list.UpdateFilteredSeals(true);
        Assert.Equal([seal.SealCode], list.FilteredSeals.Select(found => found.SealCode));
        _game.Get<FilterSortModel>().SetSearchWord("どこにもない");
        list.UpdateFilteredSeals(true);
        Assert.Empty(list.FilteredSeals);
        // A search without results empties the list but keeps the seal that was selected.
        Assert.Equal(seal.Id, list.SelectedSeal.Id);
    }
}
