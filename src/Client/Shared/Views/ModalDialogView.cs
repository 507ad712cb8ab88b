using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A text that stays until the game takes it away.</summary>
public sealed class ModalDialogView : DialogView
{
    readonly Label _description = Ui.Text(Type.Question).Sized(848, 240);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public ModalDialogView() => Body(Ui.Dialog("", 960, 480, _description, Ui.Buttons(_closeButton)));

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <param name="canClose">Without an answer to wait for, the button would do nothing.</param>
    public void Initialize(string description, bool canClose = true)
    {
        _description.Text = description;
        _closeButton.Object.Active = canClose;
        InitAnimation();
    }
}
