/*
 * Hands a dialog the enemy masters, a count looked up by string key, and the codes of event
 * enemies.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The enemies of a quest and how many of each.</summary>
public sealed class EnemyInfoDialogData(
    IReadOnlyList<EnemyUnitMaster> enemyUnitMasters,
    IReadOnlyDictionary<string, int> enemyUnitCounts,
    IEnumerable<string> eventEnemyUnitCodes
) : DialogData
{
    /// <summary>
    /// All three collections are kept by reference, so later changes by the caller show here.
    /// </summary>
    public IReadOnlyList<EnemyUnitMaster> EnemyUnitMasters { get; } = enemyUnitMasters;
    public IReadOnlyDictionary<string, int> EnemyUnitCounts { get; } = enemyUnitCounts;
    public IEnumerable<string> EventEnemyUnitCodes { get; } = eventEnemyUnitCodes;
}
