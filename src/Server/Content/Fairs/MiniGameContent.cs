using System.Globalization;

namespace Tarvo.Server.Content;

/// <summary>The mini game's season: from Monday to Sunday, then some hours of the night in which the results are still shown.</summary>
sealed class MiniGameContent : IContent
{
    public const string TotalRanking = "ranking_mini_game";
    public const string DailyRanking = "ranking_mini_game_daily";

    const string Prefix = "mini_game_";
    const string DayFormat = "yyyyMMdd";

    /// <summary>It ends just before midnight, so that its calendar has no day without play.</summary>
    static readonly Days _play = new(0, 7 - new TimeSpan(GameTime.ResetHour, 0, 1).TotalDays, Weeks: 1);

    public void Fill(Tables tables)
    {
        // Each season has its own code, so that its scores start again.
        var season = Prefix + tables.Week.ToString(DayFormat, CultureInfo.InvariantCulture);
        tables.Add(
            new MiniGameMaster
            {
                Code = season,
                Name = "ぺたぺたシール合わせ",
                BeginningAtText = tables.From(_play),
                DisplayAtText = tables.To(_play),
                EndAtText = tables.Day(7),
                StartStoryCode = TaleContent.MiniGameStory,
            }
        );
        ContestRows.AddRanking(tables, TotalRanking, ContentsRankingMaster.KIND.MiniGameThree, season, _play, firstPrize: 500);

        ContestRows.AddRanking(tables, DailyRanking, ContentsRankingMaster.KIND.MiniGameThreeDaily, season, _play, firstPrize: 50);
    }
}
