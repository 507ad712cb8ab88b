namespace Tarvo.View.Gacha;

static class ExchangeTerm
{
    /// <summary>Until when points can be spent.</summary>
    public static string Text(DateTime? end) =>
        end is { } day ? $"交換期限 {day.Year}年{day.Month}月{day.Day}日 {day.Hour:00}:{day.Minute:00}まで" : "";
}
