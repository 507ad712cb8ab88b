/*
 * Shows four score cards and counts them up in the order of SCORE_TYPE. Initialize resets the
 * state, then PlayDrumRollScore runs one tween after the other, writing the texts as it goes.
 * AnimationSkip may interrupt it: it sets the skip flag, completes the running tween and writes
 * the final scores. Both ways finish in End, which sets IsEndAnimation and decides on the record
 * badge.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;

namespace Tarvo.View.Battle;

/// <summary>The scores of an all-out battle, counted out one after the other.</summary>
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
    /// <summary>
    /// The order has to match the values of SCORE_TYPE, which index the labels made from these
    /// names.
    /// </summary>
    static readonly string[] _names = ["タイム", "てきの 体力", "難易度", "合計"];

    readonly Label[] _scoreTexts = [.. _names.Select(static _ => Ui.Text(Type.Number with { Size = 40 }, "0", TextAlign.MiddleRight))];
    readonly Badge _newRecordObj = Ui.Badge("新記録");
    readonly Label _mockMessageObj = Ui.Text(Type.Note, "練習なので 記録には のこりません。");
    Tween? _drumRollTween;
    /// <summary>
    /// The total to beat, as it was before this battle.
    /// </summary>
    long _beforeScore;
    bool _canShowNewRecord;
    bool _skipActive;

    public AllOutBattleResultView()
    {
        for (var i = 0; i < _names.Length; i++)
        {
            var name = Ui.Text(i == 3 ? Type.Question : Type.Heading, _names[i], TextAlign.MiddleLeft);
            var card = Ui.Card(name.Spot(36, 0, 320, 104), _scoreTexts[i].Spot(380, 0, 436, 104));
            this.Put(card.Spot(0, 20 + i * 124, 852, 104));
        }
        _newRecordObj.Spot(690, 376, 150, 42);
        _mockMessageObj.Spot(0, 530, 852, 40);
        this.Put(_newRecordObj, _mockMessageObj);
    }

    public bool IsEndAnimation { get; private set; }

    public void Initialize(long currentTotalScore, bool canShowNewRecord, bool isMock)
    {
        (_beforeScore, _canShowNewRecord, _skipActive, IsEndAnimation) = (currentTotalScore, canShowNewRecord, false, false);
        _newRecordObj.Object.Active = false;
        _mockMessageObj.Object.Active = isMock;
        foreach (var text in _scoreTexts)
            text.Text = "0";
    }

    static long ScoreOf(ScoreDetailDTO scores, SCORE_TYPE type) =>
        type switch
        {
            SCORE_TYPE.Time => scores.BattleTotalTimeScore,
            SCORE_TYPE.HP => scores.EnemyHpScore,
            SCORE_TYPE.Difficult => scores.ClearScore,
            _ => scores.TotalScore,
        };

    public async Task PlayDrumRollScore(ScoreDetailDTO scores)
    {
        foreach (var type in Enum.GetValues<SCORE_TYPE>())
        {
            // A skip completes the tween awaited below, so the loop comes back here and must stop,
            // or it would count the next score from 0 again.
            if (_skipActive)
                return;
            var (score, share) = (ScoreOf(scores, type), 0f);
            // Goes from 0 to 1 as a share of the score. A score of 0 gets no duration, so it does
            // not hold up the next one.
            _drumRollTween = Tweens
                .To(
                    () => share,
                    value =>
                    {
                        share = value;
                        // The product is taken in double because a float would distort large
                        // scores: 123,456,789 would end as 123,456,792.
                        SetScore((long)(score * (double)value), type);
                    },
                    1,
                    score == 0 ? 0 : DRUM_ROLL_TIME
                )
                .With(this);
            await _drumRollTween.ToTask(Gone);
        }
        End(scores);
    }

    public void AnimationSkip(ScoreDetailDTO scores)
    {
        _skipActive = true;
        // The tween is completed before the final texts are written, so its last step cannot
        // overwrite them.
        _drumRollTween?.Complete();
        foreach (var type in Enum.GetValues<SCORE_TYPE>())
            SetScore(ScoreOf(scores, type), type);
        End(scores);
    }

    void SetScore(long score, SCORE_TYPE type) => _scoreTexts[(int)type].Text = $"{score:N0}";

    /// <summary>
    /// Can run twice, when the skip comes during the last score; both runs give the same result.
    /// </summary>
    void End(ScoreDetailDTO scores)
    {
        IsEndAnimation = true;
        // Equalling the earlier total is no record; it has to be exceeded.
        _newRecordObj.Object.Active = _canShowNewRecord && _beforeScore < scores.TotalScore;
    }
}
