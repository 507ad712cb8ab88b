namespace Tarvo.Data.Master;

/// <summary>An item that a collection level grants.</summary>
public sealed class CollectionLevelRewardItemMaster : ItemAmountMaster
{
    public string CollectionLevelCode { get; init; } = "";
}
