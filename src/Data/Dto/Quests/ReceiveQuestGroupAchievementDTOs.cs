namespace Tarvo.Data.DTO;

/// <summary>Achievement rewards of a quest group, taken.</summary>
public sealed class ReceiveQuestGroupAchievementDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => UserDataDTO?.QuestGroupAchievements ?? [];
}
