using Mirel.Engine;
using Tarvo.Data;

namespace Tarvo.Shared;

/// <summary>Shows pages of the web: on a desktop, in the player's own browser. Each scene has one.</summary>
public sealed class WebViewManager : Component
{
    WebViewActionData? _actions;

    /// <param name="rect">Where a view inside the game would lie.</param>
    public void Show(string url, Box rect, WebViewActionData actionData)
    {
        _actions = actionData;
        if (!Device.Current.OpenUrl(url))
        {
            actionData.ErrorCallback?.Invoke();
            return;
        }

        // Nothing comes back from a browser, so the news that it was sent for count as read.
        foreach (var id in url.Split("newids=")[1..].SelectMany(ids => ids.Split(',', StringSplitOptions.RemoveEmptyEntries)))
            actionData.MessageCallback?.Invoke("", new Dictionary<string, string> { ["id"] = id });
    }

    public void Hide(bool isClose = true)
    {
        var actions = _actions;
        _actions = null;
        if (isClose)
            actions?.CloseCallback?.Invoke();
    }
}
