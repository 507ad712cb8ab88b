using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>What a bond level gives: a status bonus or an ability.</summary>
public sealed class UnitBondListViewContentData : IListViewContentData
{
    public BondStatusMaster? BondStatusMaster { get; set; }
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
    public bool IsLock { get; set; }

    /// <summary>Plays the lines of that level again.</summary>
    public Action<int>? ReplySerifAction { get; set; }
}
