/*
 * Builds units on the client from master rows alone. ForDummy picks the attainment row, fills in
 * abilities, passives and bond, adds the equipment and finally calls Reckon for the base values.
 * The helpers choose between given abilities and the initial ones, and decide which attainment
 * passives count as learnt.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

public sealed partial class UnitDTO
{
    /// <summary>
    /// Creates a unit without the server: one that the player doesn't own, with the chosen or (<paramref name="isMax"/>) the highest
    /// growth, or a preview of a growth step that hasn't been sent. An attainment count of -1 means the last step. No master tables are
    /// attached yet.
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
        // The last row stands for the last step, so the list must not be empty and must be sorted
        // by attainment count. Any other count needs a row of its own, or First throws.
        var attainment =
            attainmentCount == -1
                ? unitAttainmentStatusMasters[^1]
                : unitAttainmentStatusMasters.First(master => master.AttainmentCount == attainmentCount);

        // isMax affects only passives, bond and equipment. Level, evolution and attainment come
        // from the arguments, so a caller who wants the highest growth must pass those rows.
        var unit = new UnitDTO
        {
            Id = id,
            UnitCode = unitMaster.Code,
            Level = unitLevelStatusMaster.Level,
            EvolutionCount = unitEvolutionStatusMaster.EvolutionCount,
            AttainmentCount = attainment.AttainmentCount,
            SpecialActiveAbilities = Abilities(specialAbilityMasters, unitMaster.InitialSpecialAbilityCodes),
            NormalActiveAbilities = Abilities(normalAbilityMasters, unitMaster.InitialActiveAbilityCodes),
            NormalPassiveAbilities =
            [
                .. AttainmentPassives(unitMaster, unitAttainmentStatusMasters, attainmentCount, isMax)
                    .Concat(BondPassives(bondStatusMasters ?? [], isMax ? int.MaxValue : bondLevel))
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
        // A negative equipment level means no equipment, unless isMax asks for the highest level
        // in the rows.
        if ((equipmentLevel >= 0 || isMax) && equipmentMaster is not null && equipmentStatusMasters is { Count: > 0 })
            unit.Equipment =
            [
                EquipmentDTO.ForDummy(
                    equipmentMaster,
                    equipmentStatusMasters,
                    isMax ? equipmentStatusMasters.Max(master => master.Level) : equipmentLevel
                ),
            ];
        // Has to follow the equipment, whose row goes into the base values. Without equipment, or
        // without a row for its level, Reckon adds an empty row.
        unit.Reckon(unitLevelStatusMaster, attainment, unitEvolutionStatusMaster, unit.CurrentEquipment?.NowStatusMaster);
        return unit;
    }

    /// <summary>
    /// Null falls back to the initial abilities, which get a code but keep level 0. An empty list
    /// is taken literally and gives no abilities.
    /// </summary>
    static List<ActiveAbilityDTO> Abilities(IReadOnlyList<ActiveAbilityMaster>? masters, IReadOnlyList<string> initialCodes) =>
        masters is null ? [.. initialCodes.Select(ActiveAbilityDTO.ForDummy)] : [.. masters.Select(ActiveAbilityDTO.ForDummy)];

    /// <summary>
    /// Returns the passive abilities up to a step. For a negative count, returns all if <paramref name="isMax"/>, else all but the last one
    /// or two.
    /// </summary>
    static IEnumerable<string> AttainmentPassives(
        UnitMaster unitMaster,
        IReadOnlyList<UnitAttainmentStatusMaster> masters,
        int attainmentCount,
        bool isMax
    )
    {
        // A known step decides by itself; isMax plays no part here.
        if (attainmentCount >= 0)
            return AttainmentPassives(masters, attainmentCount);
        // The number of codes, not of steps, that are left out at the end.
        var ahead =
            isMax ? 0
            : unitMaster.Rarity < 3 ? 2
            : 1;
        // With the codes A, B, C and D, a unit of rarity 2 gets A and B, one of rarity 3 gets A to
        // C, and isMax gives all four.
        return masters.SelectMany(master => master.PassiveAbilityCodes).SkipLast(ahead);
    }
}
