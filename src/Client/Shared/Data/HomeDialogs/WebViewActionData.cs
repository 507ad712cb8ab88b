namespace Tarvo.Data;

/// <summary>What a web view reports.</summary>
public sealed class WebViewActionData
{
    public Action? CloseCallback { get; set; }
    public Action? ErrorCallback { get; set; }

    /// <summary>The page is there.</summary>
    public Action? ShownCallback { get; set; }

    /// <summary>Takes the address of the page that starts to load.</summary>
    public Action<string>? StartedCallback { get; set; }

    /// <summary>Takes the path of a message and its arguments.</summary>
    public Action<string, IReadOnlyDictionary<string, string>>? MessageCallback { get; set; }
}
