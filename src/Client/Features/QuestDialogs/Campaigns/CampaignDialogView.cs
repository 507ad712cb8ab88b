using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The campaigns of these days.</summary>
public sealed class CampaignDialogView : DialogView
{
    readonly VerticalGroup _cells = Ui.Column();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public CampaignDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_cells.Align, _cells.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
        var scroll = Ui.Scroll(_cells);
        scroll.Place.Stretch(56, 176, 76, 64);
        Body(Ui.Dialog("キャンペーン", 1180, 860, Ui.Buttons(_closeButton)).Put(scroll));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public CampaignDialogCellView CreateCell()
    {
        var cell = new CampaignDialogCellView();
        _cells.Put(cell);
        return cell;
    }
}
