using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The rewards that a gacha features.</summary>
public sealed class PickUpDetailsDialogData : DialogData
{
    public IReadOnlyList<GachaItemRewardMaster> GachaItemRewardMasters { get; set; } = [];
}
