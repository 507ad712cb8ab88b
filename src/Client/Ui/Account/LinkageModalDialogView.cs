using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The account service's page, with a way out.</summary>
public sealed class LinkageModalDialogView : DialogView
{
    readonly WebPageView _page = new() { Title = "データ連携" };
    readonly Label _messageText = Ui.Text(Type.Body);
    readonly CustomButton _closeButton = Ui.Quiet("やめる");

    public LinkageModalDialogView()
    {
        _messageText.Place.Stretch(60, 160, 60, 80);
        _page.Place.Stretch(56, 172, 40, 60);
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        var panel = Ui.Panel("データ連携", _messageText, _page, _closeButton).Sized(1320, 960);
        panel.Place.At(0, -20);
        Body(panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Load(string url)
    {
        _messageText.Text = "通信中";
        _page.Load(
            url,
            new WebViewActionData
            {
                ShownCallback = () => _messageText.Text = "",
                ErrorCallback = () => _messageText.Text = "ページを ひらけませんでした。\n通信環境をご確認の上、再度お試しください。",
            }
        );
    }
}
