/*
 * Defines which filters and sort orders exist and which of them the separate lists offer.
 * OTHER_FILTER and SORT_KIND are the full sets, with a display text under the LABEL key. The enums
 * prefixed SEAL_PICTORIAL_BOOK, SEAL_LIST and UNIT_LIST pick subsets for one list and carry no
 * labels of their own. A subset member has the same name and number as its counterpart in the full
 * set, so a cast between the two keeps the meaning and leads to the label. Change a number in both
 * places or that link breaks.
 */
namespace Tarvo.Data.Enum.Scene;

/// <summary>Filters and sort orders of the lists.</summary>
public static class FilterSortEnum
{
    /// <summary>
    /// CATEGORY holds a text key for the list, separate from the member name: SealReinforce has
    /// "seal_reinforce", for instance. Renaming a member leaves its key as it is.
    /// </summary>
    public enum FILTER_TARGET_CATEGORY
    {
        [EnumObjectValue("CATEGORY", "unit_list")]
        UnitList = 0,

        [EnumObjectValue("CATEGORY", "seal_reinforce")]
        SealReinforce = 1,

        [EnumObjectValue("CATEGORY", "seal_book")]
        SealPictorialBook = 2,

        [EnumObjectValue("CATEGORY", "journey_unit_list")]
        JourneyUnitList = 3,
    }

    /// <summary>
    /// The numbers fall into groups with gaps: 1, then 101 to 106, 201 to 204, and 99999 for Other.
    /// No member is 0, so a default value names no filter. Don't use the numbers as array indexes.
    /// </summary>
    public enum FILTER_KIND
    {
        [EnumObjectValue("LABEL", "種族")]
        Race = 1,

        [EnumObjectValue("LABEL", "基礎スター")]
        BasisStar = 101,

        [EnumObjectValue("LABEL", "スター")]
        Star = 102,

        [EnumObjectValue("LABEL", "属性")]
        Attribute = 103,

        [EnumObjectValue("LABEL", "系統")]
        Lineage = 104,

        [EnumObjectValue("LABEL", "配置")]
        Position = 105,

        [EnumObjectValue("LABEL", "絆Lv")]
        BondLevel = 106,

        [EnumObjectValue("LABEL", "レアリティ")]
        Rarity = 201,

        [EnumObjectValue("LABEL", "タイプ")]
        Role = 202,

        [EnumObjectValue("LABEL", "クロスパワー")]
        CrossPower = 203,

        [EnumObjectValue("LABEL", "登場弾")]
        Volume = 204,

        [EnumObjectValue("LABEL", "その他")]
        Other = 99999,
    }

    /// <summary>
    /// Full set for the three OTHER_FILTER_KIND subsets below. None is the only member without a
    /// LABEL, and none of the subsets includes it.
    /// </summary>
    public enum OTHER_FILTER
    {
        None = 0,

        [EnumObjectValue("LABEL", "所持のみ")]
        Obtaining = 1,

        [EnumObjectValue("LABEL", "特効シール")]
        SpecialSeal = 2,

        [EnumObjectValue("LABEL", "お気に入り")]
        Favorite = 3,

        [EnumObjectValue("LABEL", "特効キャラ")]
        SpecialUnit = 4,

        [EnumObjectValue("LABEL", "エースキャラ")]
        HasAceAbility = 5,

        [EnumObjectValue("LABEL", "天啓配置中")]
        PerkParty = 6,

        [EnumObjectValue("LABEL", "強化可能")]
        CanReinforce = 7,

        [EnumObjectValue("LABEL", "未所持のみ")]
        NotObtaining = 8,
    }

    /// <summary>
    /// Full set for the three list-specific SORT_KIND enums below. Rarity is 0, so an unset value
    /// means sorting by rarity. SealPower is labelled with the same text as FILTER_KIND.CrossPower,
    /// although the names differ.
    /// </summary>
    public enum SORT_KIND
    {
        [EnumObjectValue("LABEL", "レアリティ")]
        Rarity = 0,

        [EnumObjectValue("LABEL", "スター")]
        Star = 1,

        [EnumObjectValue("LABEL", "入手順")]
        Obtaining = 2,

        [EnumObjectValue("LABEL", "五十音順")]
        Syllabary = 3,

        [EnumObjectValue("LABEL", "No.")]
        Number = 4,

        [EnumObjectValue("LABEL", "クロスパワー")]
        SealPower = 5,

        [EnumObjectValue("LABEL", "戦力")]
        Power = 6,

