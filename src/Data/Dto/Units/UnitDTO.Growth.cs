using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>
/// The values that follow from a unit's growth. Server and client share them, since the client shows a step before the server knows it.
/// </summary>
public sealed partial class UnitDTO
{
    /// <summary>
    /// Sets the values that depend on the unit's growth. Runs for every unit when the server starts, and whenever one grows or is shown.
    /// </summary>
    /// <param name="equipment">Null for a unit without equipment.</param>
    public void Reckon(
        UnitLevelStatusMaster level,
        UnitAttainmentStatusMaster attainment,
        UnitEvolutionStatusMaster evolution,
        EquipmentStatusMaster? equipment
    )
    {
        equipment ??= new();
        BaseHp = level.HP + attainment.Hp + evolution.Hp + equipment.Hp;
        BaseMp = level.MP + attainment.Mp + evolution.Mp + equipment.Mp;
        BaseOffense = level.Offense + attainment.Offense + evolution.Offense + equipment.Offense;
        BaseDefenseRatio = level.DefenseRatio + attainment.DefenseRatio + evolution.DefenseRatio + equipment.DefenseRatio;
        BaseIntellect = level.Intellect + attainment.Intellect + evolution.Intellect + equipment.Intellect;
        BaseAgility = level.Agility + attainment.Agility + evolution.Agility + equipment.Agility;
        BaseCriticalRatio = level.CriticalRatio + attainment.CriticalRatio + evolution.CriticalRatio + equipment.CriticalRatio;
        BaseCriticalDamageRatio =
            level.CriticalDamageRatio + attainment.CriticalDamageRatio + evolution.CriticalDamageRatio + equipment.CriticalDamageRatio;
    }

    /// <summary>Returns the codes of the passive abilities that a unit has learnt with these steps.</summary>
    public static IEnumerable<string> AttainmentPassives(IEnumerable<UnitAttainmentStatusMaster> masters, int attainmentCount) =>
        masters.Where(master => master.AttainmentCount <= attainmentCount).SelectMany(master => master.PassiveAbilityCodes);

    /// <summary>Returns the codes of the passive abilities that a bond of this level gives.</summary>
    public static IEnumerable<string> BondPassives(IEnumerable<BondStatusMaster> masters, int bondLevel) =>
        masters
            .Where(master => master.Kind == StatusType.BOND_STATUS.Passive && master.Level <= bondLevel)
            .Select(master => master.kindCode);

    /// <summary>
    /// Returns a copy with the growth of another unit, which must have its master tables. The copy keeps its old master tables and status.
    /// </summary>
    public UnitDTO GrownTo(UnitDTO target)
    {
        var unit = (UnitDTO)MemberwiseClone();
        unit.Level = target.Level;
        unit.EvolutionCount = target.EvolutionCount;
        unit.AttainmentCount = target.AttainmentCount;
        unit.NormalActiveAbilities = target.NormalActiveAbilities;
        unit.SpecialActiveAbilities = target.SpecialActiveAbilities;
        unit.NormalPassiveAbilities = target.NormalPassiveAbilities;
        unit.Equipment = target.Equipment;
        unit.BondLevel = target.BondLevel;
        unit.Reckon(
            target.CurrentLevelStatusMaster,
            target.CurrentAttainmentStatusMaster,
            target.CurrentEvolutionStatusMaster,
            target.CurrentEquipment?.NowStatusMaster
        );
        return unit;
    }
}
