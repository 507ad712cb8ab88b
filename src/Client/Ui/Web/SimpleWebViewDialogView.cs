/*
 * Builds a fixed dialog with a title, a message, an empty area for a page and a close button. It
 * loads nothing itself: a page goes under BodyTransform, and a press of the button is only passed
 * on through CloseButtonObservable.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class SimpleWebViewDialogView : DialogView
{
    readonly Panel _panel;
    readonly Label _messageText = Ui.Text(Type.Body);

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public SimpleWebViewDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _messageText.Place.Stretch(60, 160, 60, 80);
        // BodyTransform can be placed here because property initializers run before the
        // constructor's body.
        BodyTransform.Place.Stretch(56, 172, 40, 60);
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        _panel = Ui.Panel("ページ", _messageText, BodyTransform, _closeButton).Sized(1320, 960);
        _panel.Place.At(0, -20);
        Body(_panel);
    }

    /// <summary>The parent of the web page.</summary>
    public SceneObject BodyTransform { get; } = new("Page");
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetTitle(string title) => _panel.Title = title;

    public void SetMessage(string message) => _messageText.Text = message;
}
