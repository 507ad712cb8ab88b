using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>The scores of an all-out battle, one below the other. It fills the column that it is put into.</summary>
public sealed class AllOutBattleResultView : BaseView
{
    public enum SCORE_TYPE
    {
        Time = 0,
        HP = 1,
        Difficult = 2,
        Total = 3,
    }

    const float DRUM_ROLL_TIME = .7f;
    readonly Label _timeScoreText = Score(44);
    readonly Label _hpScoreText = Score(44);
    readonly Label _difficultyScoreText = Score(44);
    readonly Label _totalScoreText = Score(68);
    readonly Badge _newRecordObj = Ui.Badge("新記録");
    readonly Label _mockMessageObj = Ui.Text(Type.Caption, "練習なので記録には残りません。");
    Tween? _drumRollTween;
    long _beforeScore;
    bool _canShowNewRecord;

    public AllOutBattleResultView()
    {
        var total = Line(Type.Question with { Wrap = false }, "合計", _newRecordObj.Hidden(), _totalScoreText.Grow()).High(148);
        total.Tint = Palette.Gold.Light(.62f);
        this.With(new VerticalGroup { Spacing = 24, Align = LayoutAlign.MiddleCenter })
            .Put(
                Line(Type.Heading, "タイム", _timeScoreText.Grow()),
                Line(Type.Heading, "敵のHP", _hpScoreText.Grow()),
                Line(Type.Heading, "難易度", _difficultyScoreText.Grow()),
                total,
                _mockMessageObj.Hidden()
            )
            .FillAcross();
    }

    /// <summary>Whether the player can go on. The total may still be counting up.</summary>
    public bool IsEndAnimation { get; private set; }

    /// <summary>Whether the current score has been counted up.</summary>
    public bool IsEndAnimationPart { get; private set; }

    static Label Score(float size) => Ui.Text(Type.Number with { Size = size }, "0", TextAlign.MiddleRight);

    static Card Line(TextStyle style, string name, params ReadOnlySpan<SceneObject> parts) =>
        Ui.Card().Holding(Ui.Row([Ui.Text(style, name, TextAlign.MiddleLeft), .. parts]).Gap(24)).High(104);

    /// <param name="currentTotalScore">The best score before this battle.</param>
    public void Initialize(long currentTotalScore, bool canShowNewRecord, bool isMock)
    {
        (_drumRollTween, _beforeScore, _canShowNewRecord, IsEndAnimation) = (null, currentTotalScore, canShowNewRecord, false);
        (_newRecordObj.Object.Active, _mockMessageObj.Object.Active) = (false, isMock);
        foreach (var type in Enum.GetValues<SCORE_TYPE>())
            GetLabelByScoreType(type).Text = "0";
    }

    public Label GetLabelByScoreType(SCORE_TYPE scoreType) =>
        scoreType switch
        {
            SCORE_TYPE.Time => _timeScoreText,
            SCORE_TYPE.HP => _hpScoreText,
            SCORE_TYPE.Difficult => _difficultyScoreText,
            _ => _totalScoreText,
        };

    public void DrumRollScore(long score, SCORE_TYPE scoreType)
    {
        IsEndAnimationPart = false;
        var label = GetLabelByScoreType(scoreType);
        _drumRollTween = Tweens
            .To(static () => 0f, share => label.Text = $"{(long)(score * (double)share):N0}", 1, score == 0 ? 0 : DRUM_ROLL_TIME)
            .With(this)
            .OnComplete(() =>
            {
                SetScore(score, scoreType);
                (IsEndAnimationPart, _drumRollTween) = (true, null);
                IsEndAnimation |= scoreType == SCORE_TYPE.Difficult;
            });
    }

    public void SetScore(long score, SCORE_TYPE scoreType)
    {
        GetLabelByScoreType(scoreType).Text = $"{score:N0}";
        if (scoreType == SCORE_TYPE.Total)
            _newRecordObj.Object.Active = _canShowNewRecord && _beforeScore < score;
    }

    public void AnimationSkip()
    {
        _drumRollTween?.Complete();
        IsEndAnimation = true;
        Stage.Current.Input.RenewFront();
    }
}
