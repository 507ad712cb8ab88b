/*
 * Ties an extra enemy group and an item drop to quests by type and category. The two
 * comma-separated texts are parsed once after deserialization, and IsFor then needs a match in
 * both lists. It does not look at the period, which stays as text here.
 */
namespace Tarvo.Data.Master;

/// <summary>Gives certain quests an extra enemy group and an extra drop for a period.</summary>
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

    /// <summary>
    /// Empty until OnAfterDeserialize runs, so IsFor is false before that.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyList<int> QuestKinds { get; private set; } = [];

    [JsonIgnore]
    public IReadOnlyList<int> QuestCategories { get; private set; } = [];

    /// <summary>Whether the extra enemies appear in this quest.</summary>
    public bool IsFor(QuestMaster quest, QuestCategoryMaster category) =>
        QuestKinds.Contains((int)quest.QuestType) && QuestCategories.Contains((int)category.Category);

    public override void OnAfterDeserialize()
    {
        // Text such as 1,3 becomes 1 and 3, which IsFor compares with the numeric enum values.
        QuestKinds = Comma.Numbers(QuestKindsText);
        QuestCategories = Comma.Numbers(QuestCategoriesText);
    }
}
