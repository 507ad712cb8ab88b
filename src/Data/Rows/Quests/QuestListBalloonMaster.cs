/*
 * Describes a balloon of the quest hub by its kind and period, and names its asset after its code.
 * IsActive compares the current time with dates that are parsed from the texts on each read.
 */
namespace Tarvo.Data.Master;

/// <summary>A balloon that draws attention to a button of the quest hub.</summary>
public sealed class QuestListBalloonMaster : Record
{
    public string Code { get; init; } = "";
    public QuestListBalloonKindEnum.KIND Kind { get; init; }

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public string AssetName => "quest_list_balloon_" + Code;

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// The latest date if there is none, so the balloon doesn't expire.
    /// </summary>
    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MaxValue);

    public bool IsActive => Period.IsNow(BeginningAt, EndAt);
}
