using Mirel.MVRP;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>
/// Connects a view with the models: it subscribes to both, and keeps no state of its own. It gets its scene's managers, and has shortcuts
/// for what screens need of them most.
/// </summary>
public abstract class BasePresenter : Component
{
    /// <summary>This screen's messages, which are looked up by name.</summary>
    protected List<SimpleMessageDialogData> _simpleMessageDialogDataList { get; } = [];
    protected DialogManager _dialogManager;
    protected SceneManager _sceneManager;
    protected WebViewManager _webViewManager;
    protected IServiceProvider _objectResolver;
    protected ITutorialManager _tutorialManager;
    protected Screenshot? _screenshot;
    bool _showModal;

    [Inject]
    public virtual void Setup(
        DialogManager dialogManager,
        SceneManager sceneManager,
        WebViewManager webViewManager,
        IServiceProvider objectResolver,
        ITutorialManager tutorialManager,
        Screenshot? screenshot = null
    ) =>
        (_dialogManager, _sceneManager, _webViewManager, _objectResolver, _tutorialManager, _screenshot) = (
            dialogManager,
            sceneManager,
            webViewManager,
            objectResolver,
            tutorialManager,
            screenshot
        );

    // --- messages

    public SimpleMessageDialogData? GetSimpleMessageDialogData(string dataUniqueName) =>
        _simpleMessageDialogDataList.Find(data => data.DataUniqueName == dataUniqueName);

    protected Task ShowSimpleMessage(string title, string message, Action? callBack = null) =>
        Ask(_dialogManager.ShowSimpleMessage(title, message, ButtonMode.OK), _ => callBack?.Invoke());

    /// <summary>Shows an error above everything else. The callback runs even if another error is open and this one isn't shown.</summary>
    protected Task ShowErrorSimpleMessage(string title, string message, Action? callBack = null) =>
        Ask(_dialogManager.ShowErrorSimpleMessage(title, message, ButtonMode.OK, DialogManager.DialogLayerTypes.ALL_OVERRED), _ =>
            callBack?.Invoke()
        );

    protected Task ShowYesNoMessage(string title, string message, Action? admitCallBack = null, Action? denyCallBack = null) =>
        Ask(_dialogManager.ShowSimpleMessage(title, message, ButtonMode.BUNDLE_YES_NO), button =>
            (button.IsAdmit() ? admitCallBack : denyCallBack)?.Invoke()
        );

    /// <summary>Shows a message with its own labels. Any answer but a clear yes counts as no.</summary>
    protected Task ShowSimpleDialog(SimpleMessageDialogData data, Action? admitCallBack = null, Action? denyCallBack = null) =>
        Ask(_dialogManager.ShowSimpleMessage(data), button => (button.IsAdmit() ? admitCallBack : denyCallBack)?.Invoke());

    /// <summary>
    /// Asks before an action. After a yes, the question stays open until the action is complete: it blocks taps on anything below it, and a
    /// dialog that the action closes doesn't reappear for a moment.
    /// </summary>
    /// <returns>Whether the answer was yes.</returns>
    protected Task<bool> AskAndDo(SimpleMessageDialogData question, Func<Task> deed) =>
        AskAndDo(_dialogManager.ShowSimpleMessage(question), deed);

