using Tarvo.Server.Battle;

namespace Tarvo.Server.State;

/// <summary>The battle that the player has begun and not yet ended, and what it cost: a battle that the server lost is paid back.</summary>
public sealed class BattlesSection
{
    /// <summary>0 when there is none.</summary>
    public int BattleID { get; set; }
    public string QuestCode { get; set; } = "";

    /// <summary>How often the quest's price was paid.</summary>
    public int Price { get; set; }

    /// <summary>How it ends, once that is clear.</summary>
    public BattleOutcome? Outcome { get; set; }
}
