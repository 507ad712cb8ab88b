/*
 * Loads one of three news lists into a web view when its tab turns on, with the model's parameter
 * for unread notices added to the address. The web view then reports back through callbacks: they
 * change the message text, close the dialog, or hand each started address to OnPageStarted, which
 * reloads a list that lacks the parameter. Messages from the page carry the id of a notice, which
 * goes to the model.
 */
using System.Globalization;
using Mirel.MVRP.Data;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows the news, tells the pages which notices are unread, and remembers those that the player has read.</summary>
public sealed class NoticeDialogPresenter : BaseDialogPresenter<NoticeDialogView>
{
    [Inject]
    readonly NoticeDialogModel _dialogModel;

    public NoticeDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        // Each observable first sends its current state, so the tab that is already selected loads
        // its list here without a further call.
        On(_view.AllTabObservable, _dialogModel.GetNewsTopUrl);
        On(_view.EventTabObservable, _dialogModel.GetNewsEventUrl);
        On(_view.ImportantTabObservable, _dialogModel.GetNewsImportantUrl);
    }

    public override Task HideAnimation()
    {
        HideWebView();
        return base.HideAnimation();
    }

    void On(Observable<bool> tab, Func<string> address) =>
        tab.Where(static isOn => isOn).Subscribe(_ => ShowNoticeView(address() + _dialogModel.GetNewCmsIdParm())).AddTo(this);

    void ShowNoticeView(string url)
    {
        _view.SetMessage("通信中");
        ShowWebView(
            url,
            _view.BodyTransform,
            new WebViewActionData
            {
                StartedCallback = OnPageStarted,
                MessageCallback = OnMessageReceived,
                ShownCallback = () => _view.SetMessage(""),
                ErrorCallback = () => _view.SetMessage("お知らせの取得に失敗しました。\n通信環境をご確認の上、再度お試しください。"),
                CloseCallback = () => Answer(ButtonMode.CLOSE),
            }
        );
    }

    /// <summary>Also tells a list which notices are unread if the player opens it from a page.</summary>
    void OnPageStarted(string url)
    {
        string[] lists = [_dialogModel.GetNewsTopUrl(), _dialogModel.GetNewsEventUrl(), _dialogModel.GetNewsImportantUrl()];
        var unread = _dialogModel.GetNewCmsIdParm();
        if (Array.Find(lists, list => url.StartsWith(list, StringComparison.Ordinal)) is not { } page)
            return;
        // This check ends the cycle: the reload below starts a page too, but its address holds the
        // parameter and returns here.
        if (url.Contains(unread, StringComparison.Ordinal))
            return;
        _webViewManager.LoadStop();
        ShowNoticeView(page + unread);
    }

    void OnMessageReceived(string path, IReadOnlyDictionary<string, string> arguments)
    {
        // NumberStyles.None takes digits only: "12" is passed on, while "-1", " 12" or a missing
        // id is ignored.
        if (arguments.TryGetValue("id", out var text) && int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            _dialogModel.UpdateReadedIds(id);
    }
}
