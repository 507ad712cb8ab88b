using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

public sealed partial class UnitDTO
{
    /// <summary>
    /// Builds a unit without the server: one the player does not own, at a chosen or (<paramref name="isMax"/>) the highest growth,
    /// or a growth step shown before it is sent. An attainment count of -1 means the last step. It has no masters attached yet.
    /// </summary>
    public static UnitDTO ForDummy(
        UnitMaster unitMaster,
        UnitLevelStatusMaster unitLevelStatusMaster,
        IReadOnlyList<UnitAttainmentStatusMaster> unitAttainmentStatusMasters,
        UnitEvolutionStatusMaster unitEvolutionStatusMaster,
        int attainmentCount,
        IReadOnlyList<ActiveAbilityMaster>? specialAbilityMasters,
        IReadOnlyList<ActiveAbilityMaster>? normalAbilityMasters,
        IReadOnlyList<string>? leaderPassiveAbilityCodes,
        EquipmentMaster? equipmentMaster,
        IReadOnlyList<EquipmentStatusMaster>? equipmentStatusMasters,
        int bondLevel,
        IReadOnlyList<BondStatusMaster>? bondStatusMasters,
        bool isMax,
        long id,
        int equipmentLevel,
        bool isFavorite,
        IReadOnlyList<string> perkPassiveAbilityCodes,
        int perkLevel
    )
    {
        var attainment =
            attainmentCount == -1
                ? unitAttainmentStatusMasters[^1]
                : unitAttainmentStatusMasters.First(master => master.AttainmentCount == attainmentCount);

        List<EquipmentDTO> equipment = [];
        EquipmentStatusMaster? equipmentStatus = null;
        if ((equipmentLevel >= 0 || isMax) && equipmentMaster is not null && equipmentStatusMasters is { Count: > 0 })
        {
            if (isMax)
                equipmentLevel = equipmentStatusMasters.Max(master => master.Level);
            equipmentStatus = equipmentStatusMasters.FirstOrDefault(master => master.Level == equipmentLevel);
            equipment.Add(EquipmentDTO.ForDummy(equipmentMaster, equipmentStatusMasters, equipmentLevel));
        }

        return new()
        {
            Id = id,
            UnitCode = unitMaster.Code,
            BaseHp = attainment.Hp + unitLevelStatusMaster.HP + unitEvolutionStatusMaster.Hp + Worn(StatusType.TYPE.Hp),
            BaseMp = attainment.Mp + unitLevelStatusMaster.MP + unitEvolutionStatusMaster.Mp + Worn(StatusType.TYPE.Mp),
            BaseOffense =
                attainment.Offense + unitLevelStatusMaster.Offense + unitEvolutionStatusMaster.Offense + Worn(StatusType.TYPE.Offense),
            BaseDefenseRatio =
                attainment.DefenseRatio
                + unitLevelStatusMaster.DefenseRatio
                + unitEvolutionStatusMaster.DefenseRatio
                + Worn(StatusType.TYPE.DefenseRatio),
            BaseIntellect =
                attainment.Intellect
                + unitLevelStatusMaster.Intellect
                + unitEvolutionStatusMaster.Intellect
                + Worn(StatusType.TYPE.Intellect),
            BaseAgility =
                attainment.Agility + unitLevelStatusMaster.Agility + unitEvolutionStatusMaster.Agility + Worn(StatusType.TYPE.Agility),
            BaseCriticalRatio =
                attainment.CriticalRatio
                + unitLevelStatusMaster.CriticalRatio
                + unitEvolutionStatusMaster.CriticalRatio
                + Worn(StatusType.TYPE.CriticalRatio),
            BaseCriticalDamageRatio =
                attainment.CriticalDamageRatio
                + unitLevelStatusMaster.CriticalDamageRatio
                + unitEvolutionStatusMaster.CriticalDamageRatio
                + Worn(StatusType.TYPE.CriticalDamageRatio),
            Level = unitLevelStatusMaster.Level,
            EvolutionCount = unitEvolutionStatusMaster.EvolutionCount,
            AttainmentCount = attainment.AttainmentCount,
            Equipment = equipment,
            SpecialActiveAbilities = Abilities(specialAbilityMasters, unitMaster.InitialSpecialAbilityCodes),
            NormalActiveAbilities = Abilities(normalAbilityMasters, unitMaster.InitialActiveAbilityCodes),
            NormalPassiveAbilities =
            [
                .. AttainmentPassives(unitMaster, unitAttainmentStatusMasters, attainmentCount, isMax)
                    .Concat(BondPassives(bondStatusMasters ?? [], bondLevel, isMax))
                    .Select(PassiveAbilityDTO.ForDummy),
            ],
            LeaderPassiveAbilities =
            [
                .. (leaderPassiveAbilityCodes ?? unitMaster.InitialLeaderAbilityCodes).Select(PassiveAbilityDTO.ForDummy),
            ],
            PerkPassiveAbilityCodes = perkPassiveAbilityCodes,
            PerkLevel = perkLevel,
            IsFavorite = isFavorite,
            BondLevel = isMax && bondStatusMasters is [.., var last] ? last.Level : bondLevel,
        };

        int Worn(StatusType.TYPE type) => equipmentStatus?.GetStatusInteger(type) ?? 0;
    }

