/*
 * Decides which units are worth raising and spends the player's items on them. Team ranks the
 * units, Steps lists the single upgrades open to each, CostsOf prices them and WorthOf turns the
 * prices into one comparable number. Grow plans with these on a copy of the player's items, and
 * only then sends the finished plans to the server. Power measures the party that is set, which
 * the battles use to judge their chances.
 */
namespace Tarvo.Progress;

/// <summary>How the team is raised.</summary>
partial class Life
{
    /// <summary>
    /// GetPower is asked only after both calls: master data first, then the status with the
    /// collection book. The given unit itself is changed and handed back.
    /// </summary>
    UnitDTO WithPower(UnitDTO unit)
    {
        unit.SetMaster(World.Get<UnitMaster>(unit.UnitCode), [], World.Rows<PerkRarityMaster>().ToDictionary(row => row.Rarity));
        unit.UpdateStatus(Peek<CollectionSection>().Book, null);
        return unit;
    }

    /// <summary>
    /// Places whose id matches no unit are skipped. Without a "quest" party the power is 0.
    /// </summary>
    int Power()
    {
        var units = Peek<UnitsSection>().Units.ToDictionary(unit => unit.Id);
        return Peek<PartiesSection>().Parties.TryGetValue("quest", out var party)
            ? party
                .Squads.SelectMany(squad => squad.SquadUnits)
                .Where(place => units.ContainsKey(place.UnitID))
                .Sum(place => WithPower(units[place.UnitID]).GetPower())
            : 0;
    }

    /// <summary>The units that the player means to raise: the most promising for each position, compared at one level.</summary>
    List<UnitDTO> Team()
    {
        var units = Peek<UnitsSection>().Units;
        // The average of the eight highest levels, rounded down: four units at 30 and four at 21
        // give 25. There must be at least one unit, as Average throws on an empty list.
        var level = (int)units.OrderByDescending(unit => unit.Level).Take(8).Average(unit => unit.Level);
        var promise = units.ToDictionary(
            unit => unit.Id,
            unit =>
            {
                // Read anew because the level is raised on this object, while the units returned
                // must keep their real growth for Grow to compare with. This relies on Peek
                // handing out separate objects.
                var copy = Peek<UnitsSection>().Units.First(other => other.Id == unit.Id);
                (UnitGrowth.Of(copy) with { Level = Math.Max(level, copy.Level) }).Apply(World, copy);
                return WithPower(copy).GetPower();
            }
        );
        // Keeps the best six centers and three of each other position. Sorting by index puts the
        // best of each position first, then the second of each, and Grow favors the front of this
        // list.
        return
        [
            .. units
                .OrderByDescending(unit => promise[unit.Id])
                .GroupBy(unit => World.Get<UnitMaster>(unit.UnitCode).PositionType)
                .SelectMany(row => row.Index().Where(entry => entry.Index < (row.Key == UnitEnum.POSITION.Center ? 6 : 3)))
                .OrderBy(entry => entry.Index)
                .Select(entry => entry.Item),
        ];
    }

    /// <summary>
    /// Each result differs from the present growth in one field, by one. Levels stop at the
    /// player's rank, and the special ability opens only when attainments are full. Negative
    /// equipment or bond gives no step.
    /// </summary>
    static IEnumerable<UnitGrowth> Steps(UnitGrowth now, int rank)
    {
        if (now.Level < Math.Min(rank, HeroContent.MaxLevel))
            yield return now with
            {
                Level = now.Level + 1,
            };
        if (now.Attainments < HeroContent.MaxAttainment)
            yield return now with
            {
                Attainments = now.Attainments + 1,
            };
        else if (now.SpecialAbility < HeroContent.MaxSpecialLevel)
            yield return now with
            {
                SpecialAbility = now.SpecialAbility + 1,
            };
        if (now.Evolutions < HeroContent.MaxEvolution)
            yield return now with
            {
                Evolutions = now.Evolutions + 1,
            };
        if (now.Ability < HeroContent.MaxAbilityLevel)
            yield return now with
            {
                Ability = now.Ability + 1,
            };
        if (now.Equipment is >= 0 and < HeroContent.MaxEquipmentLevel)
            yield return now with
            {
                Equipment = now.Equipment + 1,
            };
        if (now.Bond is >= 0 and < BondContent.MaxLevel)
            yield return now with
            {
                Bond = now.Bond + 1,
            };
    }

    /// <summary>
    /// A price in coins, used to compare unlike items: 500 coins and 2 quills come to 700. Items
    /// not named here count as 20 each.
    /// </summary>
    static double WorthOf(string item) =>
        item == Codes.UnitCoin ? 1
        : item == Codes.SealCoin ? .3
        : item == Codes.Quill ? 100
        : item == Codes.GoldLeaf ? 500
        : item.StartsWith("piece_", StringComparison.Ordinal) ? 1
        : 20;

