using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>One choice of an item box.</summary>
public sealed class ItemBoxItemViewData
{
    public string RewardCode { get; set; } = "";
    public IReadOnlyList<ItemBoxRewardItemViewData> RewardItemMasters { get; set; } = [];
    public ItemMaster? ItemMaster { get; set; }
    public SealMaster? SealMaster { get; set; }
    public int Quantity { get; set; }
}

/// <summary>One thing that a choice gives.</summary>
public sealed class ItemBoxRewardItemViewData
{
    public ItemMaster? ItemMaster { get; set; }
    public SealMaster? SealMaster { get; set; }
    public int Quantity { get; set; }
    public int ItemAmount { get; set; }
}

/// <summary>An item box and what it turns into.</summary>
public sealed class ItemBoxListItemData
{
    public ItemDTO ItemBox { get; set; } = new();
    public IReadOnlyList<(ItemMaster Item, int Amount)> ConversionItemList { get; set; } = [];
}
