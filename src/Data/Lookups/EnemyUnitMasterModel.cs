/*
 * Looks up enemies by code, singly or in bulk, and passes requests for their patterns on to
 * EnemyPatternMasterModel.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The enemies of the quests.</summary>
public sealed class EnemyUnitMasterModel : MasterModel
{
    readonly MasterTable<EnemyUnitMaster> _enemyUnitMasters;
    readonly MasterIndex<string, EnemyUnitMaster> _enemyUnitMasterDic;

    /// <summary>
    /// Not assigned in this class; it must be set through the attribute before
    /// GetEnemyPatternMasters is called.
    /// </summary>
    [Shared]
    readonly EnemyPatternMasterModel _enemyPatternMasterModel;

    public EnemyUnitMasterModel()
    {
        _enemyUnitMasters = Table<EnemyUnitMaster>();
        _enemyUnitMasterDic = _enemyUnitMasters.ByKey(r => r.Code);
    }

    public IReadOnlyList<EnemyUnitMaster> EnemyUnitMasters => _enemyUnitMasters.Rows;

    public EnemyUnitMaster? GetEnemyUnitMaster(string? code) =>
        _enemyUnitMasterDic.Get(
            code,
            Miss.Error("EnemyUnitMasterModel.GetEnemyUnitMaster: code=", " のエネミーユニットマスターが見つかりません")
        );

    /// <summary>
    /// Unknown codes are reported and dropped, so the result can be shorter than the input and must
    /// not be matched to it by position. Codes A, X, B with X unknown give two rows. Repeated codes
    /// give repeated rows, and null gives an empty list.
    /// </summary>
    public IReadOnlyList<EnemyUnitMaster> GetEnemyUnitMasters(IEnumerable<string>? codes) =>
        [.. (codes ?? []).Select(GetEnemyUnitMaster).OfType<EnemyUnitMaster>()];

    /// <summary>The abilities that an enemy uses.</summary>
    public IReadOnlyList<EnemyPatternMaster> GetEnemyPatternMasters(string? code) => _enemyPatternMasterModel.GetByEnemyUnitCode(code);
}