    /// <summary>Takes the cheapest step that the player can pay, again and again, so that the team grows evenly.</summary>
    async Task Grow()
    {
        // Boxes come first, so that the purse copied next includes what was in them.
        await OpenInks();
        var (rank, purse, team) = (Peek<PlayerSection>().Level, Peek<ItemsSection>().Amounts.ToDictionary(), Team());
        var plans = team.ToDictionary(unit => unit.Id, UnitGrowth.Of);
        while (true)
        {
            // Steps that are refused, free or too dear for the purse drop out. From the fifth unit
            // on, prices count half as much again: 800 becomes 1,200 and loses to 1,000 for one of
            // the first four.
            var best = team.SelectMany(
                    (unit, place) =>
                        Steps(plans[unit.Id], rank).Select(step => (unit, step, Costs: CostsOf(plans[unit.Id], step, unit.UnitCode), place))
                )
                .Where(entry => entry.Costs is { Count: > 0 } costs && costs.All(cost => purse.GetValueOrDefault(cost.Key) >= cost.Value))
                .OrderBy(entry => entry.Costs!.Sum(cost => cost.Value * WorthOf(cost.Key)) * (entry.place < 4 ? 1 : 1.5))
                .FirstOrDefault();
            if (best.unit == null)
                break;
            // Paid from the copy only, so later steps can't spend the same items twice. Each step
            // raises one capped field, so the loop ends.
            foreach (var cost in best.Costs!)
                purse[cost.Key] -= (int)cost.Value;
            plans[best.unit.Id] = best.step;
        }

        // One call per changed unit carries all its steps. The numbers sent are the levels to
        // reach, not the increases.
        foreach (var unit in team)
            if (plans[unit.Id] is var plan && plan != UnitGrowth.Of(unit))
                await Post(
                    "units/reinforce",
                    new
                    {
                        unit_id = unit.Id,
                        level = plan.Level,
                        attainment_count = plan.Attainments,
                        evolution_count = plan.Evolutions,
                        normal_ability_level = plan.Ability,
                        special_ability_level = plan.SpecialAbility,
                        equipment_code = plan.Equipment >= 0 && unit.CurrentEquipment is { } gear ? gear.EquipmentCode : "",
                        equipment_level = Math.Max(0, plan.Equipment),
                        bond_level = plan.Bond,
                        total_power_sync = true,
                        use_item_box = false,
                    }
                );

        // Seals get what the heroes have left.
        if (Peek<PartiesSection>().Parties.GetValueOrDefault("quest") is { } party)
            foreach (var seal in Peek<SealsSection>().Seals.Where(seal => party.PartySeals.Any(place => place.SealID == seal.Id)).ToList())
            {
                // Levels rise by at most five per seal and visit here, and only while more than
                // 1,500 seal coins are held; the amount is read again before each.
                await Post("seals/limit_break", new { seal_code = seal.SealCode, add_count = 1 });
                for (var step = 0; step < 5 && Has(Codes.SealCoin) > 1500; step++)
                    if (await Post("seals/level_up", new { seal_code = seal.SealCode, add_level = 1 }) == null)
                        break;
            }
        await Post("collection_book");
    }

    /// <summary>
    /// Null means that the step is refused, while an empty result means that it's free. Several
    /// costs in the same item are added into one.
    /// </summary>
    Dictionary<string, long>? CostsOf(UnitGrowth now, UnitGrowth target, string unit)
    {
        try
        {
            return now.CostsTo(target, World, unit)
                .GroupBy(cost => cost.ItemCode)
                .ToDictionary(item => item.Key, item => item.Sum(cost => (long)cost.ItemAmount));
        }
        catch (Refusal)
        {
            return null;
        }
    }

    /// <summary>Opens boxes, and chooses what the team has least of.</summary>
    async Task OpenInks()
    {
        // The amount left is read again after each opening. A refusal has to break the loop, since
        // the amount might then never fall.
        foreach (var box in World.Rows<ItemMaster>().Where(item => item.IsItemBox && Has(item.Code) > 0).ToList())
            for (var left = Has(box.Code); left > 0; left = Has(box.Code))
            {
                var lists = World.Of<ItemBoxRewardMaster>(row => row.ItemBoxCode, box.KindCode);
                // Judges each list by its scarcest item, as amount times worth: 40 items worth 20
                // give 800 and 3 quills give 300, so the quills win. An empty list counts as 0.
                var choice = lists.MinBy(list =>
                    World
                        .Of<ItemBoxRewardItemMaster>(row => row.ItemBoxRewardCode, list.Code)
                        .Select(item => Has(item.ItemCode) * WorthOf(item.ItemCode))
                        .DefaultIfEmpty()
                        .Min()
                );
                if (
                    await Post(
                        "items/open_box",
                        new
                        {
                            item_box_code = box.Code,
                            item_box_reward_code = choice?.Code ?? "",
                            count = Math.Min(left, 2),
                        }
                    ) == null
                )
                    break;
            }
    }
}
