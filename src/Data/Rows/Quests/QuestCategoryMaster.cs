namespace Tarvo.Data.Master;

/// <summary>A category of the quest hub: main story, materials, events, memories …</summary>
public sealed class QuestCategoryMaster : Record
{
    static readonly HashSet<QuestEnum.CATEGORY> _mapQuestCategories =
    [
        QuestEnum.CATEGORY.Main,
        QuestEnum.CATEGORY.SecondaryMain,
        QuestEnum.CATEGORY.CampaignMap,
        QuestEnum.CATEGORY.Recollection,
    ];

    public int ID { get; init; }
    public string Code { get; init; } = "";
    public QuestEnum.CATEGORY Category { get; init; }
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";
    public string ReleaseQuestCode { get; init; } = ""; // empty if open from the start
    public string AssetName { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public string QuestGroupListBGName => "quest_group_list_bg_" + AssetName;

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MaxValue);

    public bool IsMainQuestCategory => Category is QuestEnum.CATEGORY.Main or QuestEnum.CATEGORY.SecondaryMain;

    public bool IsMapQuestCategory => _mapQuestCategories.Contains(Category);

    public bool IsRegularMapQuestCategory => IsMapQuestCategory && Category != QuestEnum.CATEGORY.CampaignMap;

    /// <summary>Whether events may change the quest. They change their own quests, and those on the maps that have no boss.</summary>
    public bool IsOpenToEvents(QuestMaster quest) => Category == QuestEnum.CATEGORY.Event || (IsRegularMapQuestCategory && !quest.IsBoss);

    public bool IsMemoryQuestCategory => Category == QuestEnum.CATEGORY.Recollection;

    public bool IsTournamentQuestCategory => Category == QuestEnum.CATEGORY.Tournament;

    public string GetRemainTimeText(DateTime now) => Period.RemainingText(EndAt, now);
}
