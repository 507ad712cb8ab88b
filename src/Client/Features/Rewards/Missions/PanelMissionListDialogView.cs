using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class PanelMissionListDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Panel _panel;

    public PanelMissionListDialogView(SceneObject list)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        list.Place.Stretch(56, 168, 56, 60);
        _panel = Ui.Dialog("パネルミッション", 1672, 1000, Ui.Buttons(_closeButton)).Put(list);
        _panel.Place.At(0, -16);
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetTitle(string title) => _panel.Title = title;
}
