using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A player who is ranked by the highest floor or round that they have reached.</summary>
public sealed class TowerRankingCellView : RankedCellView
{
    /// <param name="maxLevel">The last floor; 0 if there is none.</param>
    public void SetRanking(RankingDTO rankingDTO, int maxLevel) =>
        SetRow(rankingDTO, RankingKind == Kind.Tournament ? $"{rankingDTO.Value + 1} Ｒ" : RankingTexts.Floor(rankingDTO.Level, maxLevel));
}
