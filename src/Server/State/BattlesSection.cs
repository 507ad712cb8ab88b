namespace Tarvo.Server.State;

/// <summary>The player's unfinished battle, with its price, which is refunded if a restart of the server ends it.</summary>
public sealed class BattlesSection
{
    /// <summary>0 if there is none.</summary>
    public int BattleID { get; set; }
    public string QuestCode { get; set; } = "";

    /// <summary>How often the quest's price was paid.</summary>
    public int Price { get; set; }

    /// <summary>The outcome, once it is certain.</summary>
    public BattleOutcome? Outcome { get; set; }
}
