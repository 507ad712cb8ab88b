using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A player who is ranked by points, damage, power or seals.</summary>
public sealed class RankingCellView : RankedCellView
{
    public void SetRanking(RankingDTO rankingDTO)
    {
        var unit = RankingKind switch
        {
            Kind.TotalPower => "",
            Kind.MiniGameThree or Kind.MiniGameThreeDaily => " pt",
            _ => " Pt",
        };
        SetRow(rankingDTO, RankingTexts.Grouped(rankingDTO.Value) + unit);
    }
}
