using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Parties of others that cleared a quest.</summary>
public sealed class QuestClearPartyListDialogData : DialogData
{
    public IReadOnlyList<QuestClearParty> QuestClearParties { get; set; } = [];
}
