/*
 * Groups the enemies of a battle by wave, from a list of records. Initialize drops the units of
 * the last battle before it fills both collections, which share the same unit objects.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>All enemies of the battle, by wave.</summary>
public sealed class EnemyPartyModel : BaseBattleModel
{
    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Inject]
    readonly BuffMasterModel _buffMasterModel;

    public SortedDictionary<int, List<EnemyUnitModel>> WaveUnits { get; } = [];

    /// <summary>The boss of each wave that has one.</summary>
    public Dictionary<int, EnemyUnitModel> BossUnits { get; } = [];

    public void Initialize(IReadOnlyList<BattleEnemyUnitDTO> enemyUnitDTOs)
    {
        ReleaseData();
        foreach (var record in enemyUnitDTOs)
        {
            var unit = new EnemyUnitModel();
            unit.Initialize(record, CoreModel, _buffMasterModel);
            unit.SetMasterData(_enemyUnitMasterModel.GetEnemyUnitMaster(record.EnemyUnitCode));
            if (!WaveUnits.TryGetValue(record.Wave, out var units))
                WaveUnits[record.Wave] = units = [];
            units.Add(unit);
            // TryAdd leaves an existing entry alone, so the first boss in the list stays if a wave
            // has several.
            if (unit.IsBoss)
                BossUnits.TryAdd(record.Wave, unit);
        }
    }

    /// <summary>
    /// Until the next Initialize, IsAllDead is then true, as no unit is left to be alive.
    /// </summary>
    public void ReleaseData()
    {
        WaveUnits.Clear();
        BossUnits.Clear();
    }

    /// <summary>Includes the enemies of later waves.</summary>
    public bool IsAllDead() => WaveUnits.Values.All(units => units.All(unit => !unit.IsAlive));

    /// <summary>
    /// Null for an unknown wave as well as for an unknown index.
    /// </summary>
    public EnemyUnitModel? Find(int wave, int battleIndex) =>
        WaveUnits.GetValueOrDefault(wave)?.Find(unit => unit.BattleIndex == battleIndex);
}
