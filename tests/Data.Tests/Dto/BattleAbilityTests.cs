/*
 * Checks how a battle unit turns its ability codes into ability objects, swaps one ability group
 * for another, and how buffs satisfy requirements or get their texts. The code lists and the
 * ability objects must stay in step, although normal abilities are held in the opposite order to
 * their codes.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests.Dto;

public sealed class BattleAbilityTests
{
    static ActiveAbilityMaster Ability(string group, int level = 1) =>
        new()
        {
            Code = $"{group}_{level}",
            GroupCode = group,
            Level = level,
        };

    static BattlePlayerUnitDTO Unit()
    {
        var unit = new BattlePlayerUnitDTO { ActiveAbilityCodes = ["a_1", "b_2", "c_1"], SpecialAbilityCodes = ["b_1", "s_1"] };
        // The x abilities are offered but not owned by the unit, so that a transformation has both
        // levels to pick from. Group b appears as a normal and as a special ability.
        unit.CreateBattleActiveAbilityDTO(
            [Ability("a"), Ability("b", 2), Ability("c"), Ability("x"), Ability("x", 2)],
            [Ability("b"), Ability("s")]
        );
        return unit;
    }

    [Fact]
    public void Normal_abilities_come_in_reverse_and_special_ones_in_order()
    {
        var unit = Unit();
        Assert.Equal(["c_1", "b_2", "a_1"], unit.ActiveAbilities.Select(ability => ability.Code));
        Assert.Equal(["b_1", "s_1"], unit.SpecialAbilities.Select(ability => ability.Code));
    }

    [Fact]
    public void A_transformation_keeps_the_level_and_the_place()
    {
        var unit = Unit();
        // A running wait is set so that the check for 0 below proves that the swap clears it.
        unit.ActiveAbilities[1].SetLeftMsec(2000, true);

        // The level carries over: b_2 becomes x_2, not x_1.
        Assert.Equal("x_2", unit.TransformAbilities("b", "x")!.Code);

        Assert.Equal(["c_1", "x_2", "a_1"], unit.ActiveAbilities.Select(ability => ability.Code));
        // The codes keep their own order, and the special ability b_1 is left alone though it has
        // the same group.
        Assert.Equal(["a_1", "x_2", "c_1"], unit.ActiveAbilityCodes);
        Assert.Equal(["b_1", "s_1"], unit.SpecialAbilityCodes);
        Assert.Equal(0, unit.ActiveAbilities[1].LeftMsec);
        // A group that the unit doesn't have gives null.
        Assert.Null(unit.TransformAbilities("nobody", "x"));
    }

    /// <summary>
    /// Stacks of the same code are added up before the comparison: b1 has 2 + 1 = 3 and meets the
    /// amount, so b2 decides the result.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(2, false)]
    public void Every_required_buff_must_reach_the_amount(int stacksOfSecond, bool met)
    {
        var ability = new BattleActiveAbilityDTO(new ActiveAbilityMaster { RequiredBuffCodesText = "b1,b2", RequiredBuffAmount = 3 });
        BuffInfo[] buffs =
        [
            new() { BuffCode = "b1", StackCount = 2 },
            new() { BuffCode = "b1", StackCount = 1 },
            new() { BuffCode = "b2", StackCount = stacksOfSecond },
        ];
        Assert.Equal(met, ability.CompleteTerms(buffs));
    }

    /// <summary>
    /// Element 10 puts its color before the name, while 1 and 15 add nothing. Status 12 replaces
    /// the general word for a condition with poison; 0 leaves it as it is.
    /// </summary>
    [Theory]
    [InlineData(10, 0, 0, "赤属性ダメージ", "状態異常を回数防ぐ")]
    [InlineData(1, 12, 3, "属性ダメージ", "毒を回数防ぐ")]
    [InlineData(15, 0, 0, "属性ダメージ", "状態異常を回数防ぐ")]
    public void Buffs_name_their_element_or_condition(int attr, int status, int count, string name, string description)
    {
        var master = new BuffMaster { Name = "属性ダメージ", Description = "状態異常を回数防ぐ" };
        var view = new BuffViewData(
            master,
            new BuffInfo { Attr = attr, TargetStatusType = status },
            new ActiveAbilityEffectMaster { BuffNum = count }
        );
        Assert.Equal((name, description), (view.Name, view.Description));
    }
}
