using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A player's score in an all-out battle, and the difficulty on which it was made.</summary>
public sealed class AllOutBattleRankingCellView : RankedCellView
{
    public override void Initialize(Kind kind)
    {
        base.Initialize(kind);
        (_difficultyLabel.Text, _difficultyLabel.Object.Active) = (RankingTexts.Placeholder, true);
    }

    public void SetRanking(RankingDTO rankingDTO, string questDifficulty)
    {
        SetRow(rankingDTO, $"{RankingTexts.Grouped(rankingDTO.Value)} Pt");
        _difficultyLabel.Text = questDifficulty;
    }
}
