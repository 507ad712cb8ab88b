/*
 * Shows the account service's page and acts on the link that comes back through
 * QUILLONCallbackReceiver. OnMessageReceived splits the link into path and query, and Take picks
 * the action from the path and _isInherit. Link and TakeOver pass the query to DataLinkageModel
 * and report the outcome, while cancellations and known failures offer support. The dialog is
 * answered without waiting for that work.
 */
using System.Globalization;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>
/// Links the account to an external login, or takes one over from another device. The service's page ends with a link back into the game,
/// which closes the dialog and contains the result.
/// </summary>
public sealed class LinkageModalDialogPresenter : BaseDialogPresenter<LinkageModalDialogView, LinkageModalDialogData>
{
    /// <summary>
    /// Ends before the slash, so the paths in Take begin with one.
    /// </summary>
    const string Callback = QUILLONCallbackReceiver.Scheme + "callback";
    const string Confirm = "確認";

    [Inject]
    readonly DataLinkageModel _dataLinkageModel;

    [Inject]
    readonly ContactDialogModel _contactModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly QuestLastSelectModel _lastSelectModel;

    [Inject]
    readonly QUILLONCallbackReceiver _callbackReceiver;

    /// <summary>
    /// True for linking or unlinking this account, false for taking over data. It decides which
    /// results Take accepts.
    /// </summary>
    bool _isInherit;

    public LinkageModalDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(LinkageModalDialogData linkage)
    {
        // A second attempt may end with the same link as the first.
        _callbackReceiver.PreviousMessage = "";
        // Subscribed before the page opens, so that no result can arrive unheard.
        _callbackReceiver.NativeResultMessage.Subscribe(OnMessageReceived).AddTo(this);
        _isInherit = linkage.IsInherit;
        _view.SetMessage("通信中");
        ShowWebView(
            linkage.Url,
            _view.BodyTransform,
            new WebViewActionData
            {
                ShownCallback = () => _view.SetMessage(""),
                ErrorCallback = () => _view.SetMessage("ページを開けませんでした。\n通信環境をご確認の上、再度お試しください。"),
                CloseCallback = () => Answer(ButtonMode.CLOSE),
            }
        );
    }

    void OnMessageReceived(string receiveUrl)
    {
        // An empty message is no result and leaves the dialog open.
        if (receiveUrl.Length == 0)
            return;
        // A link that equals the previous one isn't carried out again but handled as a
        // cancellation, like one with a foreign prefix.
        var isNew = !_callbackReceiver.IsSamePreviousMessage(receiveUrl);
        if (isNew)
            _callbackReceiver.ResetPreviousMessage();
        if (isNew && receiveUrl.StartsWith(Callback, StringComparison.Ordinal))
            Take(receiveUrl[Callback.Length..].Split('?', 2)[0], Query(receiveUrl));
        else
            OnCancel();
        Answer(ButtonMode.CLOSE);
    }

    /// <summary>
    /// Reads what follows the first question mark; without one, the result is empty.
    /// "?a=1&amp;b=x%20y" gives a = "1" and b = "x y". A pair needs a key and exactly one equals
    /// sign, and the last of equal keys wins.
    /// </summary>
    static Dictionary<string, string> Query(string url)
    {
        var query = new Dictionary<string, string>();
        foreach (var pair in (url.Split('?', 2).ElementAtOrDefault(1) ?? "").Split('&'))
            if (pair.Split('=') is [{ Length: > 0 } key, var value])
                query[key] = Uri.UnescapeDataString(value);
        return query;
    }

    void Take(string path, Dictionary<string, string> query)
    {
        // The cases with a condition must come before the joint one, which catches the same paths
        // when the condition fails.
        switch (path)
        {
            case "/inherit" when _isInherit:
                Link(query, isLinked: true).Forget();
                break;
            case "/release" when _isInherit:
                Link(query, isLinked: false).Forget();
                break;
            case "/federation" when !_isInherit:
                TakeOver(query).Forget();
                break;
            case "/failed":
                OnFailed(query);
                break;
            case "/cancel" or "/inherit" or "/release" or "/federation": // the result of the other page isn't what the player asked for
                OnCancel();
                break;
            default:
                Log.Error($"Undefined URI detected!!({path})");
                break;
        }
    }

    async Task Link(Dictionary<string, string> query, bool isLinked)
    {
        // Success is only reported if this call ends without an exception.
        await _dataLinkageModel.DataInherit(query, isLinked);
        await ShowSimpleMessage(Confirm, isLinked ? "データ連携に成功しました。" : "データ連携を解除しました。");
    }

    async Task TakeOver(Dictionary<string, string> query)
    {
        var isTaken = await _dataLinkageModel.DataFederation(query);
        // The filter and the last quest selection were made for the earlier data, so they start
        // afresh. A failure leaves them alone.
        if (isTaken)
        {
            _filterSortModel.InitializeFilter();
            _lastSelectModel.InitializeCode();
        }
        await ShowSimpleMessage(
            Confirm,
            isTaken ? "データ引継ぎに成功しました。" : "データ引継ぎに失敗しました。\n再度操作を実行してください。"
        );
    }

    void OnCancel() => OfferSupport(_isInherit ? LinkageMessages.InheritError : LinkageMessages.FederationCancel);

    void OnFailed(Dictionary<string, string> query)
    {
        if (!query.TryGetValue("sns", out var login))
        {
            Log.Error("Parameter \"sns\" not found.");
            return;
        }
        // Only digits are accepted. A missing or unreadable status, or any other number, is
        // treated as a cancellation.
        var isTaken =
            int.TryParse(query.GetValueOrDefault("status"), NumberStyles.None, CultureInfo.InvariantCulture, out var status)
            && status == DataLinkageModel.QUILLON_FEDERATION_ERROR;
        OfferSupport(isTaken ? LinkageMessages.FederationError(login) : LinkageMessages.FederationCancel);
    }

    void OfferSupport(SimpleMessageDialogData message) => ShowSimpleDialog(message, () => ShowModelDialog(_contactModel)).Forget();
}
