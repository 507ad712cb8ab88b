namespace Tarvo.Data.DTO;

/// <summary>The next quest of an adventure map, opened for gems.</summary>
public sealed class AdventureReleaseQuestDTO : ResponseBaseDTO
{
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<QuestDTO> QuestDTOs => UserDataDTO?.Quests ?? [];
    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => UserDataDTO?.QuestGroupAchievements ?? [];
}
