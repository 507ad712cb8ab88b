/*
 * Carries what the client gets when a battle ends: the report per unit, the time and score, and
 * the player's changed records with the rewards. Parts that are missing from the response stay
 * empty objects instead of null. BattleUpdatePlayerDTOs offers the lists of its inherited user
 * data and rewards directly, so that readers needn't check either for null.
 */
namespace Tarvo.Data.DTO;

/// <summary>The result of a battle or of a skipped quest.</summary>
public sealed class BattleFinishDTO : Record
{
    public BattleReportDTO BattleReport { get; init; } = new();
    public int TotalTime { get; init; }
    public int CurrentBattleScore { get; init; }

    /// <summary>
    /// The JSON name is given explicitly because it has nothing in common with the property's name.
    /// </summary>
    [JsonPropertyName("update_player_entity")]
    public BattleUpdatePlayerDTOs ResponseData { get; init; } = new();
    public BattleResultDTO Battle { get; init; } = new();
    /// <summary>
    /// Missing data gives an object with default values, so a null check can't tell whether this
    /// was an all-out battle.
    /// </summary>
    public AllOutBattleDTO AllOutBattle { get; init; } = new();
    public int MissionRewardReceivableCount { get; init; }

    /// <summary>What each unit dealt, took and healed, and how often.</summary>
    public sealed class BattleReportDTO : Record
    {
        public IReadOnlyList<ReportValue> Give { get; init; } = [];
        public IReadOnlyList<ReportValue> GiveCount { get; init; } = [];
        public IReadOnlyList<ReportValue> Take { get; init; } = [];
        public IReadOnlyList<ReportValue> TakeCount { get; init; } = [];
        public IReadOnlyList<ReportValue> Heal { get; init; } = [];
        public IReadOnlyList<ReportValue> HealCount { get; init; } = [];
        public int TotalDamage { get; init; }
    }

    /// <summary>
    /// One unit's number in one of the report's lists; BattleIndex says which unit it belongs to.
    /// </summary>
    public sealed class ReportValue : Record
    {
        public int BattleIndex { get; init; }
        public int Value { get; init; }
    }

    /// <summary>The player's changed records. The client adds the units as they were before, to show their progress.</summary>
    public sealed class BattleUpdatePlayerDTOs : RewardResponseBaseDTO
    {
        /// <summary>
        /// Has a setter, unlike the lists below, because the client fills it through
        /// SetPrevUnitData after the response is read.
        /// </summary>
        public IReadOnlyList<UnitDTO> PrevUnits { get; set; } = [];

        /// <summary>
        /// Looked up at each read, so it follows UserDataDTO, and empty if that or its list is
        /// null.
        /// </summary>
        public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
        public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => UserDataDTO?.QuestGroupAchievements ?? [];
        public IReadOnlyList<ContentsPointDTO> ContentsPoints => UserDataDTO?.ContentsPoints ?? [];
        public IReadOnlyList<QuestRevisedStatusDTO> QuestRevisedStatuses => UserDataDTO?.QuestRevisedStatuses ?? [];
        public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
        public IReadOnlyList<PerkGrantUnitDTO> PerkPartyUnits => UserDataDTO?.PerkPartyUnits ?? [];
        /// <summary>
        /// From here on the lists come from the rewards, not from the user data.
        /// </summary>
        public IReadOnlyList<ItemDTO> ItemReward => RewardDTO?.Items ?? [];
        public IReadOnlyList<QuestResultDTO> QuestResults => RewardDTO?.QuestResults ?? [];
        public IReadOnlyList<RewardItem2DTO> PerkPointExchangeResult => RewardDTO?.PerkPointExchangeResult ?? [];

        public void SetPrevUnitData(IReadOnlyList<UnitDTO> prevUnits) => PrevUnits = prevUnits;
    }
}
