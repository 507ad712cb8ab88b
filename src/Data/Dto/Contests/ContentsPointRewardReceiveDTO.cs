namespace Tarvo.Data.DTO;

/// <summary>The response to claiming a points reward.</summary>
public sealed class ContentsPointRewardReceiveDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards => UserDataDTO?.ContentsPointRewards ?? [];
}
