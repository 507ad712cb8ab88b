using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Item boxes that could be opened for what is missing.</summary>
public sealed class ItemBoxNoticeDialogData : DialogData
{
    public IReadOnlyList<ItemBoxListItemData> ItemList { get; set; } = [];
}
