namespace Tarvo.View.Shared;

/// <summary>Seals, several in a row, or a word that none fits the filter.</summary>
public sealed class SealListView : RowListView
{
    readonly EmptyNote _empty = Ui.Empty("シールが見つかりません").Hidden();

    public SealListView(ObjectTemplate listItem)
        : base(listItem, 8) => this.Put(_empty);

    /// <summary>Other rows; the target comes to the start of the view.</summary>
    public void UpdateItemData(IReadOnlyList<IReadOnlyList<SealDTO?>> rows, int targetIndex)
    {
        _empty.Object.Active = rows.Count == 0;
        _infiniteScroll.UpdateItemData(rows, updateScroll: targetIndex <= 0);
        if (targetIndex <= 0)
            return;
        _infiniteScroll.UpdateContentSize();
        _infiniteScroll.MoveAt(targetIndex);
    }

    /// <summary>Other rows at the same place; to be seen at the next move.</summary>
    public void UpdateReplaceItemData(IReadOnlyList<IReadOnlyList<SealDTO?>> rows) => _infiniteScroll.ReplaceData(rows);
}
