/*
 * Checks how master rows for units, seals, albums, filters, abilities, shop goods, campaigns and
 * tower content turn raw JSON fields into typed values and display texts. Most tests read a small
 * document through RecordJson, so key mapping and the values derived after reading are exercised
 * together. Others build a row with new, which bypasses deserialization and shows what the
 * property computes by itself. The tests share no state and can run in any order.
 */
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Json;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests;

public sealed class CharacterRowsTests
{
    [Fact]
    public void A_unit_survives_a_round_trip()
    {
        // Several keys differ from their properties: attribute_kind fills ElementType, role fills
        // PositionType and passive_ability_codes fills the single PassiveAbilityCode. Renaming a
        // property without keeping its key would break this mapping.
        var unit = RecordJson.Read<UnitMaster>(
            """
            {"code":"u1","name":"n","name_kana":"k","rarity":3,"asset_name":"a","description":"d","passive_ability_codes":"p","name_version":"v",
            "category":2,"attribute_kind":11,"kind":4,"role":1,"hp":10,"mp":20,"attack":1.5,"heal_power":2.5,"agility":3.5,"critical_rate":4.5,
            "critical_magnification":5.5,"defense_rate":6.5,"initial_active_ability_codes":"x,y","initial_special_ability_codes":"",
            "initial_leader_ability_codes":"z","cost":7,"variations":"0,1100","has_ace_ability":true}
            """
        );

        Assert.Equal(
            ("u1", "n", "k", 3, "a", "d", "p", "v"),
            (unit.Code, unit.Name, unit.NameKana, unit.Rarity, unit.AssetName, unit.Description, unit.PassiveAbilityCode, unit.NameVersion)
        );
        Assert.Equal(
            (UnitEnum.CATEGORY.Angel, UnitEnum.ELEMENT.Blue, UnitEnum.KIND.Magic, UnitEnum.POSITION.Center),
            (unit.Category, unit.ElementType, unit.Kind, unit.PositionType)
        );
        Assert.Equal(
            (10, 20, 1.5f, 2.5f, 3.5f, 4.5f, 5.5f, 6.5f),
            (unit.HP, unit.MP, unit.Attack, unit.HealPower, unit.Agility, unit.CriticalRate, unit.CriticalMagnification, unit.DefenseRate)
        );
        Assert.Equal(["x", "y"], unit.InitialActiveAbilityCodes);
        // An empty text gives an empty list here, not a list holding one empty code.
        Assert.Empty(unit.InitialSpecialAbilityCodes);
        Assert.Equal(["z"], unit.InitialLeaderAbilityCodes);
        // The text "0,1100" lists two variations, but the form change list leaves out ORIGINAL and
        // keeps only GUARDIAN.
        Assert.Equal([UnitEnum.VARIATION.GUARDIAN], unit.FormChangeVariationList);
        Assert.Equal("unit_sp_cutin_a_guardian_r", unit.GetSpecialCutinName(true, UnitEnum.VARIATION.GUARDIAN));
        // A unit without the variations key still has one variation, ORIGINAL, so the list isn't
        // empty.
        Assert.Equal([UnitEnum.VARIATION.ORIGINAL], RecordJson.Read<UnitMaster>("{}").Variations);
    }

    /// <summary>
    /// Search words are split at each slash and empty pieces count: "a/b/" gives "a", "b" and "",
    /// hence 3. An empty or missing text gives none.
    /// </summary>
    [Theory]
    [InlineData("""{"volume":1001,"search_words":"a/b/"}""", SealEnum.CATEGORY.Extra, 3)]
    [InlineData("""{"volume":1002,"search_words":""}""", SealEnum.CATEGORY.Collab, 0)]
    [InlineData("""{"volume":1000}""", SealEnum.CATEGORY.Normal, 0)]
    public void A_seals_volume_determines_its_category(string json, SealEnum.CATEGORY category, int searchWords)
    {
        var seal = RecordJson.Read<SealMaster>(json);
        Assert.Equal((category, searchWords), (seal.SealCategory, seal.SearchWords.Count));
    }

