namespace Tarvo.Data.Master;

/// <summary>A period in which units fight with revised status in one quest category.</summary>
public sealed class QuestRevisedStatusMaster : Record
{
    public string Code { get; init; } = "";
    public string QuestCategoryCode { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    [JsonIgnore]
    public DateTime? BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime? EndAt { get; private set; }

    /// <summary>A period that lacks a bound never applies.</summary>
    public bool IsActive(DateTime serverTime) => BeginningAt <= serverTime && serverTime <= EndAt;

    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToOptionalDateTime();
        EndAt = EndAtText.ToOptionalDateTime();
    }
}
