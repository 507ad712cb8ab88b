namespace Tarvo.Data;

/// <summary>A list cell with a single button. Tapping it returns its value and code.</summary>
public sealed class OneActionButtonContentData : IListViewContentData
{
    public string ButtonLabel { get; set; } = "";
    public int ReturnValue { get; set; }
    public string ReturnCode { get; set; } = "";
    public bool IsLock { get; set; }
}
