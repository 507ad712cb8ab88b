namespace Tarvo.Data.Master;

/// <summary>A shop item that is sold as a pack.</summary>
public sealed class ShopPackItemMaster
{
    public string Code { get; init; } = "";
    public string ShopCode { get; init; } = "";
    public string Name { get; init; } = "";
    public int Price { get; init; }
}
