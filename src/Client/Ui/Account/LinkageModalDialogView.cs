/*
 * Places the status text and the page's container in nearly the same area, with the cancel button
 * below. LinkageModalDialogPresenter puts the page into the container and empties the text once it
 * is shown, or writes an error there.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The account service's page, with a cancel button.</summary>
public sealed class LinkageModalDialogView : DialogView
{
    readonly Label _messageText = Ui.Text(Type.Body);
    readonly CustomButton _closeButton = Ui.Quiet("やめる");

    public LinkageModalDialogView()
    {
        _messageText.Place.Stretch(60, 160, 60, 80);
        BodyTransform.Place.Stretch(56, 172, 40, 60);
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        var panel = Ui.Panel("データ連携", _messageText, BodyTransform, _closeButton).Sized(1320, 960);
        panel.Place.At(0, -20);
        Body(panel);
    }

    /// <summary>The parent of the web page.</summary>
    public SceneObject BodyTransform { get; } = new("Page");
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetMessage(string message) => _messageText.Text = message;
}
