namespace Tarvo.Data.DTO;

/// <summary>A stage reward, taken.</summary>
public sealed class ReceiveQuestStageRewardDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<QuestStageRewardDTO> QuestStageRewards => UserDataDTO?.QuestStageRewards ?? [];
}
