using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class WebViewDialogData : DialogData
{
    public string Title { get; set; } = "";
    public string Url { get; set; } = "";

    /// <summary>Whether the address is complete. Otherwise it is on the host of news and help.</summary>
    public bool IsFullPath { get; set; }

    /// <summary>The actions that the page can trigger in the game.</summary>
    public IReadOnlyDictionary<string, Action> CallbackActions { get; set; } = new Dictionary<string, Action>();
}
