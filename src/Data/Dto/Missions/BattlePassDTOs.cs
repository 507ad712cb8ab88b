namespace Tarvo.Data.DTO;

/// <summary>A battle pass after buying levels or taking rewards.</summary>
public sealed class BattlePassDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
}
