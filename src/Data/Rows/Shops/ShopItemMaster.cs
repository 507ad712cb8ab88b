namespace Tarvo.Data.Master;

/// <summary>Goods of a shop.</summary>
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

    /// <summary>When the goods are renewed.</summary>
    public ShopEnum.ResetKindType ResetKind { get; init; }

    public bool IsPack { get; init; }
}