    /// <summary>
    /// This unit with the levels, abilities and figures of another. All else stays, also what is added to the record later. The masters
    /// and the status are still those of before.
    /// </summary>
    public UnitDTO GrownTo(UnitDTO target)
    {
        var unit = (UnitDTO)MemberwiseClone();
        unit.BaseHp = target.BaseHp;
        unit.BaseMp = target.BaseMp;
        unit.BaseOffense = target.BaseOffense;
        unit.BaseDefenseRatio = target.BaseDefenseRatio;
        unit.BaseIntellect = target.BaseIntellect;
        unit.BaseAgility = target.BaseAgility;
        unit.BaseCriticalRatio = target.BaseCriticalRatio;
        unit.BaseCriticalDamageRatio = target.BaseCriticalDamageRatio;
        unit.Level = target.Level;
        unit.EvolutionCount = target.EvolutionCount;
        unit.AttainmentCount = target.AttainmentCount;
        unit.NormalActiveAbilities = target.NormalActiveAbilities;
        unit.SpecialActiveAbilities = target.SpecialActiveAbilities;
        unit.NormalPassiveAbilities = target.NormalPassiveAbilities;
        unit.Equipment = target.Equipment;
        unit.BondLevel = target.BondLevel;
        return unit;
    }

    static List<ActiveAbilityDTO> Abilities(IReadOnlyList<ActiveAbilityMaster>? masters, IReadOnlyList<string> initialCodes) =>
        masters is null ? [.. initialCodes.Select(ActiveAbilityDTO.ForDummy)] : [.. masters.Select(ActiveAbilityDTO.ForDummy)];

    /// <summary>The passives of the steps reached. Without a count the unit lacks those of its last step, or its last two.</summary>
    static IEnumerable<string> AttainmentPassives(
        UnitMaster unitMaster,
        IReadOnlyList<UnitAttainmentStatusMaster> masters,
        int attainmentCount,
        bool isMax
    )
    {
        if (attainmentCount >= 0)
            return masters.Where(master => master.AttainmentCount <= attainmentCount).SelectMany(master => master.PassiveAbilityCodes);
        var ahead =
            isMax ? 0
            : unitMaster.Rarity < 3 ? 2
            : 1;
        return masters.SelectMany(master => master.PassiveAbilityCodes).SkipLast(ahead);
    }

    static IEnumerable<string> BondPassives(IReadOnlyList<BondStatusMaster> masters, int bondLevel, bool isMax)
    {
        var passives = masters.Where(master => master.Kind == StatusType.BOND_STATUS.Passive).ToList();
        return passives.Select(master => master.kindCode).SkipLast(isMax ? 0 : passives.Count(master => master.Level > bondLevel));
    }
}
