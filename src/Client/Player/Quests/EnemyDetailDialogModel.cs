/*
 * Hands the enemy detail dialog its list and starting position, which SetData replaces together so
 * that they match; the caller has to pass an index that fits the list.
 */
using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The enemies to browse, and the one to start with.</summary>
public sealed class EnemyDetailDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.EnemyDetail;

    public IReadOnlyList<EnemyUnitMaster> EnemyUnitMasters { get; private set; } = [];
    public int FirstIndex { get; private set; }

    public void SetData(IReadOnlyList<EnemyUnitMaster> enemyUnitMasters, int firstIndex) =>
        (EnemyUnitMasters, FirstIndex) = (enemyUnitMasters, firstIndex);
}
