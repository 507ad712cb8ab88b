/*
 * Shows a server page inside a dialog and closes it with the dialog's answer. ShowPage runs at the
 * start and again when a covering dialog goes away; the reading place is saved in between and
 * given back once the page is shown.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The dialog for the help, the rules and other pages of the server.</summary>
public sealed class SimpleWebViewDialogPresenter : BaseDialogPresenter<SimpleWebViewDialogView, WebViewDialogData>
{
    [Inject]
    readonly AccessPointModel _accessPointModel;

    /// <summary>The scroll position to restore after another dialog has covered the page, which is then loaded again.</summary>
    float _readingPlace = 1;

    public SimpleWebViewDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(WebViewDialogData data)
    {
        _view.SetTitle(_data.Title);
        ShowPage();
    }

    void ShowPage()
    {
        _view.SetMessage("通信中");
        // A full path is used as it is; any other address is put behind the API host.
        ShowWebView(
            _data.IsFullPath ? _data.Url : _accessPointModel.ApiHost + _data.Url,
            _view.BodyTransform,
            new WebViewActionData
            {
                MessageCallback = OnMessage,
                ErrorCallback = () => _view.SetMessage(_data.Title + "の取得に失敗しました。\n通信環境をご確認の上、再度お試しください。"),
                CloseCallback = () => Answer(ButtonMode.CLOSE),
                ShownCallback = OnShown,
            }
        );
    }

    void OnShown()
    {
        // The saved place is used once, so a later OnShown starts from 1 unless a new place was
        // saved.
        _view.SetMessage("");
        (_webViewManager.WebView.ReadingPlace, _readingPlace) = (_readingPlace, 1);
    }

    void OnMessage(string path, IReadOnlyDictionary<string, string> arguments)
    {
        // Only the argument names count; each one with a callback stops the loading and runs it.
        foreach (var key in arguments.Keys)
            if (_data.CallbackActions.TryGetValue(key, out var action))
            {
                _webViewManager.LoadStop();
                action?.Invoke();
            }
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        HideWebView();
        return button;
    }

    public override void OnShowOverredLayer()
    {
        // Has to be read before the web view is hidden.
        _readingPlace = _webViewManager.WebView.ReadingPlace;
        HideWebView(isClose: false);
    }

    public override void OnHideOverredLayer() => ShowPage();
}
