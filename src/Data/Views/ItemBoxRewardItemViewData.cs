using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>One thing that a choice gives.</summary>
public sealed class ItemBoxRewardItemViewData
{
    public ItemMaster? ItemMaster { get; set; }
    public SealMaster? SealMaster { get; set; }
    public int Quantity { get; set; }
    public int ItemAmount { get; set; }
}
