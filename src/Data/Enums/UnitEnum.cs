/*
 * Numbers the properties of units and attaches display texts, icon indices and asset suffixes to
 * them as EnumObjectValue labels. EnumExtension.GetValue finds a label by its exact name and
 * caches the labels per member; GetAssetSuffix wraps that for variations. A misspelt label name
 * raises no error but yields the type's default.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Positions, elements and other properties of units.</summary>
public static class UnitEnum
{
    public enum POSITION
    {
        [EnumObjectValue("LABEL", "前衛")]
        Front = 0,

        [EnumObjectValue("LABEL", "中衛")]
        Center = 1,

        [EnumObjectValue("LABEL", "後衛")]
        Back = 2,
    }

    /// <summary>
    /// ASSET_INDEX counts from 0 and the members from 1, so Slash is 2 with index 1. Reading a
    /// missing index as int gives 0, which is also the index of Blow.
    /// </summary>
    public enum KIND
    {
        [EnumObjectValue("ASSET_INDEX", 0), EnumObjectValue("LABEL", "打撃")]
        Blow = 1,

        [EnumObjectValue("ASSET_INDEX", 1), EnumObjectValue("LABEL", "斬撃")]
        Slash = 2,

        [EnumObjectValue("ASSET_INDEX", 2), EnumObjectValue("LABEL", "刺突")]
        Stab = 3,

        [EnumObjectValue("ASSET_INDEX", 3), EnumObjectValue("LABEL", "魔術")]
        Magic = 4,

        [EnumObjectValue("ASSET_INDEX", 4), EnumObjectValue("LABEL", "幻想")]
        Illusion = 5,
    }

    /// <summary>
    /// An unset element is All, not None, because All has 0. The colours start at 10.
    /// </summary>
    public enum ELEMENT
    {
        [EnumObjectValue("LABEL", "全")]
        All = 0,

        [EnumObjectValue("LABEL", "無")]
        None = 1,

        [EnumObjectValue("LABEL", "赤")]
        Red = 10,

        [EnumObjectValue("LABEL", "青")]
        Blue = 11,

        [EnumObjectValue("LABEL", "緑")]
        Green = 12,

        [EnumObjectValue("LABEL", "黄")]
        Yellow = 20,

        [EnumObjectValue("LABEL", "紫")]
        Purple = 21,

        [EnumObjectValue("LABEL", "黒")]
        Black = 30,

        [EnumObjectValue("LABEL", "白")]
        White = 31,
    }

    /// <summary>
    /// As in KIND, ASSET_INDEX is one less than the member's number.
    /// </summary>
    public enum CATEGORY
    {
        [EnumObjectValue("ASSET_INDEX", 0), EnumObjectValue("LABEL", "ヘッド")]
        Head = 1,

        [EnumObjectValue("ASSET_INDEX", 1), EnumObjectValue("LABEL", "天使")]
        Angel = 2,

        [EnumObjectValue("ASSET_INDEX", 2), EnumObjectValue("LABEL", "悪魔")]
        Devil = 3,

        [EnumObjectValue("ASSET_INDEX", 3), EnumObjectValue("LABEL", "お守り")]
        Amulet = 4,

        [EnumObjectValue("ASSET_INDEX", 4), EnumObjectValue("LABEL", "次代")]
        NextGen = 5,

        [EnumObjectValue("ASSET_INDEX", 5), EnumObjectValue("LABEL", "お助け")]
        Helper = 6,
    }

    /// <summary>
    /// Ascends from D to S, so grades can be compared as numbers.
    /// </summary>
    public enum EVOLUTION_GRADE
    {
        D = 0,
        C = 1,
        B = 2,
        A = 3,
        S = 4,
    }

    /// <summary>
    /// These are plain numbers, not flags: PLAYER | ENEMY is 3, while BOTH is 0.
    /// </summary>
    public enum UNIT_TYPE
    {
        BOTH = 0,
        PLAYER = 1,
        ENEMY = 2,
    }

    public enum VARIATION
    {
        [EnumObjectValue("ASSET_SUFFIX", "")]
        ORIGINAL = 0,

        [EnumObjectValue("ASSET_SUFFIX", "_guardian")]
        GUARDIAN = 1100,

        [EnumObjectValue("ASSET_SUFFIX", "_guardian_condition")]
        GUARDIAN_CONDITION = 1105,

        [EnumObjectValue("ASSET_SUFFIX", "_guardian_critical")]
        GUARDIAN_CRITICAL = 1120,

        [EnumObjectValue("ASSET_SUFFIX", "_trans_reflection_hp")]
        TRANS_REFLECTION_HP = 1130,

        [EnumObjectValue("ASSET_SUFFIX", "_trans_reflection_int")]
        TRANS_REFLECTION_INT = 1131,
    }

    /// <summary>
    /// Looks up the label of the variation, so 1105 gives "_guardian_condition". A number without a
    /// member, such as 5, has no field to carry labels; GetValue then returns null, and the caller
    /// gets an empty text instead.
    /// </summary>
    public static string GetAssetSuffix(VARIATION variation) => variation.GetValue<string>("ASSET_SUFFIX") ?? "";
}
