using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A perk that an item can give.</summary>
public sealed class PerkTableItemDetailContentData : IListViewContentData
{
    public PassiveAbilityMaster? PassiveAbilityMaster { get; set; }
}
