using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Other players' parties that have cleared a quest.</summary>
public sealed class QuestClearPartyListDialogData : DialogData
{
    public IReadOnlyList<QuestClearParty> QuestClearParties { get; set; } = [];
}
