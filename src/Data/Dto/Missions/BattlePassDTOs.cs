namespace Tarvo.Data.DTO;

/// <summary>The response to buying levels of a battle pass or claiming its rewards.</summary>
public sealed class BattlePassDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
}
