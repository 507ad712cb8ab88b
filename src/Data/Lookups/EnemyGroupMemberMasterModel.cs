/*
 * Looks up the members of enemy groups and how often each enemy occurs in a group. One table feeds
 * three indexes: single members by code, members by group, and counts by group. The counts are
 * built by Count, which folds the member rows into a dictionary per group, so a lookup does no
 * counting.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The enemies of each formation.</summary>
public sealed class EnemyGroupMemberMasterModel : MasterModel
{
    readonly MasterTable<EnemyGroupMemberMaster> _enemyGroupMemberMasters;
    readonly MasterIndex<string, EnemyGroupMemberMaster> _enemyGroupMemberMasterDic;
    readonly MasterIndex<string, IReadOnlyList<EnemyGroupMemberMaster>> _enemyGroupMemberMastersDic;
    /// <summary>
    /// Outer key is the group code, inner key the enemy's unit code. The inner dictionary is
    /// ordered because the order of appearance is part of the result.
    /// </summary>
    readonly MasterIndex<string, OrderedDictionary<string, int>> _memberUnitCodeAndCountByGroupCode;

    public EnemyGroupMemberMasterModel()
    {
        _enemyGroupMemberMasters = Table<EnemyGroupMemberMaster>();
        _enemyGroupMemberMasterDic = _enemyGroupMemberMasters.ByKey(r => r.Code);
        _enemyGroupMemberMastersDic = _enemyGroupMemberMasters.ByParent(r => r.EnemyGroupCode);
        _memberUnitCodeAndCountByGroupCode = _enemyGroupMemberMasters.Index<string, OrderedDictionary<string, int>>(Count);
    }

    public IReadOnlyList<EnemyGroupMemberMaster> EnemyGroupMemberMasters => _enemyGroupMemberMasters.Rows;

    public EnemyGroupMemberMaster? GetEnemyGroupMemberMaster(string? code) =>
        _enemyGroupMemberMasterDic.Get(
            code,
            Miss.Error(
                "EnemyGroupMemberMasterModel.GetEnemyGroupMemberMaster: code=",
                " のエネミーグループメンバーマスターが見つかりません"
            )
        );

    public IReadOnlyList<EnemyGroupMemberMaster>? GetEnemyGroupMemberMastersByGroupCode(string? groupCode) =>
        _enemyGroupMemberMastersDic.Get(
            groupCode,
            Miss.Error(
                "EnemyGroupMemberMasterModel.GetEnemyGroupMemberMastersByGroupCode: groupCode=",
                " のエネミーグループメンバーマスターが見つかりません"
            )
        );

    /// <summary>Returns how many of each enemy a group has, in the order of their first appearance.</summary>
    public IReadOnlyDictionary<string, int>? GetMemberUnitCodeAndCountByGroupCode(string? groupCode) =>
        _memberUnitCodeAndCountByGroupCode.Get(
            groupCode,
            Miss.Error(
                "EnemyGroupMemberMasterModel.GetMemberUnitCodeAndCountByGroupCode: groupCode=",
                " のエネミーグループメンバーマスターが見つかりません"
            )
        );

    /// <summary>
    /// Adds one member row to the counts of its group. A row stands for one enemy, so an enemy that
    /// appears three times in a group needs three rows.
    /// </summary>
    static void Count(OrderedDictionary<string, OrderedDictionary<string, int>> groups, EnemyGroupMemberMaster member)
    {
        // The first member of a group creates its dictionary, so a group without members has no
        // entry and counts as a miss.
        if (!groups.TryGetValue(member.EnemyGroupCode, out var counts))
            groups.Add(member.EnemyGroupCode, counts = []);
        // A new enemy starts from 0. Members A, B, A give A 2, B 1: raising the count of an
        // existing key does not move it.
        counts[member.EnemyUnitCode] = counts.GetValueOrDefault(member.EnemyUnitCode) + 1;
    }
}
