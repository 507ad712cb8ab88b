/*
 * Numbers shop badges and the periods after which a shop resets, with display texts for the
 * periods.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Item shops.</summary>
public static class ShopEnum
{
    public enum BADGE_KIND
    {
        FREE = 0,
        HOT = 1,
        NEW = 2,
    }

    /// <summary>
    /// Daily and Weekly match MissionEnum.RESET_KIND, but Monthly and Permanently have no
    /// counterpart there.
    /// </summary>
    public enum ResetKindType
    {
        [EnumObjectValue("LABEL", "")]
        None = 0,

        [EnumObjectValue("LABEL", "毎日更新")]
        Daily = 1,

        [EnumObjectValue("LABEL", "毎週更新")]
        Weekly = 2,

        [EnumObjectValue("LABEL", "毎月更新")]
        Monthly = 3,

        [EnumObjectValue("LABEL", "")]
        Permanently = 4,
    }
}
