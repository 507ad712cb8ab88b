using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Prizes for a place in a ranking that is over. The home screen tells of them, and they wait in the present box.</summary>
static class Prizes
{
    public static List<HomePopupDTO> GivePrizes(this Call call)
    {
        var (given, popups) = (call.State.Get<PrizesSection>().Given, new List<HomePopupDTO>());
        foreach (var ranking in call.World.Rows<ContentsRankingMaster>())
        {
            var isOver = ranking.EndAt.Length > 0 && !call.Now.IsWithin("", ranking.EndAt);
            if (!isOver || ranking.IsDailyRanking() || given.GetValueOrDefault(ranking.Code) == ranking.EndAt)
                continue;
            given[ranking.Code] = ranking.EndAt;
            var rank = RankingsApi.BoardOf(call, ranking).Rank;
            var border = call
                .World.Of<ContentsRankingBorderMaster>(row => row.ContentsRankingCode, ranking.Code)
                .FirstOrDefault(row => rank > 0 && row.IsRankInBorder(rank));
            if (border == null)
                continue;
            var prizes = call.World.Of<ContentsRankingRewardItemMaster>(row => row.RankingBorderCode, border.Code);
            foreach (var prize in prizes)
                call.State.Send(prize.ItemCode, prize.ItemAmount, $"ランキング{rank}位の報酬です。", call.Now.AddDays(30));
            popups.Add(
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

        return popups;
    }
}
