namespace Tarvo.Data.DTO;

/// <summary>The response to claiming a stage reward.</summary>
public sealed class ReceiveQuestStageRewardDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<QuestStageRewardDTO> QuestStageRewards => UserDataDTO?.QuestStageRewards ?? [];
}
