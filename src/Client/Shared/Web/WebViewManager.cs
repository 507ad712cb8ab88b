using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>Lends the scene's only web view to the dialog that shows a page. Creates a new one after <see cref="Hide"/>.</summary>
public sealed class WebViewManager : Component
{
    WebPageView? _webView;
    WebViewActionData? _actionData;

    /// <summary>Created when it is first needed, and again if it was destroyed with its dialog.</summary>
    public WebPageView WebView
    {
        get
        {
            if (_webView is not { IsGone: false })
                Object.Put((_webView = new WebPageView()).Named("WebView"));
            return _webView;
        }
    }

    /// <summary>Removes the previous page, whose callbacks are no longer called. Shows nothing until the new one has loaded.</summary>
    /// <param name="rect">The web view fills it, and moves with it.</param>
    public void Show(string url, SceneObject rect, WebViewActionData actionData)
    {
        _actionData = actionData;
        var view = WebView;
        view.Clear();
        view.Object.SetParent(rect);
        view.Place.Stretch();
        view.Load(
            url,
            new WebViewActionData
            {
                StartedCallback = actionData.StartedCallback,
                ShownCallback = actionData.ShownCallback,
                MessageCallback = actionData.MessageCallback,
                ErrorCallback = actionData.ErrorCallback,
                CloseCallback = () => Hide(isClose: true),
            }
        );
    }

    /// <summary>Cancels the page that is being loaded. The one that is shown stays.</summary>
    public void LoadStop() => _webView?.LoadStop();

    /// <param name="isClose">Whether the page is closed for good, which calls its close callback.</param>
    public void Hide(bool isClose)
    {
        var closed = _actionData?.CloseCallback;
        _actionData = null;
        Dispose();
        if (isClose)
            closed?.Invoke();
    }

    public void Dispose()
    {
        if (_webView is { IsGone: false } view)
        {
            view.LoadStop();
            view.Object.Destroy();
        }
        _webView = null;
    }
}
