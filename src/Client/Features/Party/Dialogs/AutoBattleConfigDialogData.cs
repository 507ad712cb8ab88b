using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>How often a quest is fought in a row.</summary>
public sealed class AutoBattleConfigDialogData : DialogData
{
    public required QuestDTO Quest { get; set; }
    public int TryLimitNum { get; set; }
}
