namespace Tarvo.Data.DTO;

/// <summary>The response to claiming achievement rewards of a quest group.</summary>
public sealed class ReceiveQuestGroupAchievementDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => UserDataDTO?.QuestGroupAchievements ?? [];
}
