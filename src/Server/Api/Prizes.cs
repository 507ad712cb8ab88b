using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Server.Api;

/// <summary>Prizes for places in rankings that are over. The home screen announces them, and they wait in the present box.</summary>
static class Prizes
{
    /// <summary>Sends due prizes, and returns their announcements once. If the game is closed before, the presents remain.</summary>
    public static List<HomePopupDTO> TellPrizes(this Call call)
    {
        call.GivePrizes();
        var section = call.State.Get<PrizesSection>();
        var news = section.News;
        section.News = [];
        return news;
    }

    /// <summary>
    /// Sends the prizes of every ranking in the call's world that has ended, once for each period. A player who has looked at a later date,
    /// and reaches a better place after that, gets the rest.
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
            Give(call, ranking, rank, paid, period.Day);
        }
    }

    /// <param name="Day">For daily rankings only.</param>
    sealed record Period(string Code, string EndAt, Func<Rankings.Board> Board, DateOnly? Day = null);

    /// <summary>A daily ranking has a period for each day on which the player took part, earliest first.</summary>
    static IEnumerable<Period> PeriodsOf(Call call, ContentsRankingMaster ranking) =>
        ranking.IsDailyRanking()
            ? MiniGameApi
                .DailyBoards(call, ranking.KindCode)
                .Select(static row => new Period(
                    PrizesSection.CodeOf(row.Day),
                    row.Day.AddDays(1).Begin().Text(),
                    () => row.Board,
                    row.Day
                ))
            : [new(ranking.Code, ranking.EndAt, () => RankingsApi.BoardOf(call, ranking))];

    /// <summary>The name of the contest, since a present box may hold the prizes of several rankings.</summary>
    static string ContestOf(GameWorld world, ContentsRankingMaster ranking, DateOnly? day) =>
        (Kind)ranking.Kind switch
        {
            Kind.AccumulatedPoints => Fairs.All.Single(fair => Fairs.CoinOf(fair.Code) == ranking.KindCode).Name,
            Kind.AccumulatedDamage => "ダメチャレ",
            Kind.Tournament => "バトルラッシュ",
            Kind.MaxScoreAllOutBattle => "大乱戦（最大スコア）",
            Kind.TotalScoreAllOutBattle => "大乱戦（累計スコア）",
            Kind.MiniGameThree => world.Get<MiniGameMaster>(ranking.KindCode).Name,
            Kind.MiniGameThreeDaily => $"{day:M月d日}の{world.Get<MiniGameMaster>(ranking.KindCode).Name}",
            _ => "今回",
        };

    static void Give(Call call, ContentsRankingMaster ranking, int rank, int paid, DateOnly? day)
    {
        var (prizes, known) = (PrizesFor(call, ranking.Code, rank), PrizesFor(call, ranking.Code, paid));
        prizes.ForEach(prize => prize.Quantity -= known.Find(other => other.ItemCode == prize.ItemCode)?.Quantity ?? 0);
        prizes.RemoveAll(prize => prize.Quantity <= 0);
        if (prizes.Count == 0)
            return;
        foreach (var prize in prizes)
            call.Send(prize.ItemCode, prize.Quantity, $"{ContestOf(call.World, ranking, day)}のランキング{rank}位の報酬です。");
        call.State.Get<PrizesSection>()
            .News.Add(
                new HomePopupDTO
                {
                    Name = ranking.Code,
                    PopupKind = HomePopupDTO.PopupKindEnum.RankingReward,
                    CommandValueCodes = [ranking.Code],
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
