namespace Tarvo.Server.Content;

/// <summary>Derives a unit's stats and abilities from its counts: level, stars, boosts and the rest.</summary>
public static class UnitRules
{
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
            BondLevel = BondContent.Closed,
            PerkLevel = 1,
        };
        Renew(world, unit);
        return unit;
    }

    /// <summary>
    /// Recalculates everything that depends on the unit's counts. Called after each change of them, and for every unit when the server
    /// starts, since heroes learn more over the years.
    /// </summary>
    public static void Renew(GameWorld world, UnitDTO unit)
    {
        var master = world.Find<UnitMaster>(unit.UnitCode)!;
        unit.NormalActiveAbilities = Abilities(world, unit, master.InitialActiveAbilityCodes, unit.NormalActiveAbilities);
        unit.SpecialActiveAbilities = Abilities(world, unit, master.InitialSpecialAbilityCodes, unit.SpecialActiveAbilities);
        unit.LeaderPassiveAbilities = [.. master.InitialLeaderAbilityCodes.Select(code => Passive(world, unit.Id, code))];

        var attainments = world.Of<UnitAttainmentStatusMaster>(row => row.UnitCode, unit.UnitCode);
        var bond = world.Of<BondMaster>(row => row.UnitCode, unit.UnitCode)[0];
        var bonds = world.Of<BondStatusMaster>(row => row.GroupCode, bond.BondStatusGroupCode);
        unit.NormalPassiveAbilities =
        [
            .. UnitDTO
                .AttainmentPassives(attainments, unit.AttainmentCount)
                .Concat(UnitDTO.BondPassives(bonds, unit.BondLevel))
                .Select(code => Passive(world, unit.Id, code)),
        ];
        unit.Reckon(
            Reached(world.Of<UnitLevelStatusMaster>(row => row.UnitCode, unit.UnitCode), row => row.Level, unit.Level),
            Reached(attainments, row => row.AttainmentCount, unit.AttainmentCount),
            Reached(
                world.Of<UnitEvolutionStatusMaster>(row => row.UnitCode, unit.UnitCode),
                row => row.EvolutionCount,
                unit.EvolutionCount
            ),
            unit.CurrentEquipment is { } worn
                ? Reached(world.Of<EquipmentStatusMaster>(row => row.EquipmentCode, worn.EquipmentCode), row => row.Level, worn.Level)
                : null
        );
    }

    /// <summary>The last step up to the count, which itself may no longer exist: content can change after players have got it.</summary>
    static T Reached<T>(IReadOnlyList<T> steps, Func<T, int> value, int count) =>
        steps.LastOrDefault(row => value(row) <= count) ?? steps[0];

    /// <summary>The hero's present abilities, at the unit's ability level: all of a sort rise together.</summary>
    static List<ActiveAbilityDTO> Abilities(GameWorld world, UnitDTO unit, IReadOnlyList<string> codes, List<ActiveAbilityDTO> known) =>
        [
            .. codes.Select(
                (code, index) =>
                {
                    var first = world.Find<ActiveAbilityMaster>(code)!;
                    var level = known.Count == 0 ? first.Level : known[0].Level;
                    var ability = world
                        .Of<ActiveAbilityMaster>(row => row.GroupCode, first.GroupCode)
                        .Where(row => row.Level <= level)
                        .MaxBy(row => row.Level)!;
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
