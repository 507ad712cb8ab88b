/*
 * Holds a unit's growth as plain numbers, so that two states can be compared for price and reward.
 * Of reads them from a unit, CostsTo and RewardsTo collect the master rows between this state and
 * a target, and Apply writes the numbers back and lets UnitRules.Renew derive the rest. The costs
 * run through Steps, which refuses targets without a row; equipment and bond first settle cases of
 * their own. These checks run when CostsTo is called, not when its result is enumerated.
 */
using Tarvo.Server.Content;

namespace Tarvo.Server.World;

/// <summary>How far a unit has been raised. Without equipment, its level is -1.</summary>
public sealed record UnitGrowth(int Level, int Attainments, int Evolutions, int Ability, int SpecialAbility, int Equipment, int Bond)
{
    public static UnitGrowth Of(UnitDTO unit) =>
        new(
            unit.Level,
            unit.AttainmentCount,
            unit.EvolutionCount,
            unit.GetCurrentNormalAbilityLevel,
            unit.GetCurrentLimitBreakLevel(),
            unit.CurrentEquipment?.Level ?? -1,
            unit.BondLevel
        );

    /// <summary>Sets the unit's record to this growth.</summary>
    public void Apply(GameWorld world, UnitDTO unit)
    {
        // The numbers must be in place before Renew at the end, which looks up its rows by them.
        unit.Level = Level;
        unit.AttainmentCount = Attainments;
        unit.EvolutionCount = Evolutions;
        // Teach, called by Renew, takes the level from the first ability in each list and picks
        // the matching ability rows.
        unit.NormalActiveAbilities.ForEach(ability => ability.Level = Ability);
        unit.SpecialActiveAbilities.ForEach(ability => ability.Level = SpecialAbility);
        unit.BondLevel = Bond;
        // Creates the equipment when this growth has some and the unit has none. It needs an
        // EquipmentMaster row for the unit; the level is set just below, for new and old equipment
        // alike.
        if (Equipment >= 0 && unit.Equipment.Count == 0)
            unit.Equipment.Add(new EquipmentDTO(world.Of<EquipmentMaster>(row => row.UnitCode, unit.UnitCode)[0], []) { Id = unit.Id });
        unit.Equipment.ForEach(equipment => equipment.Level = Equipment);
        UnitRules.Renew(world, unit);
    }

    /// <summary>
    /// The cost of growing from here to the target: the cost rows of each value passed. Equipment levels that come with an attainment are
    /// free.
    /// </summary>
    public IEnumerable<ItemAmountMaster> CostsTo(UnitGrowth target, GameWorld world, string unitCode)
    {
        // Each value is priced on its own. One whose target is no higher adds nothing.
        var levels = Steps(
            world.Of<UnitLevelStatusMaster>(row => row.UnitCode, unitCode),
            row => row.Level,
            Level,
            target.Level,
            row => world.Of<UnitLevelRequiredItemMaster>(item => item.UnitLevelStatusCode, row.Code)
        );
        var attainments = Steps(
            world.Of<UnitAttainmentStatusMaster>(row => row.UnitCode, unitCode),
            row => row.AttainmentCount,
            Attainments,
            target.Attainments,
            row => world.Of<UnitAttainmentRequiredItemMaster>(item => item.UnitAttainmentStatusCode, row.Code)
        );
        var evolutions = Steps(
            world.Of<UnitEvolutionStatusMaster>(row => row.UnitCode, unitCode),
            row => row.EvolutionCount,
            Evolutions,
            target.Evolutions,
            row => world.Of<UnitEvolutionRequiredItemMaster>(item => item.UnitEvolutionStatusCode, row.Code)
        );
        var abilities = Steps(
            world.Of<UnitNormalAbilityMaster>(row => row.UnitCode, unitCode),
            row => row.AbilityLevel,
            Ability,
            target.Ability,
            row => world.Of<UnitNormalAbilityRequiredItemMaster>(item => item.UnitNormalAbilityCode, row.Code)
        );
        var specials = Steps(
            world.Of<UnitSpecialAbilityMaster>(row => row.UnitCode, unitCode),
            row => row.AbilityLevel,
            SpecialAbility,
            target.SpecialAbility,
            row => world.Of<UnitSpecialAbilityRequiredItemMaster>(item => item.UnitSpecialAbilityCode, row.Code)
        );
        // The rows are only strung together, so an item can occur several times and the caller has
        // to add up the amounts.
        return levels
            .Concat(attainments)
            .Concat(evolutions)
            .Concat(abilities)
            .Concat(specials)
            .Concat(EquipmentCosts(target, world, unitCode))
            .Concat(BondCosts(target, world, unitCode));
    }