    /// <summary>
    /// HP comes before recovery, and the point bonus is named only when both are zero, so the 15 in
    /// the first two rows doesn't show. Points are tenths of a percent: 25 reads 2.5% and 10 reads
    /// 1%. With no bonus at all the text is empty.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 15, "前衛の HP+1")]
    [InlineData(0, 2, 15, "後衛の 回復+2")]
    [InlineData(0, 0, 25, "BP +2.5%")]
    [InlineData(0, 0, 10, "BP +1%")]
    [InlineData(0, 0, 0, "")]
    public void A_limit_break_names_its_first_bonus(int hp, int intellect, int point, string text) =>
        Assert.Equal(
            text,
            new SealLimitBreakStatusMaster
            {
                Hp = hp,
                Intellect = intellect,
                SpecialAbilityPoint = point,
            }.GetSupportText()
        );

    [Fact]
    public void An_album_cell_knows_whether_a_row_fills_it()
    {
        // A cell made with new counts as unfilled; reading it from JSON, even from an empty
        // document, makes it filled.
        Assert.True(new SealOrderMaster().UnImplement);
        Assert.False(RecordJson.Read<SealOrderMaster>("{}").UnImplement);
    }

    /// <summary>
    /// An unknown category name doesn't fail but falls back to UnitList.
    /// </summary>
    [Theory]
    [InlineData("seal_book", FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook)]
    [InlineData("nowhere", FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList)]
    public void A_filter_names_its_list(string text, FilterSortEnum.FILTER_TARGET_CATEGORY category) =>
        Assert.Equal(category, RecordJson.Read<FilterMaster>($$"""{"category":"{{text}}"}""").Category);

    [Fact]
    public void Empty_code_lists_differ_by_what_reads_them()
    {
        // Codes and filter values keep one empty entry for an empty text, while role numbers give
        // no entries, and a piece that isn't a number throws.
        Assert.Equal([""], new ActiveAbilityMaster().RequiredBuffCodes);
        Assert.Equal([""], new FilterAttributeMaster().Values);
        Assert.Empty(new PassiveAbilityEffectMaster().TargetRoles);
        Assert.Throws<FormatException>(() => new PassiveAbilityEffectMaster { TargetRolesText = "0,x" }.TargetRoles);
    }

    [Fact]
    public void Random_goods_name_themselves_not_the_ordinary_goods() =>
        Assert.Equal(
            "random",
            RecordJson.Read<ShopRandomRewardItemMaster>("""{"shop_item_code":"plain","shop_random_item_code":"random"}""").ShopItemCode
        );

    /// <summary>
    /// Measured from midnight on 1 May and cut to the largest whole unit: 27 hours give 1 day, 59
    /// minutes 59 seconds give 59 minutes. Without an end the text is empty.
    /// </summary>
    [Theory]
    [InlineData("2024-05-02T03:00:00+09:00", "1日")]
    [InlineData("2024-05-01T00:59:59+09:00", "59分")]
    [InlineData("2024-05-01T00:00:30+09:00", "0分")]
    [InlineData("", "")]
    public void A_campaign_knows_its_remaining_time(string end, string text) =>
        Assert.Equal(text, new CampaignMaster { EndAtText = end }.GetRemainTimeText(new(2024, 5, 1)));

    [Fact]
    public void A_tower_day_begins_at_four()
    {
        var content = RecordJson.Read<CampaignContentMaster>("""{"kind":1,"kind_attributes":"0,6"}""");
        var sunday = new DateTime(2024, 5, 5);

        // Days count from 0 for Sunday to 6 for Saturday, and the names keep the order of the
        // text.
        Assert.Equal("日・土", content.TowerOpenDaysString);
        // 03:00 on Sunday still belongs to Saturday and 04:00 starts Sunday, both open days.
        // Monday from 04:00 is closed.
        Assert.True(content.IsTowerEnableNowTime(sunday.AddHours(3)));
        Assert.True(content.IsTowerEnableNowTime(sunday.AddHours(4)));
        Assert.False(content.IsTowerEnableNowTime(sunday.AddDays(1).AddHours(4)));
        Assert.Empty(RecordJson.Read<CampaignContentMaster>("""{"kind":1,"kind_attributes":""}""").KindAttributes!);
    }
}
