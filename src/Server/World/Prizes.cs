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
        var section = call.State.Get<PrizesSection>();
        foreach (var ranking in call.World.Rows<ContentsRankingMaster>())
        {
            var isDue = call.HasEnded(ranking.EndAt) && Rounds.IsLater(ranking.EndAt, section.Given.GetValueOrDefault(ranking.Code, ""));
            if (!isDue || ranking.IsDailyRanking())
                continue;
            section.Given[ranking.Code] = ranking.EndAt;
            var rank = RankingsApi.BoardOf(call, ranking).Rank;
            var border = call
                .World.Of<ContentsRankingBorderMaster>(row => row.ContentsRankingCode, ranking.Code)
                .FirstOrDefault(row => rank > 0 && row.IsRankInBorder(rank));
            if (border == null)
                continue;
            var prizes = call.World.Of<ContentsRankingRewardItemMaster>(row => row.RankingBorderCode, border.Code);
            foreach (var prize in prizes)
                call.State.Send(prize.ItemCode, prize.ItemAmount, $"ランキング{rank}位の報酬です。", call.Now.AddDays(30));
            section.Untold.Add(
                new HomePopupDTO
                {
                    Name = ranking.Code,
                    PopupKind = HomePopupDTO.PopupKindEnum.RankingReward,
                    CommandValueCodes = [ranking.Code],
                    CommandValueNumbers = [rank],
                    Items = [.. prizes.Select(prize => new ItemDTO { ItemCode = prize.ItemCode, Quantity = prize.ItemAmount })],
                    Repeat = HomePopupDTO.RepeatEnum.Always,
                }
            );
        }
    }
}