    /// <summary>The rewards of the steps from here to the target, including equipment.</summary>
    public IEnumerable<ItemAmountMaster> RewardsTo(UnitGrowth target, GameWorld world, string unitCode)
    {
        // Rewards hang on the row that is reached, costs on the row that is left: going from 3 to
        // 5 attainments gives the rewards of 4 and 5 and charges the costs of 3 and 4. A target
        // without a row is not refused here.
        var attainments = world
            .Of<UnitAttainmentStatusMaster>(row => row.UnitCode, unitCode)
            .Where(row => row.AttainmentCount > Attainments && row.AttainmentCount <= target.Attainments)
            .SelectMany(row => world.Of<UnitAttainmentRewardItemMaster>(item => item.UnitAttainmentStatusCode, row.Code));
        var evolutions = world
            .Of<UnitEvolutionStatusMaster>(row => row.UnitCode, unitCode)
            .Where(row => row.EvolutionCount > Evolutions && row.EvolutionCount <= target.Evolutions)
            .SelectMany(row => world.Of<UnitEvolutionRewardItemMaster>(item => item.UnitEvolutionStatusCode, row.Code));
        // The two sequences have different row types, so their common base has to be named.
        return attainments.Concat<ItemAmountMaster>(evolutions);
    }

    /// <summary>How many equipment levels the attainments on the way to the target bring.</summary>
    public int FreeEquipmentLevels(UnitGrowth target, GameWorld world, string unitCode) =>
        RewardsTo(target, world, unitCode).Count(reward => world.Get<ItemMaster>(reward.ItemCode).IsEquipment);

    /// <summary>
    /// Prices the equipment levels after taking off those that the attainments bring.
    /// </summary>
    IEnumerable<ItemAmountMaster> EquipmentCosts(UnitGrowth target, GameWorld world, string unitCode)
    {
        if (target.Equipment <= Equipment)
            return [];
        var free = FreeEquipmentLevels(target, world, unitCode);
        // Without equipment, at least one attainment on the way must bring it; levels can't be
        // bought before that.
        Refusal.Unless(Equipment >= 0 || free > 0, "専用装備をまだ持っていません。");
        // Free levels count from the bottom for a unit without equipment: with 2 of them, -1
        // becomes 1, and a target of 5 charges rows 1 to 4. With equipment they come off the top:
        // from 3 to 6 with 1 free charges rows 3 and 4.
        var from = Equipment < 0 ? Equipment + free : Equipment;
        var equipment = world.Of<EquipmentMaster>(row => row.UnitCode, unitCode)[0].Code;
        var rows = world.Of<EquipmentStatusMaster>(row => row.EquipmentCode, equipment);
        // Checks the real target, since Steps may see one that is lower by the free levels.
        Refusal.Unless(rows.Any(row => row.Level == target.Equipment), TooFar);
        return Steps(
            rows,
            row => row.Level,
            from,
            Equipment < 0 ? target.Equipment : target.Equipment - free,
            row => world.Of<EquipmentRequiredItemMaster>(item => item.EquipmentStatusCode, row.Code)
        );
    }

    /// <summary>
    /// A unit without a bond row pays nothing, and its target isn't checked.
    /// </summary>
    IEnumerable<ItemAmountMaster> BondCosts(UnitGrowth target, GameWorld world, string unitCode) =>
        target.Bond <= Bond || BondOf(world, unitCode) is not { } bond
            ? []
            : Steps(
                world.Of<BondLevelMaster>(row => row.GroupCode, bond.BondLevelGroupCode),
                row => row.Level,
                Bond,
                target.Bond,
                row => world.Of<BondLevelRequiredMaster>(item => item.BondLevelCode, row.Code)
            );

    const string TooFar = "これ以上は強化できません。";

    static BondMaster? BondOf(GameWorld world, string unitCode) => world.Of<BondMaster>(row => row.UnitCode, unitCode).FirstOrDefault();

    /// <summary>The cost rows of each value from the first to the one before the target. Refuses a target that doesn't exist.</summary>
    static IEnumerable<ItemAmountMaster> Steps<TRow>(
        IReadOnlyList<TRow> rows,
        Func<TRow, int> value,
        int from,
        int target,
        Func<TRow, IEnumerable<ItemAmountMaster>> costs
    )
    {
        // Comes before the check, so an unchanged value passes even if it has no row, such as
        // equipment at -1.
        if (target <= from)
            return [];
        // Without this, a target beyond the table would cost only the rows that exist.
        Refusal.Unless(rows.Any(row => value(row) == target), TooFar);
        // From 3 to 5 this takes the costs of rows 3 and 4.
        return rows.Between(value, from, target).SelectMany(costs);
    }
}
