using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>The player's own row above a ranking with borders. An all-out score has its difficulty.</summary>
public sealed class MyRankingBorderPresenter(MyRankingBorderView view) : MyRankingPresenter(view)
{
    readonly MyRankingBorderView _view = view;

    protected override void SetPlayerData(RankingDTO rankingDTO, Kind kind, int maxLevel)
    {
        var difficulty = kind is Kind.MaxScoreAllOutBattle or Kind.TotalScoreAllOutBattle ? Lookups.DifficultyOf(rankingDTO) : null;
        _view.SetPlayerData(rankingDTO, kind, maxLevel, difficulty);
    }
}
