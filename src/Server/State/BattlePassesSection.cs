namespace Tarvo.Server.State;

/// <summary>The player's battle passes, each with the start of its round. Money may still come for one that is over.</summary>
public sealed class BattlePassesSection
{
    public ByTime<BattlePassDTO> Rounds { get; set; } = [];
}
