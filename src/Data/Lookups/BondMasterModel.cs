/*
 * Looks up the bond of a unit and the levels, requirements, statuses and dialogs that belong to
 * bonds. The constructor builds one index per table, and the public getters all go through
 * GetOrFirst, which supplies the fallback. Levels, statuses and dialogs come as dictionaries by
 * level, so a caller first gets the group and then picks the level in it.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// The bonds with the units. For an unknown code, the lookups log an error and return the first entry of the table, since callers rely on a
/// result. They return null only before the table is loaded.
/// </summary>
public sealed class BondMasterModel : MasterModel
{
    readonly MasterIndex<string, BondMaster> _bondMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, BondLevelMaster>> _bondLevelMasterDic;
    /// <summary>
    /// A plain list, unlike its neighbours, because the rows of one bond level are not told apart
    /// by a further key.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<BondLevelRequiredMaster>> _bondLevelRequiredMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, BondStatusMaster>> _bondStatusMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, BondDialogMaster>> _bondDialogMasterDic;

    public BondMasterModel()
    {
        // Keyed by the unit, not by the bond's own code, so a unit is expected to have one bond
        // row.
        _bondMasterDic = Table<BondMaster>().ByKey(r => r.UnitCode);
        _bondLevelMasterDic = Table<BondLevelMaster>().ByParent(r => r.GroupCode, r => r.Level);
        _bondLevelRequiredMasterDic = Table<BondLevelRequiredMaster>().ByParent(r => r.BondLevelCode);
        _bondStatusMasterDic = Table<BondStatusMaster>().ByParent(r => r.GroupCode, r => r.Level);
        _bondDialogMasterDic = Table<BondDialogMaster>().ByParent(r => r.BondCode, r => r.Level);
    }

    public BondMaster? GetBondMasterByUnitCode(string? unitCode) =>
        GetOrFirst(
            _bondMasterDic,
            unitCode,
            Miss.Error("<color=\"yellow\">BondMasterModel.GetBondMasterByUnitCode: ", " の BondMaster が見つかりませんでした。</color>")
        );

    public IReadOnlyDictionary<int, BondLevelMaster>? GetBondLevelMastersByLevelGroupCode(string? levelGroupCode) =>
        GetOrFirst(
            _bondLevelMasterDic,
            levelGroupCode,
            Miss.Error("<color=\"yellow\">BondMasterModel.GetBondLevelMasters: ", " の BondLevelMaster が見つかりませんでした。</color>")
        );

    public IReadOnlyList<BondLevelRequiredMaster>? GetBondLevelRequiredMastersByLevelCode(string? bondLevelCode) =>
        GetOrFirst(
            _bondLevelRequiredMasterDic,
            bondLevelCode,
            Miss.Error(
                "<color=\"yellow\">BondMasterModel.GetBondLevelRequiredMasters: ",
                " の BondLevelRequiredMaster が見つかりませんでした。</color>"
            )
        );

    public IReadOnlyDictionary<int, BondStatusMaster>? GetBondStatusMastersByStatusGroupCode(string? statusGroupCode) =>
        GetOrFirst(
            _bondStatusMasterDic,
            statusGroupCode,
            Miss.Error("<color=\"yellow\">BondMasterModel.GetBondStatusMasters: ", " の BondStatusMaster が見つかりませんでした。</color>")
        );

    public IReadOnlyDictionary<int, BondDialogMaster>? GetBondDialogMastersByBondCode(string? bondCode) =>
        GetOrFirst(
            _bondDialogMasterDic,
            bondCode,
            Miss.Error("<color=\"yellow\">BondMasterModel.GetBondDialogMasters: ", " の BondDialogMaster が見つかりませんでした。</color>")
        );

    /// <summary>
    /// Get receives the miss text first, so the miss is reported even though the caller still gets
    /// a value. The fallback is the first value of the whole index: for the grouped indexes that is
    /// a complete group, not a single row. With groups A and B in that order, an unknown code C
    /// yields all levels of A, so a result does not prove that the code exists. An empty index
    /// gives null.
    /// </summary>
    static TValue? GetOrFirst<TValue>(MasterIndex<string, TValue> index, string? code, Miss miss)
        where TValue : class => index.Get(code, miss) ?? index.Map.Values.FirstOrDefault();
}
