namespace Tarvo.Data.Master;

/// <summary>The picture of the title screen for a period.</summary>
public sealed class TitleBackgroundMaster : Record
{
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    /// <summary>The earliest date if there is none, so that the background is no longer shown.</summary>
    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MinValue);
}
