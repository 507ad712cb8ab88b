/*
 * Describes quest maps and the objects placed on them, as plain rows identified by codes. An
 * object carries a kind number with a code beside it, and its two date texts are turned into dates
 * on each read.
 */
namespace Tarvo.Data.Master;

/// <summary>A quest map by itself.</summary>
public sealed class QuestMapMaster : Record
{
    public long ID { get; init; }
    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
    public string BgmName { get; init; } = "";
}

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
    /// A plain number, so it has to be cast before it can be compared with KIND.
    /// </summary>
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string MapObjectName { get; init; } = "";
    public string MapDisplayName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    /// <summary>
    /// Without a beginning, the object counts as having begun long ago.
    /// </summary>
    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// Without an end, the object never runs out.
    /// </summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MaxValue);
}
