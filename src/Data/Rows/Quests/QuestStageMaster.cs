namespace Tarvo.Data.Master;

/// <summary>A section of a quest group, with a reward for completing all its quests.</summary>
public sealed class QuestStageMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public string Title { get; init; } = "";
    public string ReleaseQuestStageCode { get; init; } = ""; // its reward must be claimed first
    public int SortOrder { get; init; }

    [JsonPropertyName("asset_name")]
    public string BackGroundAssetName { get; init; } = "";
}
