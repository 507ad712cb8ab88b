namespace Tarvo.Data;

public static class DataTimeExtensions
{
    /// <summary>Returns only the largest unit, rounded down. A date in the past has 0 minutes left.</summary>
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
