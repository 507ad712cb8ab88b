/*
 * Stacks two recovery clocks, a scrolling list of rows and a close button. The presenter adds rows
 * through CreateItem and sends texts to SetRecoveryTimeText, which shows either the clocks or the
 * line saying that timed recovery is full.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>All ways to restore stamina, and the time until it is back by itself.</summary>
public sealed class RecoveryItemSelectDialogView : DialogView
{
    /// <summary>
    /// Both the first text of the second clock and the value that SetRecoveryTimeText compares
    /// with, so it has to match the incoming format exactly.
    /// </summary>
    const string NoTimeLeft = "00時間00分00秒";

    readonly HorizontalGroup _clocks;
    readonly Label _fullText = Ui.Text(Type.Caption, "時間で回復する分は、もういっぱいです");
    readonly Label _staminaRecoveryTimeText = Ui.Text(Type.Small, "00分00秒", TextAlign.MiddleLeft);
    readonly Label _staminaAllRecoveryTimeText = Ui.Text(Type.Small, NoTimeLeft, TextAlign.MiddleLeft);
    readonly VerticalGroup _selectItemParent = Ui.Column();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public RecoveryItemSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _clocks = Ui.Row(
            Ui.Text(Type.Caption, "次の1まで"),
            _staminaRecoveryTimeText.Wide(200),
            Ui.Text(Type.Caption, "全回復まで"),
            _staminaAllRecoveryTimeText.Wide(260)
        );
        Body(
            Ui.Dialog(
                "スタミナ回復",
                1080,
                _clocks,
                _fullText.Hidden(),
                Ui.ScrollColumn(520, _selectItemParent.Gap(24)),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>
    /// The new row is attached but blank; the caller fills it with Initialize.
    /// </summary>
    public RecoverySelectItemView CreateItem()
    {
        var item = new RecoverySelectItemView();
        _selectItemParent.Put(item);

        return item;
    }

    public void SetRecoveryTimeText((string ToNext, string ToFull) texts)
    {
        (_staminaRecoveryTimeText.Text, _staminaAllRecoveryTimeText.Text) = texts;
        // Null, an empty text and NoTimeLeft count as full, while "00時間12分30秒" keeps the clocks.
        // The two flags below are opposites, so one line replaces the other.
        var isFull = texts.ToFull is NoTimeLeft or "" or null;
        (_clocks.Object.Active, _fullText.Object.Active) = (!isFull, isFull);
    }
}
