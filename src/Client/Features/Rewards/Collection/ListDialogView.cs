/*
 * Wraps a recycling list and a close button in a titled dialog; the caller supplies the row
 * template, row height and data through SetRows.
 */
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>A dialog with a read-only list.</summary>
public sealed class ListDialogView : DialogView
{
    public const float RowWidth = 880;
    const float RowGap = 20;
    const float MostHeight = 660;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(RowGap);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public ListDialogView(string title)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.DarkenBelow();
        Body(Ui.Dialog(title, RowWidth + 144, _infiniteScroll, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetRows(ObjectTemplate row, float rowHeight, IReadOnlyList<object> rows, Action<SceneObject>? setUp = null)
    {
        // The list grows with its rows up to a limit: with rows 104 high, 3 rows give 3 * 124 + 24
        // = 396, while 6 would give 768 and are held at 660.
        _infiniteScroll.Room(RowWidth, Math.Min(MostHeight, rows.Count * (rowHeight + RowGap) + 24));
        _infiniteScroll.Fill(row, setUp);
        _infiniteScroll.UpdateItemData(rows);
    }

    public void MoveAt(int row) => _infiniteScroll.MoveAt(row);
}
