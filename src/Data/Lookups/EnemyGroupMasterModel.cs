/*
 * Looks up enemy groups and counts the enemies in them. The group rows are indexed here, while the
 * members and their counts come from EnemyGroupMemberMasterModel, which also reports unknown group
 * codes for them.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The enemy formations of the quests, and how many of each enemy they have.</summary>
public sealed class EnemyGroupMasterModel : MasterModel
{
    readonly MasterTable<EnemyGroupMaster> _enemyGroupMasters;
    readonly MasterIndex<string, EnemyGroupMaster> _enemyGroupMasterDic;

    /// <summary>
    /// Nothing in this class assigns the field, so it has to be set through the attribute before a
    /// member lookup is called.
    /// </summary>
    [Shared]
    readonly EnemyGroupMemberMasterModel _enemyGroupMemberMasterModel;

    public EnemyGroupMasterModel()
    {
        _enemyGroupMasters = Table<EnemyGroupMaster>();
        _enemyGroupMasterDic = _enemyGroupMasters.ByKey(r => r.Code);
    }

    public IReadOnlyList<EnemyGroupMaster> EnemyGroupMasters => _enemyGroupMasters.Rows;

    public EnemyGroupMaster? GetEnemyGroupMaster(string? code) =>
        _enemyGroupMasterDic.Get(
            code,
            Miss.Error("EnemyGroupMasterModel.GetEnemyGroupMaster: code=", " のエネミーグループマスターが見つかりません")
        );

    public IReadOnlyList<EnemyGroupMemberMaster>? GetEnemyGroupMemberMasters(string? code) =>
        _enemyGroupMemberMasterModel.GetEnemyGroupMemberMastersByGroupCode(code);

    public IReadOnlyDictionary<string, int>? GetMemberUnitCodeAndCountByGroupCode(string? groupCode) =>
        _enemyGroupMemberMasterModel.GetMemberUnitCodeAndCountByGroupCode(groupCode);

    /// <summary>Returns how many of each enemy the groups have in total. A group that is given twice counts twice.</summary>
    public IReadOnlyDictionary<string, int> GetMemberUnitCodeAndCountByGroupCodes(IEnumerable<string>? groupCodes)
    {
        // Adds up the counts group by group and keeps the enemies in the order in which they first
        // turn up. Groups with A 2, B 1 and then B 3, C 1 give A 2, B 4, C 1. A null list gives an
        // empty result, and an unknown group adds nothing.
        var counts = new OrderedDictionary<string, int>();
        foreach (var groupCode in groupCodes ?? [])
        foreach (var (unitCode, count) in GetMemberUnitCodeAndCountByGroupCode(groupCode) ?? new Dictionary<string, int>())
            counts[unitCode] = counts.GetValueOrDefault(unitCode) + count;
        return counts;
    }
}
