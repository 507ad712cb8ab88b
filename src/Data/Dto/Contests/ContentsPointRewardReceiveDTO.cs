namespace Tarvo.Data.DTO;

/// <summary>A reward for points, taken.</summary>
public sealed class ContentsPointRewardReceiveDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards => UserDataDTO?.ContentsPointRewards ?? [];
}
