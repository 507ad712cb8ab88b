using Tarvo.Model.Master;
using Tarvo.View.Tournament;

namespace Tarvo.Presenter.Tournament;

/// <summary>Shows how many rounds the player has won, with the resulting rank and rewards.</summary>
public sealed class TournamentScoreBoardPresenter : BasePresenter
{
    [Inject]
    readonly Model.Tournament.SceneModel _sceneModel;

    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    readonly TournamentScoreBoardView _view = new();
    readonly ContestDialogsPresenter _dialogs = new();

    public TournamentScoreBoardPresenter() => _view.With(_dialogs).Object.Add(this);

    /// <summary>The number of the next round, which is shown above the opponent, not on the board.</summary>
    public Component NextRound => _view.HeaderCurrentLevelText;

    /// <summary>0 until the rank is final, so that it doesn't mark a border among the rewards.</summary>
    int FinalRank => _eventSceneModel.IsFinished ? _sceneModel.CurrentTournament?.Rank ?? 0 : 0;

    public void Initialize(bool isOpen)
    {
        UpdateView();
        var points = CodeOf(EventContentsMaster.KIND.ContentsPoint) is { } code
            ? _contentsPointMasterModel.GetContentsPointMaster(code)
            : null;
        var ranking = CodeOf(EventContentsMaster.KIND.Ranking) is { } other
            ? _contentsRankingMasterModel.GetContentsRankingMaster(other)
            : null;
        _view
            .CurrentLevelRewardButtonObservable.Subscribe(_ => _dialogs.TakeAndShowRewards(points, ranking, FinalRank).Forget())
            .AddTo(this);
        if (ranking is not null)
            _view.CurrentLevelRankingButtonObservable.Subscribe(_ => _dialogs.ShowRanking(ranking).Forget()).AddTo(this);
        _view.RewardBadge.Initialize(
            isOpen ? BadgePresenter.BadgeType.Event_NotReceivedReward : BadgePresenter.BadgeType.Event_NotReceivedRewardOnFinished,
            _eventSceneModel.EventCode
        );
    }

    public void UpdateView() => _view.SetTexts(_sceneModel.CurrentTournament);

    string? CodeOf(EventContentsMaster.KIND kind) =>
        _eventSceneModel.GetEventContentsMasters.LastOrDefault(row => row.Kind == (int)kind)?.KindCode;
}
