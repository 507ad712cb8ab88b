/*
 * Describes a mission, its target and its guide destination, and tells whether it is running.
 * OnAfterDeserialize turns the date texts into the period that IsSession checks against the server
 * time.
 */
namespace Tarvo.Data.Master;

/// <summary>A mission: the counted action, and how often it must happen.</summary>
public sealed class MissionMaster : Record
{
    public string Code { get; init; } = "";
    public string CategoryCode { get; init; } = "";
    public int SortOrder { get; init; }
    public string GroupCode { get; init; } = "";
    public string Name { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public TransitionEnum.TYPE GuideActionType { get; init; } // the destination of the go button
    public string GuideActionCode { get; init; } = "";
    public MissionEnum.KIND Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public int KindValue { get; init; }
    public int KindAmount { get; init; }

    [JsonIgnore]
    public DateTime BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime EndAt { get; private set; }

    /// <summary>
    /// Both ends count. Before OnAfterDeserialize has run, both dates are the earliest one, so this
    /// is false.
    /// </summary>
    public bool IsSession => Period.IsNow(BeginningAt, EndAt);

    /// <summary>
    /// An empty text leaves its side open: a mission without dates is always in session.
    /// </summary>
    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToDateTime(DateTime.MinValue);
        EndAt = EndAtText.ToDateTime(DateTime.MaxValue);
    }
}
