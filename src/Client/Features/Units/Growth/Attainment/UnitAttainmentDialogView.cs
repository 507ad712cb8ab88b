/*
 * Lays out a scrolling column that starts empty, which the presenter fills through CreateCell, and
 * merges both ways of closing into one stream.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The benefits of each of a unit's stars. A tap outside closes the dialog too.</summary>
public sealed class UnitAttainmentDialogView : DialogView
{
    static readonly ObjectTemplate _cellPrefab = ObjectTemplate.Of<UnitAttainmentCellPresenter>();

    readonly VerticalGroup _cellParent = Ui.Column().Gap(24);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _modalButton = new OutsideButton();

    public UnitAttainmentDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.Put(_modalButton);
        Body(Ui.Dialog("スターの一覧", 1040, Ui.ScrollColumn(660, _cellParent.FillAcross()), Ui.Buttons(_closeButton)));
    }

    /// <summary>
    /// Either button emits here, so the presenter needs a single subscription to give both the same
    /// answer.
    /// </summary>
    public Observable<Unit> ModalButtonObservable => _modalButton.Clicked.Merge(_closeButton.Clicked);

    /// <summary>
    /// Each call adds another copy to the column, so call it in the order of the stars, then
    /// initialize the cell.
    /// </summary>
    public UnitAttainmentCellPresenter CreateCell() => _cellPrefab.Copy<UnitAttainmentCellPresenter>(_cellParent);
}
