using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>Lends the scene's one web view to the dialog that shows a page. Each page that is asked for after a hiding gets a new one.</summary>
public sealed class WebViewManager : Component
{
    WebPageView? _webView;
    WebViewActionData? _actionData;

    /// <summary>Made when it is first needed. One that has gone with its dialog is made anew.</summary>
    public WebPageView WebView
    {
        get
        {
            if (_webView is not { IsGone: false })
                Object.Put((_webView = new WebPageView()).Named("WebView"));
            return _webView;
        }
    }

    /// <summary>Nothing is seen until the page has come. What was shown before goes, and its callbacks hear no more.</summary>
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

    /// <summary>The page that is on its way doesn't come; the one that is shown stays.</summary>
    public void LoadStop() => _webView?.LoadStop();

    /// <param name="isClose">For good: whoever asked for the page is told.</param>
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
