using Mirel.MVRP.Data;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class EventSelectDialogData : DialogData
{
    public IReadOnlyList<EventMaster> EventMasters { get; set; } = [];
    public bool IsBeforeEvent { get; set; }
}
