/*
 * Carries a shop's display data; ShopItemMaster rows name their shop through ShopCode.
 */
namespace Tarvo.Data.Master;

public sealed class ShopMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public int Kind { get; init; }
    public int SortOrder { get; init; }
    public string AssetName { get; init; } = "";
}
