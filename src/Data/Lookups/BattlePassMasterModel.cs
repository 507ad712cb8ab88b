/*
 * Looks up battle passes and the rows that hang on them, and picks the passes that run at the
 * current server time. Courses are found by the code of the pass, but levels and reward items by
 * group codes, so a caller needs the right group code for those. The lookups by code read indexes
 * built in the constructor, while the current passes are filtered anew on each call.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Battle passes with their courses, levels and rewards. Unknown codes aren't logged.</summary>
public sealed class BattlePassMasterModel : MasterModel
{
    readonly MasterTable<BattlePassMaster> _battlePassMasters;

    readonly MasterIndex<string, BattlePassMaster> _battlePassMasterDic;
    readonly MasterIndex<string, IReadOnlyList<BattlePassCourseMaster>> _battlePassCodeToBattlePassCourseMasterDic;
    /// <summary>
    /// The key is the GroupCode of the level rows, not the code of a pass.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<BattlePassLevelMaster>> _battlePassLevelGroupCodeToBattlePassLevelMasterDic;

    readonly MasterIndex<string, IReadOnlyList<BattlePassRewardItemMaster>> _battlePassRewardItemGroupCodeToBattlePassRewardItemMasterDic;

    public BattlePassMasterModel()
    {
        _battlePassMasters = Table<BattlePassMaster>();
        _battlePassMasterDic = _battlePassMasters.ByKey(row => row.Code);
        _battlePassCodeToBattlePassCourseMasterDic = Table<BattlePassCourseMaster>().ByParent(row => row.BattlePassCode);
        _battlePassLevelGroupCodeToBattlePassLevelMasterDic = Table<BattlePassLevelMaster>().ByParent(row => row.GroupCode);
        _battlePassRewardItemGroupCodeToBattlePassRewardItemMasterDic = Table<BattlePassRewardItemMaster>().ByParent(row => row.GroupCode);
    }

    public BattlePassMaster? GetBattlePassMaster(string? battlePassCode) => _battlePassMasterDic.Get(battlePassCode);

    public IReadOnlyList<BattlePassCourseMaster>? GetBattlePassCourseMastersByBattlePassCode(string? battlePassCode) =>
        _battlePassCodeToBattlePassCourseMasterDic.Get(battlePassCode);

    public IReadOnlyList<BattlePassLevelMaster>? GetBattlePassLevelMastersByLevelGroupCode(string? groupCode) =>
        _battlePassLevelGroupCodeToBattlePassLevelMasterDic.Get(groupCode);

    public IReadOnlyList<BattlePassRewardItemMaster>? GetBattlePassRewardItemMastersByItemGroupCode(string? groupCode) =>
        _battlePassRewardItemGroupCodeToBattlePassRewardItemMasterDic.Get(groupCode);

    /// <summary>
    /// Gives an empty list, not null, when no pass is running.
    /// </summary>
    public IReadOnlyList<BattlePassMaster> GetCurrentBattlePassMasters()
    {
        // Read once, so that both bounds of all rows are compared with the same instant.
        var now = ServerTime.Now;
        // Both bounds are inclusive: a pass that ends at 12:00:00 is still current at exactly
        // 12:00:00, together with one that begins at that instant.
        return [.. _battlePassMasters.Rows.Where(row => row.BeginningAtDateTime <= now && now <= row.EndAtDateTime)];
    }

    /// <summary>Returns the current pass of this kind. If two overlap, the first in the table.</summary>
    public BattlePassMaster? GetCurrentBattlePassMastersByKind(BattlePassMaster.BattlePassKindEnum kind) =>
        GetCurrentBattlePassMasters().FirstOrDefault(row => row.Kind == kind);
}
