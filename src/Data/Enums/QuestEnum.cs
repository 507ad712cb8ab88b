/*
 * Sorts quests by type, category and pick-up group, and numbers their limits, difficulty levels
 * and party rules. TYPE, CATEGORY and PICK_UP_KIND share many member names but number them
 * separately, so translate between them by name, never by a cast.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Kinds, groups and rules of quests.</summary>
public static class QuestEnum
{
    /// <summary>
    /// Tower is 5, Bond 7 and Tournament 8 here, but 4, 9 and 10 in CATEGORY. Main and AllOutBattle
    /// happen to agree. The value 2 is not used.
    /// </summary>
    public enum TYPE
    {
        Main = 0,
        Hard = 1,
        List = 3,
        Challenge = 4,
        Tower = 5,
        BossRematch = 6,
        Bond = 7,
        Tournament = 8,
        DamageRanking = 99,
        AllOutBattle = 98,
    }

    public enum CATEGORY
    {
        [EnumObjectValue("LABEL", "メインクエスト")]
        Main = 0,

        [EnumObjectValue("LABEL", "素材クエスト")]
        Element = 1,

        [EnumObjectValue("LABEL", "イベントクエスト")]
        Event = 2,

        [EnumObjectValue("LABEL", "恒常クエスト")]
        Regular = 3,

        [EnumObjectValue("LABEL", "塔クエスト")]
        Tower = 4,

        [EnumObjectValue("LABEL", "メインクエスト2")]
        SecondaryMain = 5,

        [EnumObjectValue("LABEL", "キャンペーンマップ")]
        CampaignMap = 6,

        [EnumObjectValue("LABEL", "回想クエスト")]
        Recollection = 7,

        [EnumObjectValue("LABEL", "闇神の謀略")]
        BossRevival = 8,

        [EnumObjectValue("LABEL", "絆")]
        Bond = 9,

        [EnumObjectValue("LABEL", "バトルラッシュ")]
        Tournament = 10,

        [EnumObjectValue("LABEL", "大乱戦")]
        AllOutBattle = 98,
    }

    /// <summary>
    /// Starts at 1, so Main is 1 here and 0 in CATEGORY, and a default value names no group.
    /// </summary>
    public enum PICK_UP_KIND
    {
        [EnumObjectValue("LABEL", "メインクエスト")]
        Main = 1,

        [EnumObjectValue("LABEL", "メインクエスト2部")]
        SecondaryMain = 2,

        [EnumObjectValue("LABEL", "イベント")]
        Event = 3,

        [EnumObjectValue("LABEL", "キャンペーンマップ")]
        CampaignMap = 4,

        [EnumObjectValue("LABEL", "レギュラークエスト")]
        Regular = 5,

        [EnumObjectValue("LABEL", "章選択")]
        Category = 6,

        [EnumObjectValue("LABEL", "回想クエスト")]
        Recollection = 7,
    }

    public enum ENEMY_TYPE
    {
        Normal = 0,
        Boss = 1,
    }

    public enum LIMIT_KIND
    {
        Default = 0,
        Daily = 1,
    }

    /// <summary>
    /// Daily is 0 here but 1 in LIMIT_KIND.
    /// </summary>
    public enum SKIP_KIND
    {
        Daily = 0,
        NoSkip = 1,
    }

    /// <summary>
    /// ASSET_INDEX is stored as an int and equals the member's own value.
    /// </summary>
    public enum QUEST_LEVEL_TYPE
    {
        [EnumObjectValue("ASSET_INDEX", 0)]
        Normal = 0,

        [EnumObjectValue("ASSET_INDEX", 1)]
        Hard = 1,
    }

    /// <summary>
    /// From 10 up, the tens give the property and the last digit the comparison: 0 is below, 1
    /// equal, 2 above. So 31 is UNIT_ATTRIBUTE with EQUAL. The rules 1 to 3 stand outside this
    /// pattern.
    /// </summary>
    public enum RULE_KIND
    {
        TOTAL_COST_BELOW = 1,
        UNIT_CODE_INCLUDE = 2,
        UNIT_CODE_ALL_INCLUDE = 3,
        UNIT_RARITY_BELOW = 10,
        UNIT_RARITY_EQUAL = 11,
        UNIT_RARITY_ABOVE = 12,
        UNIT_ATTAINMENT_COUNT_BELOW = 20,
        UNIT_ATTAINMENT_COUNT_EQUAL = 21,
        UNIT_ATTAINMENT_COUNT_ABOVE = 22,
        UNIT_ATTRIBUTE_BELOW = 30,
        UNIT_ATTRIBUTE_EQUAL = 31,
        UNIT_ATTRIBUTE_ABOVE = 32,
        UNIT_CATEGORY_BELOW = 40,
        UNIT_CATEGORY_EQUAL = 41,
        UNIT_CATEGORY_ABOVE = 42,
        UNIT_KIND_BELOW = 50,
        UNIT_KIND_EQUAL = 51,
        UNIT_KIND_ABOVE = 52,
    }
}
