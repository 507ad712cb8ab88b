using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Prizes for a place in a ranking that is over. The home screen tells of them, and they wait in the present box.</summary>
static class Prizes
{
    /// <summary>Sends what is due, and hands over the news of all prizes since the last time.</summary>
    public static List<HomePopupDTO> TellPrizes(this Call call)
    {
        if (!call.IsSetBack())
            call.GivePrizes();
        var section = call.State.Get<PrizesSection>();
        var untold = section.Untold;
        section.Untold = [];
        return untold;
    }

    /// <summary>Sends the prizes of every ranking of the call's world that has ended, once for each period.</summary>
    public static void GivePrizes(this Call call)
    {
        var given = call.State.Get<PrizesSection>().Given;
        foreach (var ranking in call.World.Rows<ContentsRankingMaster>())
        foreach (var period in PeriodsOf(call, ranking))
        {
            if (!call.HasEnded(period.EndAt) || !call.IsLaterRound(period.EndAt, given.GetValueOrDefault(ranking.Code, "")))
                continue;
            // A player without a place may have looked at a later date, and take part after that.
            if (period.Board().Rank is not (> 0 and var rank))
                continue;
            given[ranking.Code] = period.EndAt;
            Give(call, ranking.Code, rank, period.Title);
        }
    }

    sealed record Period(string Title, string EndAt, Func<Rankings.Board> Board);

    /// <summary>A daily ranking has one for each day on which the player took part, the earliest first.</summary>
    static IEnumerable<Period> PeriodsOf(Call call, ContentsRankingMaster ranking) =>
        ranking.IsDailyRanking()
            ? MiniGameApi
                .DailyBoards(call, ranking.KindCode)
                .Select(static row => new Period($"{row.Day.Month}月{row.Day.Day}日のランキング", row.Day.AddDays(1).Begin().Text(), () =>
                    row.Board
                ))
            : [new("ランキング", ranking.EndAt, () => RankingsApi.BoardOf(call, ranking))];

    static void Give(Call call, string rankingCode, int rank, string title)
    {
        var border = call
            .World.Of<ContentsRankingBorderMaster>(row => row.ContentsRankingCode, rankingCode)
            .FirstOrDefault(row => row.IsRankInBorder(rank));
        if (border == null)
            return;
        var prizes = call.World.Of<ContentsRankingRewardItemMaster>(row => row.RankingBorderCode, border.Code);
        foreach (var prize in prizes)
            call.State.Send(prize.ItemCode, prize.ItemAmount, $"{title}{rank}位の報酬です。", call.Now.AddDays(30));
        call.State.Get<PrizesSection>()
            .Untold.Add(
                new HomePopupDTO
                {
                    Name = rankingCode,
                    PopupKind = HomePopupDTO.PopupKindEnum.RankingReward,
                    CommandValueCodes = [rankingCode],
                    CommandValueNumbers = [rank],
                    Items = [.. prizes.Select(prize => new ItemDTO { ItemCode = prize.ItemCode, Quantity = prize.ItemAmount })],
                    Repeat = HomePopupDTO.RepeatEnum.Always,
                }
            );
    }
}
