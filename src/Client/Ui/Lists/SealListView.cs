namespace Tarvo.View.Shared;

/// <summary>Seals, several in a row, or a note if none matches the filter.</summary>
public sealed class SealListView : RowListView
{
    readonly EmptyNote _empty = Ui.Empty("シールが見つかりません").Hidden();

    public SealListView(ObjectTemplate listItem)
        : base(listItem, 8) => this.Put(_empty);

    /// <summary>Replaces the rows, and scrolls the target to the start of the view.</summary>
    public void UpdateItemData(IReadOnlyList<IReadOnlyList<SealDTO?>> rows, int targetIndex)
    {
        _empty.Object.Active = rows.Count == 0;
        _infiniteScroll.UpdateItemData(rows, updateScroll: targetIndex <= 0);
        if (targetIndex <= 0)
            return;
        _infiniteScroll.UpdateContentSize();
        _infiniteScroll.MoveAt(targetIndex);
    }

    /// <summary>Replaces the rows without scrolling. They are shown when the list next moves.</summary>
    public void UpdateReplaceItemData(IReadOnlyList<IReadOnlyList<SealDTO?>> rows) => _infiniteScroll.ReplaceData(rows);
}
