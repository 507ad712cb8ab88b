/*
 * Describes a banner of the quest hub: its target, its position, its period and an asset named
 * after its code. The kind decides whether a remaining time applies and whether the banner counts
 * as a map.
 */
namespace Tarvo.Data.Master;

/// <summary>A banner of the quest hub.</summary>
public sealed class QuestPickUpMaster : Record
{
    public string Code { get; init; } = "";
    public QuestEnum.PICK_UP_KIND Kind { get; init; }
    public string KindCode { get; init; } = "";
    public int Order { get; init; }

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// The latest date if there is none, so IsActive stays true once the banner has begun.
    /// </summary>
    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MaxValue);

    public string AssetName => "quest_btn_" + Code;

    public bool IsActive => Period.IsNow(BeginningAt, EndAt);

    /// <summary>Whether the banner has no remaining time, since its target is permanent.</summary>
    public bool NonRemainTime =>
        Kind is QuestEnum.PICK_UP_KIND.Main or QuestEnum.PICK_UP_KIND.SecondaryMain or QuestEnum.PICK_UP_KIND.Recollection;

    /// <summary>
    /// Defined by exclusion, so a kind added to the enum counts as a map unless this is changed.
    /// </summary>
    public bool IsPickUpMap => Kind != QuestEnum.PICK_UP_KIND.Event;
}
