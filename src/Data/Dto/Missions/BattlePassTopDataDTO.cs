namespace Tarvo.Data.DTO;

/// <summary>The response for the battle pass's top screen.</summary>
public sealed class BattlePassTopDataDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
    public BattlePassTopDTO BattlePassTop => UserDataDTO?.BattlePassTop ?? new();
}
