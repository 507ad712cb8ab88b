namespace Tarvo.Data.Master;

/// <summary>A hint that is shown while loading, or on request.</summary>
public sealed class TipsMaster : Record
{
    public string Code { get; init; } = "";
    public TipsEnum.TIPS_KIND Kind { get; init; }
    public string KindCode { get; init; } = ""; // empty for a general tip
    public string Content { get; init; } = "";
    public string AssetName { get; init; } = "";
    public int SortOrder { get; init; }
    public int Weight { get; init; } // for the random choice

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    [JsonIgnore]
    public DateTime? BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime? EndAt { get; private set; }

    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToOptionalDateTime();
        EndAt = EndAtText.ToOptionalDateTime();
    }
}
