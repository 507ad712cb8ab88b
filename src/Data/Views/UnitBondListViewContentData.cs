using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>The bonus of a bond level: a stat or an ability.</summary>
public sealed class UnitBondListViewContentData : IListViewContentData
{
    public BondStatusMaster? BondStatusMaster { get; set; }
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
    public bool IsLock { get; set; }

    /// <summary>Replays the lines of that level.</summary>
    public Action<int>? ReplySerifAction { get; set; }
}
