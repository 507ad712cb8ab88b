using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>How long something is still sold, in its largest whole unit.</summary>
static class SaleTerm
{
    public static bool IsOver(DateTime? end) => end < ServerTime.Now;

    /// <summary>Of a subscription that still runs.</summary>
    public static string DaysLeft(int days) => days == 0 ? "本日まで" : $"あと{days}日有効";

    /// <returns>Empty for what stays.</returns>
    public static string Text(string before, DateTime? end) => end is { } day ? before + TimeLeft.Largest(day - ServerTime.Now) : "";
}