    /// <summary>The same with another dialog.</summary>
    protected async Task<bool> AskAndDo(Task<(SceneObject? Dialog, ButtonMode Button)> shown, Func<Task> deed)
    {
        var (dialog, button) = await shown;
        try
        {
            if (button.IsAdmit())
                await deed();
            return button.IsAdmit();
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }

    /// <summary>Shows a text until <see cref="HideModal"/>. With a callback, the player has to close it too.</summary>
    protected async Task ShowModal(string message, Action? closeCallback = null)
    {
        _showModal = true;
        await Ask(Show(), button =>
        {
            if (button.HasFlag(ButtonMode.CLOSE))
                closeCallback?.Invoke();
        });

        async Task<(SceneObject? Dialog, ButtonMode Button)> Show()
        {
            var shown = await _dialogManager.ShowModalDialog(message, noCallback: closeCallback is null);
            if (_showModal)
                await Wait.While(() => _showModal, Gone);
            return shown;
        }
    }

    protected void HideModal() => _showModal = false;

    // --- dialogs

    /// <summary>Any answer but a clear no counts as yes, so a dialog that spends something must return CLOSE for a tap outside.</summary>
    protected void ShowModelDialog(
        DialogModel dialogModel,
        Action? admitCallBack = null,
        Action? denyCallBack = null,
        Action? callBack = null
    ) => Ask(_dialogManager.Show(dialogModel), button => Answer(button, admitCallBack, denyCallBack, callBack)).Forget();

    protected Task ShowDialogAsync(
        DialogData dialogData,
        ObjectTemplate dialogPrefab,
        Action? admitCallBack = null,
        Action? denyCallBack = null,
        Action? callBack = null
    ) => Ask(_dialogManager.Show(dialogData, dialogPrefab), button => Answer(button, admitCallBack, denyCallBack, callBack));

    protected void ShowDialog(
        DialogData dialogData,
        ObjectTemplate dialogPrefab,
        Action? admitCallBack = null,
        Action? denyCallBack = null,
        Action? callBack = null
    ) => ShowDialogAsync(dialogData, dialogPrefab, admitCallBack, denyCallBack, callBack).Forget();

    static void Answer(ButtonMode button, Action? admitCallBack, Action? denyCallBack, Action? callBack)
    {
        (button.IsDeny() ? denyCallBack : admitCallBack)?.Invoke();
        callBack?.Invoke();
    }

    /// <summary>Hides the dialog even if the callback fails.</summary>
    async Task Ask(Task<(SceneObject? Dialog, ButtonMode Button)> shown, Action<ButtonMode> answer)
    {
        var (dialog, button) = await shown;
        try
        {
            answer(button);
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }

    // --- screens

    protected void LoadScene(
        SceneCodes loadSceneCode,
        bool addHistory = true,
        IEnumerable<string>? assetPaths = null,
        bool drawTips = true,
        bool showOverlayLoading = false,
        string sceneValue = "",
        bool customAddHistory = false
    ) =>
        _sceneManager
            .LoadScene(
                loadSceneCode,
                addHistory,
                assetPaths,
                drawTips,
                showOverlayLoading,
                sceneValue: sceneValue,
                customAddHistory: customAddHistory
            )
            .Forget();

    /// <summary>Opens another feature's screen, which prepares itself for the code of a shop, a gacha, an event …</summary>
    protected void EnterScene(SceneCodes screen, string code = "", string sceneValue = "") =>
        _sceneManager.EnterScene(screen, code, sceneValue).Forget();

    protected void LoadPrevScene(int pageCount = 0, IEnumerable<string>? assetPaths = null) =>
        _sceneManager.LoadPrevScene(pageCount, assetPaths).Forget();

    protected bool CustomTimingAddPrevSceneRequiredData() => _sceneManager.CustomTimingAddPrevSceneRequiredData();

    protected string GetActiveSceneCode() => _sceneManager.ActiveSceneCode;

    protected string GetLoadingSceneCode() => _sceneManager.LoadingSceneCode;

    protected string GetCurrentSceneTitle() => _sceneManager.GetTitleName();

    // --- holding the screen; see ScreenHolds. A hold ends with its presenter at the latest.

    /// <summary>Blocks taps and the back key: <c>using var hold = HoldScreen();</c></summary>
    protected IDisposable HoldScreen() => ScreenHolds.Current.Screen(Gone);

    /// <summary>The same with the spinner.</summary>
    protected IDisposable HoldLoading() => ScreenHolds.Current.Loading(Gone);

    /// <summary>Blocks only the back key.</summary>
    protected IDisposable HoldBackKey() => ScreenHolds.Current.BackKey(Gone);

    // --- overlay and web

    /// <summary>For presenters that follow calls to the server by their events. All others use a hold.</summary>
    public void ShowLoading() => OverlayLoadingManager.Show();

    public void ShowLoadingWithoutAnimation() => OverlayLoadingManager.ShowWithoutAnimation();

    public void HideLoading() => OverlayLoadingManager.Hide();

    /// <summary>Shows a web page inside an object of this presenter's view.</summary>
    protected void ShowWebView(string url, SceneObject rect, WebViewActionData actionData) => _webViewManager.Show(url, rect, actionData);

    protected void HideWebView(bool isClose = true) => _webViewManager.Hide(isClose);

    /// <summary>Shows a page of the news, the help or the rules.</summary>
    /// <param name="callbackActions">The actions that the page can trigger if the game shows it itself.</param>
    protected void ShowWebPage(string title, string url, IReadOnlyDictionary<string, Action>? callbackActions = null) =>
        ShowDialog(
            new WebViewDialogData
            {
                Title = title,
                Url = url,
                IsFullPath = true,
                CallbackActions = callbackActions ?? new Dictionary<string, Action>(),
            },
            SharedDialogs.WebPage
        );
}
