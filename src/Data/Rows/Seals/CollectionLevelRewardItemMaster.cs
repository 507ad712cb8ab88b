namespace Tarvo.Data.Master;

/// <summary>An item that a level of the seal album grants.</summary>
public sealed class CollectionLevelRewardItemMaster : ItemAmountMaster
{
    public string CollectionLevelCode { get; init; } = "";
}
