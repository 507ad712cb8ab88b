using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A text that stays until the game hides it.</summary>
public sealed class ModalDialogView : DialogView
{
    readonly Panel _panel = Ui.Panel();
    readonly Label _description = Ui.Text(Type.Question);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public ModalDialogView()
    {
        _closeButton.Place.Pin(.5f, 0).At(0, 48).Sized(416, 112);
        Body(_panel.Put(_description, _closeButton));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <param name="canClose">False if no caller awaits the answer, since the button would do nothing.</param>
    public void Initialize(string description, bool canClose = true)
    {
        _description.Text = description;
        _closeButton.Object.Active = canClose;
        _panel.Sized(960, canClose ? 480 : 340);
        _description.Place.Stretch(56, canClose ? 180 : 48, 56, 48);
        InitAnimation();
    }
}
