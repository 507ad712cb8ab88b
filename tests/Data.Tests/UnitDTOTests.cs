/*
 * Checks UnitDTO from two sides: units built from server values, with tables attached through
 * TestUnits, and units made for display by UnitDTO.ForDummy. The first tests cover level costs,
 * updates and the sorting of abilities. The later ones go through Shown, which fixes the tables
 * and varies only growth and equipment, so that a difference in the result comes from those
 * arguments.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests;

public class UnitDTOTests
{
    [Fact]
    public void The_costs_of_all_levels_up_to_the_target_add_up()
    {
        var unit = new UnitDTO { Level = 1, AttainmentCount = 1 };
        UnitLevelStatusMaster[] levels =
        [
            .. Enumerable.Range(1, 3).Select(level => new UnitLevelStatusMaster { Level = level, Code = $"l{level}" }),
        ];
        TestUnits.Attach(
            unit,
            new() { Cost = 12 },
            new Dictionary<int, UnitAttainmentStatusMaster> { [1] = new() { ReduceCost = 2 } },
            levels.ToDictionary(level => level.Level),
            levels.ToDictionary(
                level => level.Code,
                level =>
                    (IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>)
                        new Dictionary<string, UnitLevelRequiredItemMaster>
                        {
                            ["a"] = new() { ItemCode = "x", ItemAmount = level.Level + 2 },
                            ["b"] = new() { ItemCode = $"y{level.Level}", ItemAmount = 1 },
                        }
            )
        );

        // The rows of levels 1 and 2 are paid to reach level 3, the target's own row is not: x = 3
        // + 4 = 7. Each level has its own y item, so those stay apart.
        Assert.Equal(
            new Dictionary<string, int>
            {
                ["x"] = 7,
                ["y1"] = 1,
                ["y2"] = 1,
            },
            unit.GetRequiredItems(3)
        );
        // The unit is already at level 1, so nothing is due.
        Assert.Empty(unit.GetRequiredItems(1));
        // The attainment row for count 1 takes 2 off the master's cost: 12 - 2 = 10.
        Assert.Equal(10, unit.GetCost());
    }

    [Fact]
    public void An_update_takes_the_servers_values_and_leaves_the_rest()
    {
        var (unit, master) = (new UnitDTO { Id = 1, Level = 4 }, new UnitMaster());
        TestUnits.Attach(unit, master);
        // Set on the unit itself and absent from the update below, as is the master; both must
        // survive it.
        unit.UpdateVariation((UnitEnum.VARIATION)1);

        unit.Update(
            new()
            {
                Id = 2,
                Level = 5,
                PerkPassiveAbilityCodes = ["p"],
            }
        );

        Assert.Equal((2, 5, "p"), (unit.Id, unit.Level, unit.PerkPassiveAbilityCodes[0]));
        Assert.Equal((master, (UnitEnum.VARIATION)1), (unit.UnitMaster, unit.Variation));
    }

    [Fact]
    public void Abilities_of_unknown_groups_come_first()
    {
        var unit = new UnitDTO { NormalActiveAbilities = [.. new[] { "b", "a", "new" }.Select(Ability)], SpecialActiveAbilities = [] };

        // The repeated group must not fail, and its first position counts: with the last one, b
        // would come before a. The group "new" is not in the list and goes to the front.
        unit.SortAbility(["a", "b", "a"]);

        Assert.Equal(["new", "a", "b"], unit.ActiveAbilityCodes);
        Assert.Equal(0, unit.GetCurrentLimitBreakLevel());

        static ActiveAbilityDTO Ability(string code) => new() { ActiveAbilityCode = code, ActiveAbilityGroupCode = code };
    }

    // Steps 0 to 3 bring the passives p1, p2, p3 with q3, and p4; the bond levels 2 and 5 bring b2 and b5.
    [Theory]
    [InlineData(3, -1, false, "p1 p2 p3 q3 b2")]
    [InlineData(2, -1, false, "p1 p2 p3 b2")]
    [InlineData(2, 1, false, "p1 p2 b2")]
    [InlineData(2, -1, true, "p1 p2 p3 q3 p4 b2 b5")]
    public void A_shown_unit_has_the_passives_of_its_growth(int rarity, int attainmentCount, bool isMax, string passives)
    {
        var unit = Shown(rarity, attainmentCount, isMax, -1);

        Assert.Equal(passives.Split(' '), unit.PassiveAbilityCodes);
        // The given bond level 3 brings b2 but not b5; isMax raises it to 5, the highest bond row.
        Assert.Equal(isMax ? 5 : 3, unit.BondLevel);
    }

    /// <summary>
    /// Without equipment HP is 10 + 100 + 1 = 111. Equipment level 0 adds 1000, while -1 means none
    /// is worn, unless isMax puts on the highest level with its 2000.
    /// </summary>
    [Theory]
    [InlineData(false, -1, 111, null)]
    [InlineData(false, 0, 1111, 0)]
    [InlineData(true, -1, 2111, 1)]
    public void A_shown_unit_wears_its_equipment(bool isMax, int equipmentLevel, int hp, int? worn)
    {
        var unit = Shown(3, 0, isMax, equipmentLevel);

        Assert.Equal((hp, worn), (unit.BaseHp, unit.CurrentEquipment?.Level));
        // The equipment's own share must explain the whole difference from 111, and is 0 when
        // nothing is worn.
        Assert.Equal(hp - 111, unit.CurrentEquipment?.GetStatus(StatusType.TYPE.Hp, -1) ?? 0);
    }

    /// <summary>
    /// Each attainment row has Hp 100, yet only the row of the current count adds to the total.
    /// Step 2 brings two passives in one text, parted by a comma.
    /// </summary>
    static UnitDTO Shown(int rarity, int attainmentCount, bool isMax, int equipmentLevel) =>
        UnitDTO.ForDummy(
            new() { Code = "u", Rarity = rarity },
            new() { Level = 5, HP = 10 },
            [
                .. Enumerable
                    .Range(0, 4)
                    .Select(count => new UnitAttainmentStatusMaster
                    {
                        AttainmentCount = count,
                        Hp = 100,
                        PassiveAbilityCodesText = count == 2 ? "p3,q3" : $"p{count + 1}",
                    }),
            ],
            new() { Hp = 1 },
            attainmentCount,
            null,
            null,
            null,
            new() { Code = "e" },
            [new() { Level = 0, Hp = 1000 }, new() { Level = 1, Hp = 2000 }],
            3,
            [Bond(2), Bond(5)],
            isMax,
            1,
            equipmentLevel,
            false,
            [],
            1
        );

    /// <summary>
    /// The row grants a passive, so kindCode holds the code of that passive, such as b2 for level
    /// 2.
    /// </summary>
    static BondStatusMaster Bond(int level) =>
        new()
        {
            Level = level,
            Kind = StatusType.BOND_STATUS.Passive,
            kindCode = $"b{level}",
        };
}
