namespace Tarvo.Data.Master;

/// <summary>An effect of a campaign.</summary>
public sealed class CampaignContentMaster : Record
{
    const string Weekdays = "日月火水木金土";

    public enum CampaignType
    {
        TowerOpenDays = 1,
        NormalRewardAmount = 2,
        BossRewardAmount = 3,
        NormalDropRatio = 4,
        BossDropRatio = 5,
    }

    public string Code { get; init; } = "";
    public string CampaignCode { get; init; } = "";
    public CampaignType Kind { get; init; }
    public string KindCode { get; init; } = "";
    public int KindAmount { get; init; }

    /// <summary>Comma-separated numbers. For open days of the towers, the days of the week, with 0 for Sunday.</summary>
    [JsonPropertyName("kind_attributes")]
    public string? KindAttributesText { get; init; }

    [JsonIgnore]
    public IReadOnlyList<int>? KindAttributes => KindAttributesText is null ? null : Comma.Numbers(KindAttributesText);

    /// <summary>The open days as text; null for other campaigns.</summary>
    public string? TowerOpenDaysString { get; private set; }

    public bool IsTowerCampaign => Kind == CampaignType.TowerOpenDays;
    public bool IsQuestCampaign => !IsTowerCampaign;
    public bool IsNormalQuestCampaign => Kind is CampaignType.NormalRewardAmount or CampaignType.NormalDropRatio;
    public bool IsBossQuestCampaign => Kind is CampaignType.BossRewardAmount or CampaignType.BossDropRatio;

    /// <summary>
    /// Whether the campaign applies to a quest. It must be an ordinary hard quest of the campaign's category, and the campaign must be for
    /// bosses if the quest has one.
    /// </summary>
    public bool Raises(string? categoryCode, QuestMaster quest) =>
        quest is { QuestType: QuestEnum.TYPE.Hard, IsEX: false }
        && KindCode == categoryCode
        && (quest.IsBoss ? IsBossQuestCampaign : IsNormalQuestCampaign);

    public bool IsRelatedToRewardItem() => IsNormalQuestCampaign || IsBossQuestCampaign;

    public void CollectKindAttributes(ICollection<int> collection)
    {
        foreach (var value in KindAttributes ?? [])
            collection.Add(value);
    }

    /// <summary>Whether the campaign opens the towers on the game day of this moment.</summary>
    public bool IsTowerEnableNowTime(DateTime now) => IsTowerCampaign && KindAttributes?.Contains((int)GameDay.Of(now).DayOfWeek) == true;

    public override void OnAfterDeserialize()
    {
        if (IsTowerCampaign && KindAttributes is { } days)
            TowerOpenDaysString = string.Join("・", days.Where(d => d is >= 0 and <= 6).Select(d => Weekdays[d]));
    }
}
