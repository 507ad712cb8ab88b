namespace Tarvo.Data.Master;

/// <summary>A shop item that is offered at random.</summary>
public sealed class ShopRandomItemMaster : ShopItemMaster;
