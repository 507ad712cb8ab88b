/*
 * Checks lookups over the tables for units, seals, enemy groups, abilities, bonds and filters.
 * Each test builds a model, hands it rows through MastersSetup, then compares the rows it gets
 * back, their order and the text logged for a miss. Tests that look at messages create a World
 * before the lookups and read them from its Lines. Where one model reads from another,
 * SharedAttribute.Fill connects the two before the first lookup. Expected order is part of the
 * checks, as many tables are loaded in a different order from the result.
 */
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using static Tarvo.Data.Enum.Shared.UnitEnum;

namespace Tarvo.Data.Tests.Master;

public sealed class CharacterLookupTests
{
    [Fact]
    public void A_units_steps_show_what_they_give_and_cost()
    {
        using var world = new World();
        var units = new UnitMasterModel();
        units.MastersSetup<UnitEvolutionStatusMaster>([
            new()
            {
                Code = "E1",
                UnitCode = "u",
                EvolutionCount = 1,
            },
            new()
            {
                Code = "E2",
                UnitCode = "u",
                EvolutionCount = 2,
            },
        ]);
        // Step E1 has a reward row and E2 has none, and neither has a required item. This is what
        // sets the two lookups below apart.
        units.MastersSetup<UnitEvolutionRewardItemMaster>([new() { Code = "r", UnitEvolutionStatusCode = "E1" }]);

        // The reward lookup leaves out a step without a reward, so E2 has no key here.
        Assert.Equal(["E1"], units.GetUnitEvolutionRewardItemMastersByUnitCode("u").Keys);
        // The required-item lookup keeps each step of the unit as a key and pairs it with null
        // when no item is needed. Callers must therefore test the value and not just the key.
        var required = units.GetUnitEvolutionRequiredItemMastersByUnitCode("u");
        Assert.Equal(["E1", "E2"], required.Keys);
        Assert.All(required.Values, Assert.Null);
        // A unit without steps gives an empty map, not null, and logs nothing, as the next check
        // shows.
        Assert.Empty(units.GetUnitEvolutionRewardItemMastersByUnitCode("nobody"));
        Assert.Empty(world.Lines);

        // The unit model has no table for seals. Such rows are reported as an error in the log and
        // do not throw.
        units.MastersSetup([new SealMaster()]);
        Assert.Equal(["Error: MastersSetupに未対応の型が渡されました"], world.Lines);
    }

    [Fact]
    public void Recommended_elements_hit_the_enemy_and_are_not_hit_back()
    {
        var units = new UnitMasterModel();
        // The enemy is Red. Green hits it for 1.5 but Red hits Green back for 1.5, so Green drops
        // out. Yellow drops out because a factor of 1 is no advantage, and Purple because its row
        // applies to enemies alone. Blue, White and Black remain.
        units.MastersSetup([
            Row(UNIT_TYPE.BOTH, ELEMENT.Green, ELEMENT.Red, 1.5f),
            Row(UNIT_TYPE.BOTH, ELEMENT.Red, ELEMENT.Green, 1.5f),
            Row(UNIT_TYPE.BOTH, ELEMENT.White, ELEMENT.Red, 1.5f),
            Row(UNIT_TYPE.PLAYER, ELEMENT.Blue, ELEMENT.Red, 2),
            Row(UNIT_TYPE.BOTH, ELEMENT.Black, ELEMENT.Red, 1.5f),
            Row(UNIT_TYPE.BOTH, ELEMENT.Yellow, ELEMENT.Red, 1),
            Row(UNIT_TYPE.ENEMY, ELEMENT.Purple, ELEMENT.Red, 3),
        ]);

        // The strongest factor comes first: Blue with 2, then White and Black, which tie at 1.5
        // and keep their table order.
        Assert.Equal(
            [ELEMENT.Blue, ELEMENT.White, ELEMENT.Black],
            units.GetRecommendElement([ELEMENT.Red]).Select(r => r.OwnAttributeKind)
        );
        Assert.Empty(units.GetRecommendElement([]));

        static UnitAttributeEffectivenessMaster Row(UNIT_TYPE type, ELEMENT own, ELEMENT target, float factor) =>
            new()
            {
                UnitType = type,
                OwnAttributeKind = own,
                TargetAttributeKind = target,
                DamageMultiplier = factor,
            };
    }

