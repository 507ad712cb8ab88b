namespace Tarvo.Data.Master;

/// <summary>An effect on a quest map, shown while its conditions are met.</summary>
public sealed class QuestMapEffectMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";

    [JsonPropertyName("condition_codes")]
    public string ConditionCodesText { get; init; } = "";

    public string MapObjectName { get; init; } = "";

    [JsonIgnore]
    public IReadOnlyList<string> ConditionCodes { get; set; } = [];

    public override void OnAfterDeserialize() => ConditionCodes = Comma.Codes(ConditionCodesText);
}
