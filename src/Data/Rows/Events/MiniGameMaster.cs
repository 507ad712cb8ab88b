/*
 * Splits a season into a playing phase and a results phase, using three dates that
 * OnAfterDeserialize parses from the text columns. The date checks are only meaningful after it
 * has run.
 */
namespace Tarvo.Data.Master;

/// <summary>A season of the mini game. After the playing period, its results stay visible for a while.</summary>
public sealed class MiniGameMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("display_at")]
    public string DisplayAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    /// <summary>
    /// Settable because OnAfterDeserialize fills in a default story when the row names none.
    /// </summary>
    public string StartStoryCode { get; set; } = "";

    [JsonIgnore]
    public DateTime BeginningDate { get; private set; }

    [JsonIgnore]
    public DateTime DisplayDate { get; private set; }

    [JsonIgnore]
    public DateTime EndDate { get; private set; }

    public bool IsAvailable(DateTime now) => BeginningDate <= now && now <= EndDate;

    /// <summary>
    /// The display date itself is excluded here and included in IsDisplay, so the two phases never
    /// overlap. If play ends at 12:00, then 11:59 is play and 12:00 is results.
    /// </summary>
    public bool IsChallenge(DateTime now) => BeginningDate <= now && now < DisplayDate;

    public bool IsDisplay(DateTime now) => DisplayDate <= now && now <= EndDate;

    public override void OnAfterDeserialize()
    {
        BeginningDate = Period.Lenient(BeginningAtText, DateTime.MinValue);
        DisplayDate = Period.Lenient(DisplayAtText, DateTime.MaxValue);
        EndDate = Period.Lenient(EndAtText, DateTime.MaxValue);
        if (StartStoryCode.Length == 0)
            StartStoryCode = "story_aob_0001_00";
    }
}
