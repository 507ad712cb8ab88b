using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Item boxes that may contain the missing items.</summary>
public sealed class ItemBoxNoticeDialogData : DialogData
{
    public IReadOnlyList<ItemBoxListItemData> ItemList { get; set; } = [];
}
