/*
 * Pairs a choice's reward code with the rewards that it grants and the item or seal, with
 * quantity, that represents it.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A choice in an item box.</summary>
public sealed class ItemBoxItemViewData
{
    public string RewardCode { get; set; } = "";
    public IReadOnlyList<ItemBoxRewardItemViewData> RewardItemMasters { get; set; } = [];
    public ItemMaster? ItemMaster { get; set; }
    public SealMaster? SealMaster { get; set; }
    public int Quantity { get; set; }
}
