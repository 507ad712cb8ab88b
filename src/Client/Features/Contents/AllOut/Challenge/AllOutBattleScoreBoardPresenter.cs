/*
 * Fills the score board with the standing by total and by best score. Initialize looks up the
 * season's point rewards and rankings, binds the buttons of both standings, and ends with
 * UpdateView. UpdateView can be called again by itself when the record has changed. Both read
 * Record, so they see the scene model's current battle.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Where the player stands by the sum of all challenges and by the best one, and what the next reward takes.</summary>
public sealed class AllOutBattleScoreBoardPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly AllOutSeason _season;

    [Inject]
    readonly ContentsPointSteps _steps;

    readonly AllOutBattleScoreBoardView _view = new();
    readonly ContestDialogsPresenter _dialogs = new();
    /// <summary>
    /// Kept for UpdateView. Null if the season has no rewards for the total score.
    /// </summary>
    ContentsPointMaster? _totalPoints;

    public AllOutBattleScoreBoardPresenter() => _view.With(_dialogs).Object.Add(this);

    /// <summary>
    /// Read anew on each access. Without a battle an empty record stands in, so the board needs no
    /// case of its own.
    /// </summary>
    AllOutBattleDTO Record => _sceneModel.CurrentAllOutBattle ?? new();

    /// <summary>
    /// Subscribes to the buttons, so a second call would make each tap count twice. Use UpdateView
    /// to refresh.
    /// </summary>
    public void Initialize(bool isChallenge)
    {
        _totalPoints = _season.PointsOf(ContentsPointMaster.KIND.TotalScoreAllOutBattle);
        // The rank goes in as a function, so it is read at the tap and not now.
        Bind(_view.Total, _view.TotalBadge, _totalPoints, ContentsRankingMaster.KIND.TotalScoreAllOutBattle, () => Record.TotalRank);
        var maxPoints = _season.PointsOf(ContentsPointMaster.KIND.MaxScoreAllOutBattle);
        Bind(_view.Max, _view.MaxBadge, maxPoints, ContentsRankingMaster.KIND.MaxScoreAllOutBattle, () => Record.Rank);
        _view.SetActiveNextRewardObject(!isChallenge && _totalPoints is not null);
        UpdateView();
    }

    public void UpdateView()
    {
        _view.SetTexts(Record);
        var next = _totalPoints is null ? null : _steps.NextReward(_totalPoints.Code);
        // With no reward left, or no rewards at all, this shows 0 missing and no item.
        _view.SetAdvertisementPoint(next?.Missing ?? 0);
        _view.SetRecommendRewardItemIcon(next?.Item);
    }

    /// <param name="rank">Marks a border only once it is final.</param>
    void Bind(StandingView standing, BadgePresenter badge, ContentsPointMaster? points, ContentsRankingMaster.KIND kind, Func<int> rank)
    {
        var ranking = _season.RankingOf(kind);
        if (points is not null)
            badge.Initialize(points.Code);
        // Rewards can be opened without points or ranking, and both may be null there. The ranking
        // button reacts only if there is a ranking.
        standing
            .RewardButtonObservable.Subscribe(_ => _dialogs.TakeAndShowRewards(points, ranking, _season.IsOpen ? 0 : rank()).Forget())
            .AddTo(this);
        if (ranking is not null)
            standing.RankingButtonObservable.Subscribe(_ => _dialogs.ShowRanking(ranking).Forget()).AddTo(this);
    }
}
