namespace Tarvo.Data.Master;

/// <summary>An item of a content.</summary>
public sealed class ItemBoxRewardItemMaster : ItemAmountMaster
{
    public string ItemBoxRewardCode { get; init; } = "";
}
