namespace Tarvo.Data.DTO;

/// <summary>The number of mission rewards that can be claimed on the battle pass's top screen.</summary>
public sealed class BattlePassTopDTO : Record
{
    public int MissionRewardReceivableCount { get; init; }
}
