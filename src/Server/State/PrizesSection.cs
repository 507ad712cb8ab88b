using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>Prizes for places in rankings.</summary>
public sealed class PrizesSection
{
    /// <summary>The places whose prizes have been sent, by ranking and the end of its period.</summary>
    public ByTime<int> Places { get; set; } = [];

    /// <summary>Prizes sent that the home screen hasn't announced yet.</summary>
    public List<HomePopupDTO> News { get; set; } = [];

    /// <summary>
    /// The code under which a day's places are recorded. Each weekday has its own, so that the records go as far back as the seasons: a
    /// look at an earlier week closes that week again.
    /// </summary>
    public static string CodeOf(DateOnly day) => $"{MiniGameContent.DailyRanking} {day.DayOfWeek}";
}
