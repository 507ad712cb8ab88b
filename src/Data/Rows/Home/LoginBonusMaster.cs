/*
 * Describes a login bonus and its period. The dates arrive as text, and OnAfterDeserialize must
 * run before BeginningAt and EndAt are read; until then both hold the earliest date.
 */
namespace Tarvo.Data.Master;

/// <summary>A series of daily presents.</summary>
public sealed class LoginBonusMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public int Priority { get; init; }
    public string Repeat { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string NaviName { get; init; } = "";
    public string NaviComment { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public string ConditionCode { get; init; } = "";

    [JsonIgnore]
    public DateTime BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime EndAt { get; private set; }

    /// <summary>
    /// Tells a real end from the latest date that EndAt holds when the text is empty.
    /// </summary>
    public bool HasEndAt => EndAtText.Length > 0;

    /// <summary>
    /// Parses once per row, so later reads cost nothing.
    /// </summary>
    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToDateTime(DateTime.MinValue);
        EndAt = EndAtText.ToDateTime(DateTime.MaxValue);
    }
}
