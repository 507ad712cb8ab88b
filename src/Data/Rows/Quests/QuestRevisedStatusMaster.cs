namespace Tarvo.Data.Master;

/// <summary>A period in which units have changed stats in the quests of one category.</summary>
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

    /// <summary>Whether the period applies. One without a beginning or an end never does.</summary>
    public bool IsActive(DateTime serverTime) => BeginningAt <= serverTime && serverTime <= EndAt;

    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToOptionalDateTime();
        EndAt = EndAtText.ToOptionalDateTime();
    }
}
