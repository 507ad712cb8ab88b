/*
 * Shows a fixed notice with one button, whose presses come out through CloseObservable.
 */
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A word that more is to come.</summary>
public sealed class PlainDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public PlainDialogView()
    {
        // The base's back key handling looks for this sound when no button's label is a cancel
        // word, and then clicks that button.
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(
            Ui.Dialog(
                "じゅんび中",
                960,
                Ui.Figure(Cast.Pukuri, 150),
                Ui.Text(Type.Question, "ここは まだ ひらいていません。\nもうすこし 待っていてくださいね。"),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
}
