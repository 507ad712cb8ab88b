/*
 * Gives the pattern rows of all enemies, or those of one enemy through an index by its unit code.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The abilities that enemies use.</summary>
public sealed class EnemyPatternMasterModel : MasterModel
{
    readonly MasterTable<EnemyPatternMaster> _enemyPatternMasters;
    readonly MasterIndex<string, IReadOnlyList<EnemyPatternMaster>> _enemyUnitCodeDic;

    public EnemyPatternMasterModel()
    {
        _enemyPatternMasters = Table<EnemyPatternMaster>();
        _enemyUnitCodeDic = _enemyPatternMasters.ByParent(r => r.EnemyUnitCode);
    }

    public IReadOnlyList<EnemyPatternMaster> EnemyPatternMasters => _enemyPatternMasters.Rows;

    /// <summary>
    /// Having no patterns is not reported as a miss; the caller gets an empty list and can
    /// enumerate it directly.
    /// </summary>
    internal IReadOnlyList<EnemyPatternMaster> GetByEnemyUnitCode(string? code) => _enemyUnitCodeDic.Get(code) ?? [];
}
