/*
 * Describes a map object that belongs to recurring content through RegularCode, with its kind,
 * names and period. The dates are parsed from their texts at each read.
 */
namespace Tarvo.Data.Master;

/// <summary>An object on the map of recurring content.</summary>
public sealed class RegularContentsMaster : Record
{
    public enum KIND
    {
        Default = 0,
        Quest = 1,
        Ranking = 2,
        ContentsPoint = 3,
        Gacha = 4,
        Shop = 5,
        QuestExtension = 6,
        Mission = 7,
        EventEffect = 8,
        /// <summary>
        /// The numbers jump from 8 to 11 and 101. Rows store them as ints, so existing members must
        /// keep theirs.
        /// </summary>
        Tower = 11,
        AllOutBattle = 101,
    }

    public string Code { get; init; } = "";
    public string RegularCode { get; init; } = "";
    public string ReleaseQuestCode { get; init; } = "";
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string MapObjectName { get; init; } = "";
    public string MapDisplayName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// Without an end the object stays available, whereas a RegularSectionMaster without one is
    /// over.
    /// </summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MaxValue);
}
