using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Prizes for a place in a ranking that is over. The home screen tells of them, and they wait in the present box.</summary>
static class Prizes
{
    /// <summary>Sends what is due, and hands over the news of it once: whoever closes the game before them still has the presents.</summary>
    public static List<HomePopupDTO> TellPrizes(this Call call)
    {
        call.GivePrizes();
        var section = call.State.Get<PrizesSection>();
        var news = section.News;
        section.News = [];
        return news;
    }

    /// <summary>
    /// Sends the prizes of every ranking of the call's world that has ended, once for each period. Who has looked at a later date, and comes
    /// to a better place after that, gets the rest.
    /// </summary>
    public static void GivePrizes(this Call call)
    {
        var places = call.State.Get<PrizesSection>().Places;
        foreach (var ranking in call.World.Rows<ContentsRankingMaster>())
        foreach (var period in PeriodsOf(call, ranking))
        {
            if (!call.HasEnded(period.EndAt) || period.Board().Rank is not (> 0 and var rank))
                continue;
            var paid = places[period.Code, period.EndAt];
            if (paid > 0 && paid <= rank)
                continue;
            places[period.Code, period.EndAt] = rank;
            Give(call, ranking.Code, rank, paid, period.Title);
        }
    }

    /// <summary>
    /// Under this code the places of a day's ranking are noted. Each weekday has its own, which goes as far back as the seasons do: a look at
    /// an earlier week closes that one again.
    /// </summary>
    public static string CodeOf(DateOnly day) => $"{Content.MiniGameContent.DailyRanking} {day.DayOfWeek}";

    sealed record Period(string Code, string Title, string EndAt, Func<Rankings.Board> Board);

    /// <summary>A daily ranking has one for each day on which the player took part, the earliest first.</summary>
    static IEnumerable<Period> PeriodsOf(Call call, ContentsRankingMaster ranking) =>
        ranking.IsDailyRanking()
            ? MiniGameApi
                .DailyBoards(call, ranking.KindCode)
                .Select(static row => new Period(
                    CodeOf(row.Day),
                    $"{row.Day.Month}月{row.Day.Day}日のランキング",
                    row.Day.AddDays(1).Begin().Text(),
                    () => row.Board
                ))
            : [new(ranking.Code, "ランキング", ranking.EndAt, () => RankingsApi.BoardOf(call, ranking))];

    static void Give(Call call, string rankingCode, int rank, int paid, string title)
    {
        var (prizes, known) = (PrizesFor(call, rankingCode, rank), PrizesFor(call, rankingCode, paid));
        prizes.ForEach(prize => prize.Quantity -= known.Find(other => other.ItemCode == prize.ItemCode)?.Quantity ?? 0);
        prizes.RemoveAll(prize => prize.Quantity <= 0);
        if (prizes.Count == 0)
            return;
        foreach (var prize in prizes)
            call.Send(prize.ItemCode, prize.Quantity, $"{title}{rank}位の報酬です。");
        call.State.Get<PrizesSection>()
            .News.Add(
                new HomePopupDTO
                {
                    Name = rankingCode,
                    PopupKind = HomePopupDTO.PopupKindEnum.RankingReward,
                    CommandValueCodes = [rankingCode],
                    CommandValueNumbers = [rank],
                    Items = prizes,
                    Repeat = HomePopupDTO.RepeatEnum.Always,
                }
            );
    }

    static List<ItemDTO> PrizesFor(Call call, string rankingCode, int rank) =>
        [
            .. call
                .World.Of<ContentsRankingBorderMaster>(row => row.ContentsRankingCode, rankingCode)
                .Where(row => row.IsRankInBorder(rank))
                .Take(1)
                .SelectMany(border => call.World.Of<ContentsRankingRewardItemMaster>(row => row.RankingBorderCode, border.Code))
                .Select(prize => new ItemDTO { ItemCode = prize.ItemCode, Quantity = prize.ItemAmount }),
        ];
}
