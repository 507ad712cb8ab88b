namespace Tarvo.Data.DTO;

/// <summary>The top of the battle pass.</summary>
public sealed class BattlePassTopDataDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
    public BattlePassTopDTO BattlePassTop => UserDataDTO?.BattlePassTop ?? new();
}
