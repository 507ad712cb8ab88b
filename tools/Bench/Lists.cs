/*
 * Times how long it takes to filter and sort 2,000 units and then 2,000 seals, against the length
 * of a frame at 60 a second. Run opens storage in a fresh folder and loads the master tables
 * first, because the units and seals are made from their codes. It then fills the models and hands
 * each list's update to Slowest, which reports the worst sort order. The filter model is shared by
 * both lists, so the order of the steps decides which settings a measurement sees.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Bench;

/// <summary>The lists of a collector must follow each letter of a search without a stutter.</summary>
static class Lists
{
    const int Count = 2000;
    const double Frame = 1000d / 60;

    public static IEnumerable<Ratio> Run()
    {
        var folder = Directory.CreateTempSubdirectory("tarvo-bench-").FullName;
        using var game = new HeadlessGame();
        Storage.Open(folder);
        ClientStart.Prepare();
        var shared = game.Stage.Shared;
        // The tables must be set up and their dictionaries created before the unit and seal
        // masters are read below.
        shared.Get<MastersAggregationModel>().Setup(MasterLoading.WorldFile());
        shared.Get<MastersAggregationModel>().CreateMasterDic();

        var units = shared.Get<UnitModel>();
        units.SetUnitsAtLogin(Units(units, shared.Get<UnitMasterModel>().UnitMasters));
        units.SetMasters();
        var seals = shared.Get<SealModel>();
        seals.SetSealsAtLogin(Seals(shared.Get<SealMasterModel>().Masters));
        seals.SetMasters();

        var filters = shared.Get<FilterSortModel>();
        filters.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList);
        var unitList = shared.Get<UnitListModel>();
        unitList.Initialize(SceneCodes.UnitList);
        yield return Slowest("units", FilterSortEnum.FILTER_KIND.Position, "前衛", "中衛", () => unitList.UpdateFilteredUnits(false));

        var sealList = shared.Get<SealListModel>();
        sealList.Initialize(SceneCodes.SealList, false);
        // This runs only after the units' result has been taken, so the search word affects the
        // seals alone.
        filters.SetSearchWord("の");
        yield return Slowest("seals", FilterSortEnum.FILTER_KIND.Rarity, "R", "SR", () => sealList.UpdateFilteredSeals(true));
        Directory.Delete(folder, recursive: true);

        Ratio Slowest(string what, FilterSortEnum.FILTER_KIND kind, string one, string other, Action update)
        {
            // Two values of one kind are switched on, at indexes 0 and 1, before any order is
            // measured.
            filters.SetFilter(kind, true, new(kind, one), one, 0);
            filters.SetFilter(kind, true, new(kind, other), other, 1);
            // Tuples compare by their first item, so Max picks the longest time and carries its
            // sort order along for the text.
            var (time, order) = Enum.GetValues<FilterSortEnum.SORT_KIND>().Select(Measure).Max();
            return new($"filtering and sorting {Count:N0} {what} / a frame", time / Frame, 1, $"{time:0.0} ms by {order}");

            (double, FilterSortEnum.SORT_KIND) Measure(FilterSortEnum.SORT_KIND order)
            {
                filters.SetSortKind(order);
                // One untimed update follows the change of order; the result is the median of the
                // 15 timed ones after it.
                update();
                return (Turns.Middle([.. Enumerable.Range(0, 15).Select(_ => Turns.Time(update))]), order);
            }
        }
    }

    static List<UnitDTO> Units(UnitModel model, IReadOnlyList<UnitMaster> masters) =>
        [
            .. Enumerable
                .Range(0, Count)
                .Select(i => model.GetDummyUnitByCode(masters[i % masters.Count].Code, i + 1, i % 40 + 1, 3, 1, 1, 0, -1, 0, [], 1)),
        ];

    /// <summary>
    /// Codes repeat when there are fewer masters than seals: with 300 masters, i = 300 takes the
    /// first code again, with Id 301 and Level 1. The list of masters must not be empty, because
    /// its count is the divisor.
    /// </summary>
    static List<SealDTO> Seals(IReadOnlyList<SealMaster> masters) =>
        [
            .. Enumerable
                .Range(0, Count)
                .Select(i => new SealDTO
                {
                    Id = i + 1,
                    SealCode = masters[i % masters.Count].Code,
                    Level = i % 10 + 1,
                }),
        ];
}
