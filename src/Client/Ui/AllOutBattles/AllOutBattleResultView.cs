/*
 * Shows each score on a card and counts them up one at a time. DrumRollScore makes a score the
 * current one in _rolling, and SetScore shows its final value, either at the end of the count or
 * directly after a skip. Initialize must run before the total is set, because the new record
 * depends on the values it stores.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The scores of an all-out battle, one below the other. It fills the column that it is put into.</summary>
public sealed class AllOutBattleResultView : BaseView
{
    /// <summary>
    /// The presenter goes through these in the order of their numbers, so the total must keep the
    /// highest one to come last.
    /// </summary>
    public enum SCORE_TYPE
    {
        Time = 0,
        HP = 1,
        Difficult = 2,
        Total = 3,
    }

    /// <summary>
    /// The same for large and small scores, so that large ones count faster.
    /// </summary>
    const float DRUM_ROLL_TIME = .7f;
    readonly RollingScore _timeScore = Score(44);
    readonly RollingScore _hpScore = Score(44);
    readonly RollingScore _difficultyScore = Score(44);
    readonly RollingScore _totalScore = Score(68);
    readonly Badge _newRecordObj = Ui.Badge("新記録");
    readonly Label _mockMessageObj = Ui.Text(Type.Caption, "練習なので記録には残りません。");

    /// <summary>The score that is counting up, or was the last to do so.</summary>
    RollingScore _rolling;
    long _beforeScore;
    bool _canShowNewRecord;
    bool _isSkipped;

    public AllOutBattleResultView()
    {
        // Gives IsEndAnimationPart and AnimationSkip a score to ask before the first count starts.
        _rolling = _timeScore;
        var total = Line(Type.Question with { Wrap = false }, "合計", _newRecordObj.Hidden(), _totalScore.Label.Grow()).High(148);
        total.Tint = Palette.Gold.Light(.62f);
        this.With(new VerticalGroup { Spacing = 24, Align = LayoutAlign.MiddleCenter })
            .Put(
                Line(Type.Heading, "タイム", _timeScore.Label.Grow()),
                Line(Type.Heading, "敵のHP", _hpScore.Label.Grow()),
                Line(Type.Heading, "難易度", _difficultyScore.Label.Grow()),
                total,
                _mockMessageObj.Hidden()
            )
            .FillAcross();
    }

    /// <summary>Whether the player can go on. The total may still be counting up.</summary>
    public bool IsEndAnimation => _isSkipped || _difficultyScore.HasEnded;

    /// <summary>Whether the current score has been counted up.</summary>
    public bool IsEndAnimationPart => _rolling.HasEnded;

    static RollingScore Score(float size) => new(Type.Number with { Size = size }, TextAlign.MiddleRight);

    /// <summary>
    /// The parts follow the name from left to right. The number's label takes up the remaining
    /// width and is aligned right, so the numbers line up below each other.
    /// </summary>
    static Card Line(TextStyle style, string name, params ReadOnlySpan<SceneObject> parts) =>
        Ui.Card().Holding(Ui.Row([Ui.Text(style, name, TextAlign.MiddleLeft), .. parts]).Gap(24)).High(104);

    /// <param name="currentTotalScore">The best score before this battle.</param>
    public void Initialize(long currentTotalScore, bool canShowNewRecord, bool isMock) =>
        (_beforeScore, _canShowNewRecord, _mockMessageObj.Object.Active) = (currentTotalScore, canShowNewRecord, isMock);

    public Label GetLabelByScoreType(SCORE_TYPE scoreType) => RollingOf(scoreType).Label;

    RollingScore RollingOf(SCORE_TYPE scoreType) =>
        scoreType switch
        {
            SCORE_TYPE.Time => _timeScore,
            SCORE_TYPE.HP => _hpScore,
            SCORE_TYPE.Difficult => _difficultyScore,
            _ => _totalScore,
        };

    public void DrumRollScore(long score, SCORE_TYPE scoreType)
    {
        _rolling = RollingOf(scoreType);
        // A score of 0 gets no counting time. SetScore runs at the end to show the exact value
        // and, for the total, to decide on the badge.
        _rolling.Roll(score, score == 0 ? 0 : DRUM_ROLL_TIME).OnComplete(() => SetScore(score, scoreType));
    }

    public void SetScore(long score, SCORE_TYPE scoreType)
    {
        RollingOf(scoreType).Show(score);
        // The total must exceed the old best: with a best of 5000, a total of 5000 shows no badge
        // and 5001 does, provided that records may be shown.
        if (scoreType == SCORE_TYPE.Total)
            _newRecordObj.Object.Active = _canShowNewRecord && _beforeScore < score;
    }

    public void AnimationSkip()
    {
        // Makes IsEndAnimation true even if the difficulty score hasn't been counted. Only the
        // current count is stopped here; the presenter sets the values.
        _isSkipped = true;
        _rolling.Skip();
    }
}
