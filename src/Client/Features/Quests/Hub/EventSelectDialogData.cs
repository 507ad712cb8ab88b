/*
 * Carries the events to list and the flag that chooses their badge.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class EventSelectDialogData : DialogData
{
    public IReadOnlyList<EventMaster> EventMasters { get; set; } = [];
    public bool IsBeforeEvent { get; set; }
}
