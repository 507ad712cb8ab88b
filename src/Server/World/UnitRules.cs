/*
 * Derives a unit's figures and abilities from its counts and the master tables. Create fills in
 * the starting counts and hands the unit to Renew, which calls Teach for the active and leader
 * abilities, then sums the base figures and rebuilds the passives. All results are written into
 * the unit that is passed in. Whoever changes a count does so first and then calls Renew, as
 * UnitGrowth.Apply does.
 */
using Tarvo.Server.Content;

namespace Tarvo.Server.World;

/// <summary>How a unit follows from its counts: level, stars, boosts and the rest decide its figures and abilities.</summary>
public static class UnitRules
{
    /// <summary>
    /// Builds a unit at level 1 with as many attainments as its rarity. An unknown code throws.
    /// </summary>
    public static UnitDTO Create(GameWorld world, long id, long playerID, string unitCode)
    {
        var master = world.Find<UnitMaster>(unitCode) ?? throw new InvalidOperationException($"No unit {unitCode}.");
        var unit = new UnitDTO
        {
            Id = id,
            PlayerId = playerID,
            UnitCode = unitCode,
            Level = 1,
            AttainmentCount = master.Rarity,
            BondLevel = Bonds.Closed,
            PerkLevel = 1,
        };
        // Has to come last, since it finds the rows by the counts set above.
        Renew(world, unit);
        return unit;
    }

    /// <summary>
    /// Computes everything anew that depends on the unit's counts. Call it after each change of them. What is set only here reaches the
    /// units that players have already when they next grow.
    /// </summary>
    public static void Renew(GameWorld world, UnitDTO unit)
    {
        Teach(world, unit);
        // Each count must have a row, or First throws. All these lookups come before the first
        // figure is assigned, so a bad count leaves the figures as they were, though Teach has
        // already replaced the abilities.
        var level = world.Of<UnitLevelStatusMaster>(row => row.UnitCode, unit.UnitCode).First(row => row.Level == unit.Level);
        // The whole list is kept, because the passives below need the rows of the lower
        // attainments too.
        var stars = world.Of<UnitAttainmentStatusMaster>(row => row.UnitCode, unit.UnitCode);
        var star = stars.First(row => row.AttainmentCount == unit.AttainmentCount);
        var boost = world
            .Of<UnitEvolutionStatusMaster>(row => row.UnitCode, unit.UnitCode)
            .First(row => row.EvolutionCount == unit.EvolutionCount);
        // Without equipment an empty row takes its place, so the sums need no special case.
        var gear = unit.CurrentEquipment is { } worn
            ? world.Of<EquipmentStatusMaster>(row => row.EquipmentCode, worn.EquipmentCode).First(row => row.Level == worn.Level)
            : new EquipmentStatusMaster();

        // Each figure is a fresh sum of four rows and not an addition to the old value, so calling
        // this again with the same counts changes nothing.
        unit.BaseHp = level.HP + star.Hp + boost.Hp + gear.Hp;
        unit.BaseMp = level.MP + star.Mp + boost.Mp + gear.Mp;
        unit.BaseOffense = level.Offense + star.Offense + boost.Offense + gear.Offense;
        unit.BaseDefenseRatio = level.DefenseRatio + star.DefenseRatio + boost.DefenseRatio + gear.DefenseRatio;
        unit.BaseIntellect = level.Intellect + star.Intellect + boost.Intellect + gear.Intellect;
        unit.BaseAgility = level.Agility + star.Agility + boost.Agility + gear.Agility;
        unit.BaseCriticalRatio = level.CriticalRatio + star.CriticalRatio + boost.CriticalRatio + gear.CriticalRatio;
        unit.BaseCriticalDamageRatio =
            level.CriticalDamageRatio + star.CriticalDamageRatio + boost.CriticalDamageRatio + gear.CriticalDamageRatio;

        // The unit must have a bond row, even while its bond level grants no passives.
        var bond = world.Of<BondMaster>(row => row.UnitCode, unit.UnitCode)[0];
        // Passives add up: at 3 attainments the unit has those of each row up to 3, and likewise
        // for the bond levels reached.
        var passives = stars
            .Where(row => row.AttainmentCount <= unit.AttainmentCount)
            .SelectMany(row => row.PassiveAbilityCodes)
            .Concat(
                world
                    .Of<BondStatusMaster>(row => row.GroupCode, bond.BondStatusGroupCode)
                    .Where(row => row.Kind == StatusType.BOND_STATUS.Passive && row.Level <= unit.BondLevel)
                    .Select(row => row.kindCode)
            );
        unit.NormalPassiveAbilities = [.. passives.Select(code => Passive(world, unit.Id, code))];
    }

    /// <summary>
    /// Gives the unit the abilities that its hero has now, at the levels that it has reached: heroes learn more over the years. Every unit
    /// comes here when the server starts, and whenever it grows.
    /// </summary>
    public static void Teach(GameWorld world, UnitDTO unit)
    {
        var master = world.Find<UnitMaster>(unit.UnitCode)!;
        // The old list is passed in because it is the only place where the reached level is kept.
        // It must not be cleared beforehand.
        unit.NormalActiveAbilities = Abilities(master.InitialActiveAbilityCodes, unit.NormalActiveAbilities);
        unit.SpecialActiveAbilities = Abilities(master.InitialSpecialAbilityCodes, unit.SpecialActiveAbilities);
        // Leader abilities carry no level over; each takes that of its own row.
        unit.LeaderPassiveAbilities = [.. master.InitialLeaderAbilityCodes.Select(code => Passive(world, unit.Id, code))];

        // The result follows the codes in number and order, so a known ability whose code is gone
        // disappears and a new one joins at the level of the others.
        List<ActiveAbilityDTO> Abilities(IReadOnlyList<string> codes, List<ActiveAbilityDTO> known) =>
            [
                .. codes.Select(
                    (code, index) =>
                    {
                        // This row gives the group to search and, for a unit with no abilities
                        // yet, the starting level.
                        var first = world.Find<ActiveAbilityMaster>(code)!;
                        // All abilities of a sort rise together.
                        var level = known.Count == 0 ? first.Level : known[0].Level;
                        // Takes the highest row not above the level: at level 7 in a group that
                        // ends at 5, the ability becomes 5, and 5 is what the unit then stores.
                        // The group needs at least one row at or below the level.
                        var ability = world
                            .Of<ActiveAbilityMaster>(row => row.GroupCode, first.GroupCode)
                            .Where(row => row.Level <= level)
                            .MaxBy(row => row.Level)!;
                        // The id is the place in the list, from 1, so normal and special abilities
                        // of one unit share ids.
                        return new ActiveAbilityDTO
                        {
                            Id = index + 1,
                            UnitId = unit.Id,
                            ActiveAbilityCode = ability.Code,
                            ActiveAbilityGroupCode = ability.GroupCode,
                            Level = ability.Level,
                        };
                    }
                ),
            ];
    }

    /// <summary>
    /// Builds a passive from its master row. An unknown code throws with the code in the message.
    /// </summary>
    static PassiveAbilityDTO Passive(GameWorld world, long unitID, string code)
    {
        var ability = world.Find<PassiveAbilityMaster>(code) ?? throw new InvalidOperationException($"No passive ability {code}.");
        return new()
        {
            UnitId = unitID,
            PassiveAbilityCode = code,
            PassiveAbilityGroupCode = ability.GroupCode,
            Level = ability.Level,
        };
    }
}
