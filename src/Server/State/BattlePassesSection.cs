namespace Tarvo.Server.State;

/// <summary>The player's battle passes, also those that are over.</summary>
public sealed class BattlePassesSection
{
    public List<BattlePassDTO> Passes { get; set; } = [];

    /// <summary>The begin of the round that each is of, by its id.</summary>
    public Dictionary<long, string> Began { get; set; } = [];

    /// <summary>The week whose experience the passes tell.</summary>
    public DateOnly Week { get; set; }
}
