using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>Formats the time that something is still on sale, in its largest whole unit.</summary>
static class SaleTerm
{
    public static bool IsOver(DateTime? end) => end < ServerTime.Now;

    /// <summary>For a subscription that is still active.</summary>
    public static string DaysLeft(int days) => days == 0 ? "本日まで" : $"あと{days}日有効";

    /// <returns>Empty if the sale has no end.</returns>
    public static string Text(string before, DateTime? end) => end is { } day ? before + TimeLeft.Largest(day - ServerTime.Now) : "";
}
