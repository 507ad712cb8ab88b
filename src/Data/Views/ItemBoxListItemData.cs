using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>An item box and the items that it is converted into.</summary>
public sealed class ItemBoxListItemData
{
    public ItemDTO ItemBox { get; set; } = new();
    public IReadOnlyList<(ItemMaster Item, int Amount)> ConversionItemList { get; set; } = [];
}
