namespace Tarvo.View.Gacha;

static class ExchangeTerm
{
    /// <summary>Formats the deadline for spending points; empty if there is none.</summary>
    public static string Text(DateTime? end) =>
        end is { } day ? $"交換期限 {day.Year}年{day.Month}月{day.Day}日 {day.Hour:00}:{day.Minute:00}まで" : "";
}
