namespace Tarvo.Data.Master;

/// <summary>An item of a box's reward.</summary>
public sealed class ItemBoxRewardItemMaster : ItemAmountMaster
{
    public string ItemBoxRewardCode { get; init; } = "";
}
