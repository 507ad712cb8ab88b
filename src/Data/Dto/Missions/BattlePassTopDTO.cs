namespace Tarvo.Data.DTO;

/// <summary>Mission rewards that wait on the top of the battle pass.</summary>
public sealed class BattlePassTopDTO : Record
{
    public int MissionRewardReceivableCount { get; init; }
}
