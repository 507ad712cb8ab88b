using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Which parties a quest admits.</summary>
public sealed class QuestRuleListDialogData(IReadOnlyList<QuestRuleMaster> questRuleMasters) : DialogData
{
    public IReadOnlyList<QuestRuleMaster> QuestRuleMasters { get; } = questRuleMasters;
}
