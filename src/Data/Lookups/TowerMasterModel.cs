/*
 * Works out which quest belongs to a level of a tower, and which reward to feature there.
 * GetQuestTableMaster goes from the tower to its quest group row for the level, and from there to
 * a table of normal and boss quests, where the level's place in the cycle picks one. Group rows
 * and pick-up rewards apply from their own level upwards until a higher row takes over.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Towers, and the quest on each of their floors.</summary>
public sealed class TowerMasterModel : MasterModel
{
    readonly MasterTable<TowerMaster> _towerMasters;
    readonly MasterTable<TowerQuestTableMaster> _towerQuestTableMasters;
    readonly MasterTable<TowerQuestGroupMaster> _towerQuestGroupMasters;
    readonly MasterTable<TowerRewardPickUpMaster> _towerRewardPickUpMasters;

    readonly MasterIndex<string, TowerMaster> _towerMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, TowerQuestGroupMaster>> _towerQuestGroupMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, TowerQuestTableMaster>> _towerNormalQuestTableMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, TowerQuestTableMaster>> _towerBossQuestTableMasterDic;
    readonly MasterIndex<string, IReadOnlyList<TowerRewardPickUpMaster>> _towerRewardPickUpMastersDic;

    public TowerMasterModel()
    {
        _towerMasters = Table<TowerMaster>();
        _towerMasterDic = _towerMasters.ByKey(row => row.Code);
        _towerQuestTableMasters = Table<TowerQuestTableMaster>();
        // Normal and boss quests share one table but get separate indexes, so both kinds may use
        // the same Index within a group. Two rows of the same kind, group and Index make loading
        // throw.
        _towerNormalQuestTableMasterDic = QuestTables(TowerQuestTableMaster.KIND.Normal);
        _towerBossQuestTableMasterDic = QuestTables(TowerQuestTableMaster.KIND.Boss);
        _towerQuestGroupMasters = Table<TowerQuestGroupMaster>();
        _towerQuestGroupMasterDic = _towerQuestGroupMasters.ByParent(row => row.GroupCode, row => row.FromLevel);
        _towerRewardPickUpMasters = Table<TowerRewardPickUpMaster>();
        _towerRewardPickUpMastersDic = _towerRewardPickUpMasters.ByParent(row => row.TowerCode);

        // Uses the table field, which must therefore be assigned before the first call.
        MasterIndex<string, IReadOnlyDictionary<int, TowerQuestTableMaster>> QuestTables(TowerQuestTableMaster.KIND kind) =>
            _towerQuestTableMasters.ByParent(row => row.GroupCode, row => row.Index, where: row => row.Kind == kind);
    }

    public IReadOnlyList<TowerMaster> TowerMasers => _towerMasters.Rows;
    public IReadOnlyList<TowerQuestTableMaster> TowerQuestTableMasters => _towerQuestTableMasters.Rows;
    public IReadOnlyList<TowerQuestGroupMaster> TowerQuestGroupMasters => _towerQuestGroupMasters.Rows;

    public TowerMaster? GetMaster(string? towerCode) =>
        _towerMasterDic.Get(towerCode, Miss.Error("TowerMasterModel.GetMaster: towerCode=", " のタワーマスターが見つかりません"));

    /// <summary>Returns the row for a level: the one with the highest starting level that isn't above it.</summary>
    public TowerQuestGroupMaster? GetQuestGroupMaster(string? groupCode, int level)
    {
        // With rows starting at levels 1, 11 and 21, level 15 gets the row of 11. An unknown group
        // and a level below the first row both give null and share the error below.
        var group = _towerQuestGroupMasterDic.Get(groupCode)?.Values.Where(row => row.FromLevel <= level).MaxBy(row => row.FromLevel);
        if (group is null)
            Log.Error($"TowerMasterModel.GetQuestGroupMaster: groupCode={groupCode} level={level} のTowerQuestGroupMasterが見つかりません");
        return group;
    }

    /// <summary>
    /// The floors cycle through all normal quests followed by one boss, and the bosses take turns. Floors count from the bottom of the
    /// tower, even if the quest table changes on the way up.
    /// </summary>
    public TowerQuestTableMaster? GetQuestTableMaster(string? towerCode, int level)
    {
        // Both lookups log their own misses, so nothing more is logged here.
        if (GetMaster(towerCode) is not { } tower || GetQuestGroupMaster(tower.QuestTableGroupCode, level) is not { } group)
            return null;
        if (Find(group.TowerQuestTableCode) is { } table)
            return table;
        Log.Error($"TowerMasterModel.GetQuestTableMaster: towerCode={towerCode} level={level} のTowerQuestTableMasterが見つかりません");
        return null;

        TowerQuestTableMaster? Find(string code)
        {
            if (_towerNormalQuestTableMasterDic.Get(code) is not { } normal)
                return null;
            // One cycle is the normal quests plus one boss. With 4 normal quests, level 7 gives
            // cycle 1 and place 2, the normal quest with Index 2; level 10 gives cycle 2 and place
            // 0, a boss floor.
            var (cycle, place) = Math.DivRem(level, normal.Count + 1);
            // Places start at 1, so the Index values must run from 1 without gaps. A gap gives
            // null, which the caller logs.
            if (place != 0)
                return normal.GetValueOrDefault(place);
            if (_towerBossQuestTableMasterDic.Get(code) is not { } bosses)
                return null;
            // A group is only in the index if it has a row, so the count isn't zero. With 3
            // bosses, cycles 1, 2 and 3 give turns 1, 2 and 0, and turn 0 stands for the last
            // boss, Index 3.
            var turn = cycle % bosses.Count;
            return bosses.GetValueOrDefault(turn == 0 ? bosses.Count : turn);
        }
    }

    public TowerRewardPickUpMaster? GetRewardPickUpMaster(string? towerCode, int level)
    {
        // Only a table that was never loaded is reported. A tower without rewards, or a level
        // below its first one, gives null silently.
        if (!_towerRewardPickUpMasters.HasArrived)
            Log.Error("TowerRewardPickUpMasterが見つかりません");
        return _towerRewardPickUpMastersDic.Get(towerCode)?.Where(row => row.Level <= level).MaxBy(row => row.Level);
    }
}
