using Mirel.Engine;
using Tarvo.Data.DTO;

namespace Tarvo.View.Shared;

/// <summary>Seals, several in a row.</summary>
public sealed class SealListView(ObjectTemplate listItem) : RowListView(listItem, 8)
{
    /// <summary>Other rows; the target comes to the start of the view.</summary>
    public void UpdateItemData(IReadOnlyList<IReadOnlyList<SealDTO?>> rows, int targetIndex)
    {
        _infiniteScroll.UpdateItemData(rows, updateScroll: targetIndex <= 0);
        if (targetIndex <= 0)
            return;
        _infiniteScroll.UpdateContentSize();
        _infiniteScroll.MoveAt(targetIndex);
    }

    /// <summary>Other rows at the same place; to be seen at the next move.</summary>
    public void UpdateReplaceItemData(IReadOnlyList<IReadOnlyList<SealDTO?>> rows) => _infiniteScroll.ReplaceData(rows);
}
