namespace Tarvo.Data.Master;

/// <summary>For a period, certain quests get an extra enemy group and an extra drop.</summary>
public sealed class ContentsQuestExtendMaster : Record
{
    public string Code { get; init; } = "";

    [JsonPropertyName("quest_kinds")]
    public string QuestKindsText { get; init; } = "";

    [JsonPropertyName("quest_categories")]
    public string QuestCategoriesText { get; init; } = "";

    public string EnemyGroupCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public int DropRatio { get; init; }
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    [JsonIgnore]
    public IReadOnlyList<int> QuestKinds { get; private set; } = [];

    [JsonIgnore]
    public IReadOnlyList<int> QuestCategories { get; private set; } = [];

    public override void OnAfterDeserialize()
    {
        QuestKinds = Comma.Numbers(QuestKindsText);
        QuestCategories = Comma.Numbers(QuestCategoriesText);
    }
}
