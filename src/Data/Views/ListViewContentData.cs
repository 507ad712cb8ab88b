using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>What one cell of a list shows.</summary>
public interface IListViewContentData;

/// <summary>A cell that is one button; a tap gives its value and code.</summary>
public sealed class OneActionButtonContentData : IListViewContentData
{
    public string ButtonLabel { get; set; } = "";
    public int ReturnValue { get; set; }
    public string ReturnCode { get; set; } = "";
    public bool IsLock { get; set; }
}

/// <summary>What a bond level gives: a status bonus or an ability.</summary>
public sealed class UnitBondListViewContentData : IListViewContentData
{
    public BondStatusMaster? BondStatusMaster { get; set; }
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
    public bool IsLock { get; set; }

    /// <summary>Plays the lines of that level again.</summary>
    public Action<int>? ReplySerifAction { get; set; }
}

/// <summary>A perk that a unit has, or has yet to draw.</summary>
public sealed class UnitPerkListViewContentData : IListViewContentData
{
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
    public int Level { get; set; }
    public bool IsLock { get; set; }
    public bool IsReleased { get; set; }
}

/// <summary>A perk that an item can bring.</summary>
public sealed class PerkTableItemDetailContentData : IListViewContentData
{
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
}
