/*
 * Feeds the scores to AllOutBattleResultView one after another. Initialize comes first, because it
 * sets the best score that the total is compared with. PlayDrumRollScore then starts Roll, and
 * AnimationSkip stops it and shows the final values.
 */
using Tarvo.View.Battle;
using static Tarvo.View.Battle.AllOutBattleResultView;

namespace Tarvo.Presenter.Battle;

/// <summary>Counts up the scores of an all-out battle that has ended or was given up.</summary>
public sealed class AllOutBattleResultPresenter : BasePresenter
{
    readonly AllOutBattleResultView _view = new();
    /// <summary>
    /// Stays set after a skip, so this presenter doesn't count up again.
    /// </summary>
    bool _skipActive;

    public AllOutBattleResultPresenter() => _view.Object.Add(this);

    public bool IsEndAnimation => _view.IsEndAnimation;

    /// <param name="currentTotalScore">The best score before this battle.</param>
    public void Initialize(long currentTotalScore, bool canShowNewRecord, bool isMock) =>
        _view.Initialize(currentTotalScore, canShowNewRecord, isMock);

    public void PlayDrumRollScore(ScoreDetailDTO scores) => Roll(scores).Forget();

    public void AnimationSkip(ScoreDetailDTO scores)
    {
        _skipActive = true;
        _view.AnimationSkip();
        // Sets the scores whose turn hadn't come as well.
        foreach (var type in Enum.GetValues<SCORE_TYPE>())
            _view.SetScore(ScoreOf(scores, type), type);
    }

    async Task Roll(ScoreDetailDTO scores)
    {
        foreach (var type in Enum.GetValues<SCORE_TYPE>())
        {
            // Checked before each score, because a skip can also end the wait below. Without this,
            // the next score would start counting over its final value.
            if (_skipActive || IsGone)
                return;
            _view.DrumRollScore(ScoreOf(scores, type), type);
            await Wait.Until(() => _view.IsEndAnimationPart, Gone);
        }
    }

    static long ScoreOf(ScoreDetailDTO scores, SCORE_TYPE type) =>
        type switch
        {
            SCORE_TYPE.Time => scores.BattleTotalTimeScore,
            SCORE_TYPE.HP => scores.EnemyHpScore,
            SCORE_TYPE.Difficult => scores.ClearScore,
            _ => scores.TotalScore,
        };
}
