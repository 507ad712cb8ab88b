/*
 * Describes an object on a group's quest map, with a kind number, a code that goes with it and a
 * period whose dates are parsed on each read.
 */
namespace Tarvo.Data.Master;

/// <summary>An object on a quest map that leads elsewhere.</summary>
public sealed class QuestMapContentsMaster : Record
{
    public enum KIND
    {
        Default = 0,
        TransitionQuestMap = 1,
        QuestList = 2,
    }

    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public string ReleaseQuestCode { get; init; } = "";
    /// <summary>
    /// Cast this to KIND to compare it; the number itself isn't validated here.
    /// </summary>
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string MapObjectName { get; init; } = "";
    public string MapDisplayName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// The latest date if there is none, so the object has no expiry.
    /// </summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MaxValue);
}
