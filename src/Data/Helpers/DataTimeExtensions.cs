namespace Tarvo.Data;

public static class DataTimeExtensions
{
    /// <summary>The largest unit only, never rounded up; a date in the past has no minutes left.</summary>
    public static string GetRemainTimeText(this DateTime dateTime, DateTime currentTime)
    {
        var left = dateTime - currentTime;
        if (left.Days >= 1)
            return $"あと{left.Days}日";
        if (left.Hours >= 1)
            return $"あと{left.Hours}時間";
        return $"あと{Math.Max(left.Minutes, 0)}分";
    }
}
