/*
 * Names a scenario, its place before or after the login bonus, and its period, which
 * OnAfterDeserialize parses from text.
 */
namespace Tarvo.Data.Master;

/// <summary>A story played around the login bonus.</summary>
public sealed class LoginMovieMaster : Record
{
    public enum KIND
    {
        Before = 1,
        After = 2,
    }

    public string Code { get; init; } = "";
    public string ScenarioCode { get; init; } = "";
    public KIND Kind { get; init; }

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    [JsonIgnore]
    public DateTime BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime EndAt { get; private set; }

    public override void OnAfterDeserialize()
    {
        // The fallbacks are the extremes of DateTime, so a date that falls back leaves its side of
        // the period open, and readers need no null check.
        BeginningAt = BeginningAtText.ToDateTime(DateTime.MinValue);
        EndAt = EndAtText.ToDateTime(DateTime.MaxValue);
    }
}
