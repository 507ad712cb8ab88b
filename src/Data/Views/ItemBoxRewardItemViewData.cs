using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>An item or seal that a choice grants.</summary>
public sealed class ItemBoxRewardItemViewData
{
    public ItemMaster? ItemMaster { get; set; }
    public SealMaster? SealMaster { get; set; }
    public int Quantity { get; set; }
    public int ItemAmount { get; set; }
}
