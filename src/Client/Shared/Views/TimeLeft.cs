namespace Tarvo.Shared;

public static class TimeLeft
{
    /// <summary>Returns only the largest unit, such as "3日"; zero minutes if the time is over.</summary>
    public static string Largest(TimeSpan left) =>
        left.TotalDays >= 1 ? $"{left.Days}日"
        : left.TotalHours >= 1 ? $"{left.Hours}時間"
        : $"{Math.Max(0, left.Minutes)}分";
}