    [Fact]
    public void The_album_shows_seals_with_a_cell_and_those_of_special_volumes()
    {
        using var world = new World();
        var seals = new SealMasterModel();
        // Four seals cover the cases: "extra" has no order row but a volume of 1001, "lost" has
        // neither an order row nor such a volume, and "b" and "a" each have an order row below.
        seals.MastersSetup([Seal("extra", 1001), Seal("lost", 1), Seal("b", 1), Seal("a", 1)]);
        seals.MastersSetup<SealOrderMaster>([
            new()
            {
                Code = "o0002",
                SealCode = "a",
                Volume = 1,
            },
            new()
            {
                Code = "o0001",
                SealCode = "b",
                Volume = 1,
            },
        ]);
        // The list is taken before CreateImplementedDic runs, to prove that the call refills this
        // same object. A caller that holds the list sees the new content, which would stop if the
        // method assigned a new list.
        var held = seals.ImplementedMasters;
        seals.CreateImplementedDic();

        // "extra" gets in by its volume alone, while "lost" stays out. The seals "b" and "a"
        // follow the seal table, not the order table, which lists "a" first.
        Assert.Equal(["extra", "b", "a"], held.Select(r => r.Code));
        Assert.Same(held, seals.ImplementedMasters);
        // The keys are the numbers within the order codes, so o0002 becomes 2 and o0001 becomes 1.
        // They stay in table order and are not sorted.
        Assert.Equal([2, 1], seals.GetSealOrderMastersByVolume(1)!.Keys);
        // "lost" is in the seal table, yet this lookup knows implemented seals alone, so it
        // returns null and logs an error. The empty code on the next line gives null without a
        // message, which is why one line is expected.
        Assert.Null(seals.GetImplementedSealMaster("lost"));
        Assert.Null(seals.GetSealMaster(""));
        Assert.Equal(
            ["Error: <color=yellow>SealMasterModel.GetImplementedSealMaster: code=lost のシールマスターが見つかりません</color>"],
            world.Lines
        );
        // x0001 and y0001 differ as codes but both yield the number 1 within volume 1. The clash
        // of keys stops the load with an exception.
        Assert.Throws<InvalidDataException>(() =>
            seals.MastersSetup<SealOrderMaster>([new() { Code = "x0001", Volume = 1 }, new() { Code = "y0001", Volume = 1 }])
        );

        static SealMaster Seal(string code, int volume) => RecordJson.Read<SealMaster>($$"""{"code":"{{code}}","volume":{{volume}}}""");
    }

    [Fact]
    public void A_missing_seal_level_differs_from_a_missing_seal()
    {
        using var world = new World();
        var seals = new SealMasterModel();
        seals.MastersSetup<SealLevelStatusMaster>([
            new()
            {
                Code = "2",
                SealCode = "s",
                Level = 2,
            },
            new()
            {
                Code = "1",
                SealCode = "s",
                Level = 1,
            },
        ]);

        // Levels come back in table order, 2 before 1, so a caller that needs them ascending has
        // to sort.
        Assert.Equal([2, 1], seals.GetSealLevelStatusMastersBySealCode("s")!.Select(r => r.Level));
        Assert.Null(seals.GetSealLevelStatusMasterBySealCodeAndLevel("s", 3));
        Assert.Null(seals.GetSealLevelStatusMasterBySealCodeAndLevel("t", 3));
        // Collection demands exactly two lines in this order. A known seal without the level is
        // reported with seal and level, an unknown seal with its code, and each miss is logged
        // once.
        Assert.Collection(
            world.Lines,
            line => Assert.Contains("sealCode=s level=3 ", line),
            line => Assert.Contains("sealCode=t の", line)
        );
    }

