namespace Tarvo.Data.Master;

/// <summary>An item in a shop, which may consist of several rewards.</summary>
public class ShopItemMaster : Record
{
    public string Code { get; init; } = "";
    public string ShopCode { get; init; } = "";
    public string DisplayName { get; init; } = "";
    public int Quantity { get; init; }
    public int Stock { get; init; }
    public string AssetName { get; init; } = "";
    public string BackgroundAssetName { get; init; } = "";
    public int SortOrder { get; init; }

    /// <summary>When the item is restocked.</summary>
    public ShopEnum.ResetKindType ResetKind { get; init; }

    public bool IsPack { get; init; }
}
