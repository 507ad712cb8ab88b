/*
 * Adds an enemy's master data to the common unit state, with a fallback for each value read from
 * it, since the master may be null.
 */
namespace Tarvo.Model.Battle;

public sealed class EnemyUnitModel : BaseUnitModel
{
    EnemyUnitMaster? _enemyUnitMaster;

    public BattleEnemyUnitDTO? BattleEnemyUnitDTO => BattleUnitDTO as BattleEnemyUnitDTO;
    public bool IsBoss => _enemyUnitMaster?.IsBoss ?? false;
    public UnitEnum.ELEMENT Element => _enemyUnitMaster?.ElementType ?? default;
    /// <summary>
    /// Falls back to the name in the battle data when there is no master.
    /// </summary>
    public string Name => _enemyUnitMaster?.Name ?? BattleEnemyUnitDTO?.Name ?? "";
    public string IconAssetName => _enemyUnitMaster?.IconName ?? "";
    public string RepulseEffectName => _enemyUnitMaster?.RepulseEffectName ?? "";
    public string RepulseSEName => _enemyUnitMaster?.RepulseSEName ?? "";

    public void SetMasterData(EnemyUnitMaster? enemyUnitMaster)
    {
        _enemyUnitMaster = enemyUnitMaster;
        BattleSDName = enemyUnitMaster?.BattleSDName ?? "";
    }
}
