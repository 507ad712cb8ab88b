using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>What follows from a unit's growth. The server and the client both ask here: a step shows before the server has heard of it.</summary>
public sealed partial class UnitDTO
{
    /// <summary>
    /// Sets the values that the unit has from its growth. It runs for every unit when the server starts, and whenever one grows or is
    /// only shown.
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

    /// <summary>The passive abilities that a unit has learnt by these steps, by code.</summary>
    public static IEnumerable<string> AttainmentPassives(IEnumerable<UnitAttainmentStatusMaster> masters, int attainmentCount) =>
        masters.Where(master => master.AttainmentCount <= attainmentCount).SelectMany(master => master.PassiveAbilityCodes);

    /// <summary>The passive abilities that a bond of this level brings, by code.</summary>
    public static IEnumerable<string> BondPassives(IEnumerable<BondStatusMaster> masters, int bondLevel) =>
        masters
            .Where(master => master.Kind == StatusType.BOND_STATUS.Passive && master.Level <= bondLevel)
            .Select(master => master.kindCode);

    /// <summary>
    /// This unit with the growth of another, which has its masters. All else stays. The masters and the status are still those of before.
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
