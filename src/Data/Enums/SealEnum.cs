/*
 * Classifies seals by rarity, kind, volume category and unit category, with display texts and
 * asset numbers in attributes. TOP_CATEGORY and BOTTOM_CATEGORY split CATEGORY into two groups.
 */
namespace Tarvo.Data.Enum.Share;

/// <summary>Rarities, kinds and other properties of seals.</summary>
public static class SealEnum
{
    public enum RARITY
    {
        R = 0,
        SR = 1,
        SSR = 2,
        UR = 3,
    }

    public enum KIND
    {
        [EnumObjectValue("NOTIFY_LABEL", "攻撃")]
        Offense = 0,

        [EnumObjectValue("NOTIFY_LABEL", "防御")]
        Defense = 1,

        [EnumObjectValue("NOTIFY_LABEL", "回復")]
        Intellect = 2,

        [EnumObjectValue("NOTIFY_LABEL", "特殊")]
        Special = 3,
    }

    /// <summary>
    /// VOLUME is 1000 plus the member's value, as in Collab: 1000 + 2 = 1002. All and Custom have
    /// no VOLUME, so code that reads it must handle them separately.
    /// </summary>
    public enum CATEGORY
    {
        [EnumObjectValue("LABEL", "通常"), EnumObjectValue("VOLUME", 1000)]
        Normal = 0,

        [EnumObjectValue("LABEL", "エクストラ"), EnumObjectValue("VOLUME", 1001)]
        Extra = 1,

        [EnumObjectValue("LABEL", "SP"), EnumObjectValue("VOLUME", 1002)]
        Collab = 2,

        [EnumObjectValue("LABEL", "全て")]
        All = 3,

        [EnumObjectValue("LABEL", "カスタム")]
        Custom = 4,
    }

    public enum TOP_CATEGORY
    {
        Normal = 0,
        Extra = 1,
    }

    /// <summary>
    /// Keeps the numbers of CATEGORY, so a cast works, but starts at 2: a default value names no
    /// member.
    /// </summary>
    public enum BOTTOM_CATEGORY
    {
        Collab = 2,
        All = 3,
        Custom = 4,
    }

    /// <summary>
    /// Starts at 1 while ASSET_INDEX starts at 0, so Head = 1 has index 0. Use the attribute, not
    /// the value, to pick an asset.
    /// </summary>
    public enum UNIT_CATEGORY
    {
        [EnumObjectValue("LABEL", "ヘッド"), EnumObjectValue("ASSET_INDEX", 0)]
        Head = 1,

        [EnumObjectValue("LABEL", "天使"), EnumObjectValue("ASSET_INDEX", 1)]
        Angel = 2,

        [EnumObjectValue("LABEL", "悪魔"), EnumObjectValue("ASSET_INDEX", 2)]
        Devil = 3,

        [EnumObjectValue("LABEL", "お守り"), EnumObjectValue("ASSET_INDEX", 3)]
        Amulet = 4,

        [EnumObjectValue("LABEL", "次代"), EnumObjectValue("ASSET_INDEX", 4)]
        NextGen = 5,

        [EnumObjectValue("LABEL", "お助け"), EnumObjectValue("ASSET_INDEX", 5)]
        Helper = 6,
    }
}
