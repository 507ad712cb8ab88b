using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A perk that a unit has, or that hasn't been drawn yet.</summary>
public sealed class UnitPerkListViewContentData : IListViewContentData
{
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
    public int Level { get; set; }
    public bool IsLock { get; set; }
    public bool IsReleased { get; set; }
}
