namespace Tarvo.Data.Master;

/// <summary>The period in which a row applies. Both ends are inclusive.</summary>
public static class Period
{
    public static bool Contains(DateTime beginning, DateTime end, DateTime now) => beginning <= now && now <= end;

    public static bool IsNow(DateTime beginning, DateTime end) => Contains(beginning, end, ServerTime.Now);

    /// <summary>Returns the remaining time in its largest whole unit, rounded down; empty once the end has passed.</summary>
    public static string RemainingText(DateTime end, DateTime now) =>
        (end - now) switch
        {
            { Ticks: < 0 } => "",
            { Days: >= 1 } left => $"{left.Days}日",
            { Hours: >= 1 } left => $"{left.Hours}時間",
            var left => $"{left.Minutes}分",
        };

    /// <summary>For rows whose date must not throw: an invalid date counts as missing.</summary>
    public static DateTime Lenient(string text, DateTime open)
    {
        try
        {
            return text.ToDateTime(open);
        }
        catch (FormatException)
        {
            return open;
        }
    }
}