        [EnumObjectValue("LABEL", "レベル")]
        Level = 7,

        [EnumObjectValue("LABEL", "上限突破数")]
        LimitOverCount = 8,

        [EnumObjectValue("LABEL", "Ex突破数")]
        ExLimitOverCount = 9,

        [EnumObjectValue("LABEL", "三すくみ")]
        ThreeDeadLock = 10,

        [EnumObjectValue("LABEL", "スキルLv")]
        SkillLevel = 11,

        [EnumObjectValue("LABEL", "奥義Lv")]
        SpecialLevel = 12,

        [EnumObjectValue("LABEL", "基礎コスト")]
        BasisCost = 13,

        [EnumObjectValue("LABEL", "コスト")]
        Cost = 14,

        [EnumObjectValue("LABEL", "ブーストランク")]
        EvolutionStatusRank = 15,

        [EnumObjectValue("LABEL", "HP")]
        HP = 16,

        [EnumObjectValue("LABEL", "攻撃力")]
        Attack = 17,

        [EnumObjectValue("LABEL", "回復力")]
        Heal = 18,

        [EnumObjectValue("LABEL", "会心率")]
        CriticalRate = 19,

        [EnumObjectValue("LABEL", "会心倍率")]
        CriticalMagnification = 20,

        [EnumObjectValue("LABEL", "防御率")]
        DefenseRate = 21,

        [EnumObjectValue("LABEL", "敏捷性")]
        Agility = 22,

        [EnumObjectValue("LABEL", "絆Lv")]
        BondLevel = 23,

        [EnumObjectValue("LABEL", "天啓Lv")]
        PerkLevel = 24,

        [EnumObjectValue("LABEL", "天啓付与数")]
        PerkCount = 25,

        [EnumObjectValue("LABEL", "お気に入り")]
        Favorite = 26,
    }

    /// <summary>
    /// Subset of OTHER_FILTER: 1 and 8 match Obtaining and NotObtaining there. The default value 0
    /// is not a member.
    /// </summary>
    public enum SEAL_PICTORIAL_BOOK_OTHER_FILTER_KIND
    {
        Obtaining = 1,
        NotObtaining = 8,
    }

    /// <summary>
    /// Subset of SORT_KIND, so the numbers jump: ThreeDeadLock stays 10 because it is 10 there.
    /// </summary>
    public enum SEAL_PICTORIAL_BOOK_SORT_KIND
    {
        Rarity = 0,
        Obtaining = 2,
        Syllabary = 3,
        Number = 4,
        Level = 7,
        ThreeDeadLock = 10,
    }

    /// <summary>
    /// Subset of OTHER_FILTER, listed in a different order; only the numbers tie the two together.
    /// </summary>
    public enum SEAL_LIST_OTHER_FILTER_KIND
    {
        Favorite = 3,
        SpecialSeal = 2,
        CanReinforce = 7,
    }

    /// <summary>
    /// Subset of SORT_KIND. The two limit-break counts, 8 and 9, appear here but not in the
    /// pictorial book's set.
    /// </summary>
    public enum SEAL_LIST_SORT_KIND
    {
        Rarity = 0,
        Obtaining = 2,
        Syllabary = 3,
        Number = 4,
        Level = 7,
        LimitOverCount = 8,
        ExLimitOverCount = 9,
        Favorite = 26,
    }

    /// <summary>
    /// Subset of OTHER_FILTER, covering the values 3 to 6.
    /// </summary>
    public enum UNIT_LIST_OTHER_FILTER_KIND
    {
        Favorite = 3,
        SpecialUnit = 4,
        HasAceAbility = 5,
        PerkParty = 6,
    }

    /// <summary>
    /// Subset of SORT_KIND without Rarity, so 0 names no member: a default value must be replaced,
    /// for example by Star = 1, before use.
    /// </summary>
    public enum UNIT_LIST_SORT_KIND
    {
        Star = 1,
        Obtaining = 2,
        Syllabary = 3,
        Power = 6,
        Level = 7,
        SkillLevel = 11,
        SpecialLevel = 12,
        BasisCost = 13,
        Cost = 14,
        EvolutionStatusRank = 15,
        HP = 16,
        Attack = 17,
        Heal = 18,
        CriticalRate = 19,
        CriticalMagnification = 20,
        DefenseRate = 21,
        Agility = 22,
        BondLevel = 23,
        PerkLevel = 24,
        PerkCount = 25,
        Favorite = 26,
    }
}
