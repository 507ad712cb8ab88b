/*
 * Builds a dialog around a scrolling column that starts empty. Each CreateCell call makes a cell,
 * puts it into that column and returns it, so the caller fills in a cell that is already placed.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The list of current campaigns.</summary>
public sealed class CampaignDialogView : DialogView
{
    readonly VerticalGroup _cells = Ui.Column();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public CampaignDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(Ui.Dialog("キャンペーン", 1180, Ui.ScrollColumn(620, _cells.Gap(24)), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public CampaignDialogCellView CreateCell()
    {
        var cell = new CampaignDialogCellView();
        _cells.Put(cell);
        return cell;
    }
}
