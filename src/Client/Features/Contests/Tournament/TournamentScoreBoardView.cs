/*
 * Derives the board's texts from the tournament record: the best round is the highest of its
 * points, and the next round is one more. The standing view holds the texts, the reward badge and
 * the buttons, whose clicks are passed on. The large label is created here but isn't placed in
 * this panel, because UIView puts it above the opponent.
 */
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.Tournament;

/// <summary>A panel with the best round and the rank, and the next round in large letters.</summary>
public sealed class TournamentScoreBoardView : BaseView
{
    readonly StandingView _standing;

    public TournamentScoreBoardView()
    {
        _standing = new("到達ラウンド", RewardBadge);
        this.Put(Ui.Panel("戦績").Holding(_standing, new Padding(48, 48, 60, 44)).Placed(static p => p.Stretch()))
            .OnScreen(32, 752, 560, 292, LayoutAlign.LowerLeft);
    }

    public BadgePresenter RewardBadge { get; } = new();
    public Observable<Unit> CurrentLevelRewardButtonObservable => _standing.RewardButtonObservable;
    public Observable<Unit> CurrentLevelRankingButtonObservable => _standing.RankingButtonObservable;
    public Label HeaderCurrentLevelText { get; } = Ui.Text(Type.Great with { Size = 104, Color = Palette.Gold });

    public void SetTexts(TournamentDTO? tournamentDto)
    {
        // No record or no points gives 0. Points of 2, 5 and 3 give 5, and the header then shows
        // round 6.
        var best = tournamentDto?.ContentsPoints.Select(static point => point.Value).DefaultIfEmpty().Max() ?? 0;
        // A best round above 0 can only come from a record, so the rank is read only when the
        // record isn't null.
        _standing.SetTexts(StandingView.Written(best), StandingView.Written(best == 0 ? 0 : tournamentDto!.Rank));
        HeaderCurrentLevelText.Text = $"<size=52>ラウンド </size>{best + 1:N0}";
    }
}
