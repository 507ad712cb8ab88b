using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class WebViewDialogData : DialogData
{
    public string Title { get; set; } = "";
    public string Url { get; set; } = "";

    /// <summary>The address is complete; otherwise it belongs to the host of news and help.</summary>
    public bool IsFullPath { get; set; }

    /// <summary>What the page can ask the game to do.</summary>
    public IReadOnlyDictionary<string, Action> CallbackActions { get; set; } = new Dictionary<string, Action>();
}
