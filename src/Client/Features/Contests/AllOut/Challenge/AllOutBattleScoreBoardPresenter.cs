/*
 * Connects the score panel with the season's points and rankings and with the dialogs that show
 * them. Initialize looks up the four masters once, wires the buttons and draws the scores; after
 * that, UpdateView alone is enough when the record changes. Each master is null if the season has
 * no points or ranking of that kind, so code that uses these fields has to allow for it.
 */
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Shows the player's total and best scores with their ranks, and how much is missing for the next reward.</summary>
public sealed class AllOutBattleScoreBoardPresenter : BasePresenter
{
    [Inject]
    readonly AllOutBattleModels _models;

    readonly AllOutBattleScoreBoardView _view = new();
    readonly ContestDialogsPresenter _dialogs = new();
    ContentsPointMaster? _contentsPointMasterForTotalScore;
    ContentsPointMaster? _contentsPointMasterForMaxScore;
    ContentsRankingMaster? _contentsRankingMasterForTotalScore;
    ContentsRankingMaster? _contentsRankingMasterForMaxScore;

    public AllOutBattleScoreBoardPresenter() => _view.With(_dialogs).Object.Add(this);

    /// <summary>
    /// Falls back to an empty record if there is no battle, so the panel shows default values
    /// instead of failing. It is read anew on each access, which lets UpdateView pick up a replaced
    /// battle.
    /// </summary>
    AllOutBattleDTO Record => _models.SceneModel.CurrentAllOutBattle ?? new();

    public void Initialize(bool isChallenge)
    {
        // The lookups precede the badges and UpdateView, which read these fields.
        _contentsPointMasterForTotalScore = _models.Season.PointsOf(ContentsPointMaster.KIND.TotalScoreAllOutBattle);
        _contentsPointMasterForMaxScore = _models.Season.PointsOf(ContentsPointMaster.KIND.MaxScoreAllOutBattle);
        _contentsRankingMasterForTotalScore = _models.Season.RankingOf(ContentsRankingMaster.KIND.TotalScoreAllOutBattle);
        _contentsRankingMasterForMaxScore = _models.Season.RankingOf(ContentsRankingMaster.KIND.MaxScoreAllOutBattle);
        On(_view.TotalRewardButtonObservable, OnClickTotalScoreRewardButton);
        On(_view.MaxScoreRewardButtonObservable, OnClickMaxScoreRewardButton);
        On(_view.TotalRankingButtonObservable, () => ShowRanking(_contentsRankingMasterForTotalScore));
        On(_view.MaxScoreRankingButtonObservable, () => ShowRanking(_contentsRankingMasterForMaxScore));
        if (_contentsPointMasterForTotalScore is { } total)
            _view.TotalBadge.Initialize(total.Code);
        if (_contentsPointMasterForMaxScore is { } max)
            _view.MaxBadge.Initialize(max.Code);
        _view.SetActiveNextRewardObject(!isChallenge && _contentsPointMasterForTotalScore is not null);
        UpdateView();

        // Starts the action without waiting for its dialog, and ends the subscription along with
        // this presenter.
        void On(Observable<Unit> clicks, Func<Task> action) => clicks.Subscribe(_ => action().Forget()).AddTo(this);
    }

    public void UpdateView()
    {
        _view.SetTexts(Record);
        SetupRecommendReward();
    }

    void SetupRecommendReward()
    {
        // Without a next reward the view gets 0, which it words as all rewards received. A next
        // reward may also lack an item; the icon is hidden then, so that an earlier one doesn't
        // stay.
        var next = _contentsPointMasterForTotalScore is { } total ? _models.ContentsPointSteps.NextReward(total.Code) : null;
        _view.SetAdvertisementPoint(next?.Missing ?? 0);
        if (next?.Item is { } item)
            _view.SetRecommendRewardItemIcon(item);
        else
            _view.HideItemIcon();
    }

    Task OnClickTotalScoreRewardButton() =>
        _dialogs.TakeAndShowRewards(_contentsPointMasterForTotalScore, _contentsRankingMasterForTotalScore, Final(Record.TotalRank));

    /// <summary>
    /// Rank belongs to the best score, TotalRank to the total. A rank of 12 is passed as 0 while
    /// the season is open and as 12 afterwards.
    /// </summary>
    Task OnClickMaxScoreRewardButton() =>
        _dialogs.TakeAndShowRewards(_contentsPointMasterForMaxScore, _contentsRankingMasterForMaxScore, Final(Record.Rank));

    /// <summary>Returns 0 while the rank can still change, so that it doesn't mark a border among the rewards.</summary>
    int Final(int rank) => _models.Season.IsOpen ? 0 : rank;

    /// <summary>
    /// Without a ranking of this kind a tap does nothing; the completed task gives the click
    /// handler something to forget.
    /// </summary>
    Task ShowRanking(ContentsRankingMaster? ranking) => ranking is null ? Task.CompletedTask : _dialogs.ShowRanking(ranking);
}
