/*
 * Carries the rules of a quest, fixed at construction, to a dialog.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A quest's rules for parties.</summary>
public sealed class QuestRuleListDialogData(IReadOnlyList<QuestRuleMaster> questRuleMasters) : DialogData
{
    public IReadOnlyList<QuestRuleMaster> QuestRuleMasters { get; } = questRuleMasters;
}
