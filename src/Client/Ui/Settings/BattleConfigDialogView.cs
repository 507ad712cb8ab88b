using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class BattleConfigDialogView : DialogView
{
    readonly SwitchesView _switches = new();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public BattleConfigDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var page = new SceneObject("Page").Put(_switches);
        page.Place.Size = new(SettingRow.Width, 356);
        Body(Ui.Dialog("バトル設定", SettingRow.Width + 140, 680, page, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnCloseButtonObservable => _closeButton.Clicked;

    public Observable<bool> Add(string name, string about, bool isOn) => _switches.Add(name, about, isOn);
}