    [Fact]
    public void Formations_add_up_in_the_order_of_first_appearance()
    {
        using var world = new World();
        var groups = new EnemyGroupMasterModel();
        var members = new EnemyGroupMemberMasterModel();
        // The resolver hands over the member model and throws for any other type, so the test
        // fails if the group model starts to need something else.
        SharedAttribute.Fill(groups, type => type == typeof(EnemyGroupMemberMasterModel) ? members : throw new InvalidOperationException());
        members.MastersSetup([Member("1", "G1", "B"), Member("2", "G2", "C"), Member("3", "G2", "B"), Member("4", "G2", "B")]);

        // G1 holds one B, and G2 holds C, B, B. The counts are summed over both groups: B is 1 + 2
        // = 3 and C is 1. B leads because it is met first, in G1.
        Assert.Equal([new("B", 3), new("C", 1)], groups.GetMemberUnitCodeAndCountByGroupCodes(["G1", "G2"]));
        // With G2 first, C is met before B, so the order flips while the sums stay the same. The
        // unknown group "gone" adds nothing and causes the single log line checked next.
        Assert.Equal([new("C", 1), new("B", 3)], groups.GetMemberUnitCodeAndCountByGroupCodes(["G2", "gone", "G1"]));
        Assert.Single(world.Lines);

        static EnemyGroupMemberMaster Member(string code, string group, string unit) =>
            new()
            {
                Code = code,
                EnemyGroupCode = group,
                EnemyUnitCode = unit,
            };
    }

    [Fact]
    public void New_tables_are_used_at_once()
    {
        var abilities = new ActiveAbilityMasterModel();
        var effects = new ActiveAbilityEffectMasterModel();
        SharedAttribute.Fill(abilities, _ => effects);

        // This lookup runs before the effect table is loaded. Its empty result must not be
        // remembered, or the row loaded next would stay hidden.
        Assert.Empty(abilities.GetActiveAbilityEffectMasters("a"));
        effects.MastersSetup<ActiveAbilityEffectMaster>([new() { ActiveAbilityCode = "a" }]);
        Assert.Single(abilities.GetActiveAbilityEffectMasters("a"));
        // While the table is unchanged, repeated calls return the same object and build no new
        // list.
        Assert.Same(abilities.GetActiveAbilityEffectMasters("a"), abilities.GetActiveAbilityEffectMasters("a"));
    }

    [Fact]
    public void The_highest_level_of_an_ability_is_its_first_in_the_table()
    {
        using var world = new World();
        var abilities = new ActiveAbilityMasterModel();
        // All four rows share group "g". 3a and 3b tie at the highest level, which makes the
        // choice between them depend on table order.
        abilities.MastersSetup([Ability("1", 1, 1), Ability("3a", 3, 0), Ability("3b", 3, 99), Ability("2", 2, 0)]);

        // Each code leads to its group and from there to the top level. Even "3b" yields 3a, the
        // first row with level 3. Results are not merged, so 3a appears twice, and "gone" is
        // skipped with an error.
        Assert.Equal(["3a", "3a"], abilities.GetMaxLevelActiveAbilityMasters(["1", "gone", "3b"]).Select(r => r.Code));
        Assert.Equal(
            ["Error: ActiveAbilityMasterModel.GetActiveAbilityMaster: abilityCode=goneのアビリティマスターが見つかりません"],
            world.Lines
        );
        // The row of kind 99 is left out, and the result does not follow the table order, in which
        // "1" comes first.
        Assert.Equal(["3a", "2", "1"], abilities.NonSpecialAbilityMasters.Select(r => r.Code));

        static ActiveAbilityMaster Ability(string code, int level, int kind) =>
            new()
            {
                Code = code,
                GroupCode = "g",
                Level = level,
                AbilityKind = kind,
            };
    }

