namespace Tarvo.Data.Master;

/// <summary>Goods that a shop offers by chance.</summary>
public sealed class ShopRandomItemMaster : ShopItemMaster;
