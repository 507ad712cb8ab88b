namespace Tarvo.Data.DTO;

/// <summary>The quests.</summary>
public sealed class QuestDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
}

/// <summary>A quest opened for items or gems.</summary>
public sealed class QuestReleaseDTO : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}

/// <summary>Other players' parties that cleared a quest or a floor.</summary>
public sealed class QuestClearPartyDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestClearParty> ClearParties { get; init; } = [];
}

/// <summary>Achievement rewards of a quest group, taken.</summary>
public sealed class ReceiveQuestGroupAchievementDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => UserDataDTO?.QuestGroupAchievements ?? [];
}

/// <summary>A stage reward, taken.</summary>
public sealed class ReceiveQuestStageRewardDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<QuestStageRewardDTO> QuestStageRewards => UserDataDTO?.QuestStageRewards ?? [];
}

/// <summary>The towers.</summary>
public sealed class TowerDTOs : ResponseBaseDTO
{
    public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
}

/// <summary>Units of a tower, recovered by items.</summary>
public sealed class RecoverDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
}

/// <summary>A story read to its end.</summary>
public sealed class StoryReadDTOs : ResponseBaseDTO
{
    public IReadOnlyList<StoryDTO> Stories => UserDataDTO?.Stories ?? [];
    public IReadOnlyList<ItemDTO> Items => RewardDTO?.Items ?? [];

    /// <summary>The quest that was won by reading, and those that it opens.</summary>
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
}
