using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A page in a dialog.</summary>
public sealed class SimpleWebViewDialogView : DialogView
{
    readonly Panel _panel;
    readonly Label _messageText = Ui.Text(Type.Body);
    readonly WebPageView _page = new();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public SimpleWebViewDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _messageText.Place.Stretch(60, 160, 60, 80);
        _page.Place.Stretch(56, 172, 40, 60);
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        _panel = Ui.Panel("ページ", _messageText, _page, _closeButton).Sized(1320, 960);
        _panel.Place.At(0, -20);
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetTitle(string title) => _panel.Title = _page.Title = title;

    public void SetMessage(string message) => _messageText.Text = message;

    public void Load(string url, WebViewActionData actions) => _page.Load(url, actions);

    /// <summary>A link that the game has answered by itself leads nowhere else.</summary>
    public void LoadStop() => _page.LoadStop();

    public void SetPageActive(bool isActive) => _page.Object.Active = isActive;
}
