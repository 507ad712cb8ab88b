namespace Tarvo.Server.State;

/// <summary>The player's battle passes, by the start of their round. Payments may still arrive for one that is over.</summary>
public sealed class BattlePassesSection
{
    public ByTime<BattlePassDTO> Rounds { get; set; } = [];
}
