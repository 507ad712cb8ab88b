using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>All that brings stamina back, and how long it takes by itself.</summary>
public sealed class RecoveryItemSelectDialogView : DialogView
{
    readonly Label _staminaRecoveryTimeText = Ui.Text(Type.Small, "00分00秒", TextAlign.MiddleLeft);
    readonly Label _staminaAllRecoveryTimeText = Ui.Text(Type.Small, "00時間00分00秒", TextAlign.MiddleLeft);
    readonly VerticalGroup _selectItemParent = Ui.Column();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Panel _panel;
    int _rows;

    public RecoveryItemSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_selectItemParent.Align, _selectItemParent.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
        var scroll = Ui.Scroll(_selectItemParent);
        scroll.Place.Stretch(56, 176, 76, 124);
        _panel = Ui.Dialog("スタミナ回復", 1080, 860, Ui.Buttons(_closeButton))
            .Put(
                Ui.Text(Type.Small with { Color = Palette.Quiet }, "つぎの 1まで", TextAlign.MiddleRight).Spot(60, 64, 190, 44),
                _staminaRecoveryTimeText.Spot(270, 64, 190, 44),
                Ui.Text(Type.Small with { Color = Palette.Quiet }, "ぜんぶまで", TextAlign.MiddleRight).Spot(480, 64, 190, 44),
                _staminaAllRecoveryTimeText.Spot(690, 64, 320, 44),
                scroll
            );
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public RecoverySelectItemView CreateItem()
    {
        var item = new RecoverySelectItemView();
        _selectItemParent.Put(item);
        _panel.Sized(1080, Math.Clamp(350 + ++_rows * 160, 560, 860));
        return item;
    }

    public void SetRecoveryTimeText((string ToNext, string ToFull) texts) =>
        (_staminaRecoveryTimeText.Text, _staminaAllRecoveryTimeText.Text) = texts;
}
