namespace Tarvo.Data.Master;

/// <summary>The span in which a row counts. Both of its ends belong to it.</summary>
public static class Period
{
    public static bool Contains(DateTime beginning, DateTime end, DateTime now) => beginning <= now && now <= end;

    public static bool IsNow(DateTime beginning, DateTime end) => Contains(beginning, end, ServerTime.Now);

    /// <summary>The largest whole unit that is left, never rounded up; nothing once the end has passed.</summary>
    public static string RemainingText(DateTime end, DateTime now) =>
        (end - now) switch
        {
            { Ticks: < 0 } => "",
            { Days: >= 1 } left => $"{left.Days}日",
            { Hours: >= 1 } left => $"{left.Hours}時間",
            var left => $"{left.Minutes}分",
        };

    /// <summary>For rows that must not fail on a date: a faulty one counts as none.</summary>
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
