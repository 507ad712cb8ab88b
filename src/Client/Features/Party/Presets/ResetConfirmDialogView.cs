/*
 * Builds the dialog's body, a question above a cancel and a reset button, and passes the clicks on
 * as observables. The subscriber decides what a click does, so nothing is cleared here.
 */
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class ResetConfirmDialogView : DialogView
{
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _allResetButton = Ui.Danger("からにする");

    public ResetConfirmDialogView() =>
        Body(
            Ui.Dialog(
                "リセット",
                960,
                Ui.Text(Type.Question, "4つのパーティとシールデッキを\nからにしますか？"),
                Ui.Buttons(_cancelButton, _allResetButton)
            )
        );

    public Observable<Unit> AllResetButtonObservable => _allResetButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
}
