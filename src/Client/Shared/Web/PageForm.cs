namespace Tarvo.Data;

/// <summary>Where a page's fields are sent, and how.</summary>
public sealed class PageForm(string action, bool isPost)
{
    public string Action => action;
    public bool IsPost => isPost;

    /// <summary>The current values by the fields' names, including hidden fields.</summary>
    public Dictionary<string, string> Values { get; } = [];

    public string Encoded =>
        string.Join("&", Values.Select(static pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
}
