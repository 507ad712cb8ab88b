namespace Tarvo.Data;

/// <summary>The callbacks of a web view.</summary>
public sealed class WebViewActionData
{
    public Action? CloseCallback { get; set; }
    public Action? ErrorCallback { get; set; }

    /// <summary>Called when the page is shown.</summary>
    public Action? ShownCallback { get; set; }

    /// <summary>Called with the address of a page that starts to load.</summary>
    public Action<string>? StartedCallback { get; set; }

    /// <summary>Called with the path and the arguments of a message.</summary>
    public Action<string, IReadOnlyDictionary<string, string>>? MessageCallback { get; set; }
}