    [Fact]
    public void Passives_have_an_entry_for_each_code()
    {
        using var world = new World();
        var passives = new PassiveAbilityMasterModel();
        passives.MastersSetup<PassiveAbilityMaster>([new() { Code = "A" }, new() { Code = "B" }]);

        // The five codes give four keys: the second "B" is merged into the first, null becomes the
        // empty key, and "X" keeps its place with a null value. The keys follow the order of the
        // request.
        var found = passives.GetMastersByCodes(["B", "X", "A", null, "B"]);
        Assert.Equal(["B", "X", "A", ""], found.Keys);
        Assert.Equal("B", found.Values.First()?.Code);
        Assert.Null(found["X"]);
        Assert.Null(passives.GetMastersByCodesWithList(null));
        // The calls above involve an unknown code, a null code and a null list, but together they
        // may log just one line.
        Assert.Single(world.Lines);
    }

    [Fact]
    public void A_missing_bond_falls_back_to_the_first_of_the_table()
    {
        using var world = new World();
        var bonds = new BondMasterModel();
        // With no rows there is nothing to fall back to, so the result is null. This miss is
        // logged too, which is why the message checked below is at index 1.
        Assert.Null(bonds.GetBondMasterByUnitCode("x"));
        bonds.MastersSetup<BondMaster>([new() { UnitCode = "b" }, new() { UnitCode = "a" }]);

        // The fallback is the first row of the table, "b", not the lowest code. The miss is still
        // logged although a row is returned.
        Assert.Equal("b", bonds.GetBondMasterByUnitCode("x")?.UnitCode);
        Assert.Equal(
            "Error: <color=\"yellow\">BondMasterModel.GetBondMasterByUnitCode: x の BondMaster が見つかりませんでした。</color>",
            world.Lines[1]
        );
    }

    [Theory]
    [InlineData("2", true)]
    [InlineData("1", false)]
    [InlineData("回復", true)]
    [InlineData("攻撃", false)]
    [InlineData("謎", false)]
    public void A_role_is_chosen_by_number_or_by_label(string element, bool isOn)
    {
        var filters = new FilterMasterModel();
        filters.MastersSetup([RecordJson.Read<FilterMaster>("""{"code":"f","category":"seal_reinforce"}""")]);
        // The rows of filter "f" are loaded with Order 2 before 1, and a row of filter "g" sits
        // between them. The lookup must sort the former and drop the latter.
        filters.MastersSetup<FilterAttributeMaster>([
            new()
            {
                FilterCode = "f",
                Order = 2,
                Kind = FilterSortEnum.FILTER_KIND.Role,
                ValuesText = "攻撃,防御,回復,特殊",
            },
            new() { FilterCode = "g", Order = 0 },
            new()
            {
                FilterCode = "f",
                Order = 1,
                Kind = FilterSortEnum.FILTER_KIND.Rarity,
            },
        ]);
        var shown = filters.GetMasterByCategory(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce)!;

        Assert.Equal([1, 2], shown.Select(r => r.Order));
        // A role may be given as a number or as a label from ValuesText. 回復 is the third label,
        // position 2 counted from zero, so "2" and 回復 both match a seal of kind Intellect. 謎 is
        // not among the labels and matches nothing.
        Assert.Equal(isOn, filters.IsOnFilter(shown, FilterSortEnum.FILTER_KIND.Role, element, new() { Kind = SealEnum.KIND.Intellect }));
        // A label can be resolved just through the filter's own rows, so without rows even 回復 does
        // not match.
        Assert.False(filters.IsOnFilter([], FilterSortEnum.FILTER_KIND.Role, "回復", new() { Kind = SealEnum.KIND.Intellect }));
    }

    [Fact]
    public void A_list_without_filters_is_an_error()
    {
        using var world = new World();
        Assert.Null(new FilterMasterModel().GetMasterByCategory(FilterSortEnum.FILTER_TARGET_CATEGORY.JourneyUnitList));
        // StartsWith is used because the message goes on after the line break.
        Assert.StartsWith(
            "Error: FilterMasterModel.GetMasterByCategory: category=JourneyUnitList のフィルターマスターが見つかりません\n",
            Assert.Single(world.Lines)
        );
    }
}
