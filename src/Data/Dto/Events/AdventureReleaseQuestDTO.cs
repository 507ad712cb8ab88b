namespace Tarvo.Data.DTO;

/// <summary>The response to opening the next quest of an adventure map with gems.</summary>
public sealed class AdventureReleaseQuestDTO : ResponseBaseDTO
{
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<QuestDTO> QuestDTOs => UserDataDTO?.Quests ?? [];
    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => UserDataDTO?.QuestGroupAchievements ?? [];
}
