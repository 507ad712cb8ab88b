/*
 * Describes one object on an event's map: what it opens, through Kind and KindCode, and when it is
 * shown. The dates stay as text and are parsed again on each read of the DateTime properties.
 */
namespace Tarvo.Data.Master;

/// <summary>An object on the map of an event.</summary>
public sealed class EventContentsMaster : Record
{
    public enum KIND
    {
        MapScenarioReread = -3,
        PrologueReread = -2,
        EventEffect = -1,
        Default = 0,
        Quest = 1,
        Ranking = 2,
        ContentsPoint = 3,
        Gacha = 4,
        Shop = 5,
        QuestExtension = 6,
        Mission = 7,
        QuestCategory = 8,
        Buff = 9,
        BuffShop = 10,
        BattlePass = 11,
        EventItemCount = 15,
        MapEventQuestCategory = 16,
        AllOutBattle = 101,
        Tournament = 201,
    }

    /// <summary>Kinds of objects that the event map adds itself, whatever the rows say.</summary>
    public enum CLIENT_ONLY_KIND
    {
        /// <summary>
        /// These numbers equal those of the same names in KIND, so both enums can be compared with
        /// the integer Kind after a cast.
        /// </summary>
        PrologueReread = -2,
        EventEffect = -1,
    }

    public string Code { get; init; } = "";
    public string EventCode { get; init; } = "";
    public string ReleaseQuestCode { get; init; } = "";
    /// <summary>
    /// Kept as a plain integer, so it needs a cast before it is compared with KIND.
    /// </summary>
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string MapObjectName { get; init; } = "";
    public string MapDisplayName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// Without an end date the object has no upper limit, just as the earliest date leaves its
    /// start open.
    /// </summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MaxValue);
}
