namespace Tarvo.View.Gacha;

static class RemainTime
{
    /// <summary>Formats the remaining time in its largest whole unit.</summary>
    public static string MakeRemainDays(TimeSpan span) =>
        span.Days >= 1 ? $"残り{span.Days}日"
        : span.Hours >= 1 ? $"残り{span.Hours}時間"
        : span.Minutes >= 1 ? $"残り{span.Minutes}分"
        : "残り0分";
}
