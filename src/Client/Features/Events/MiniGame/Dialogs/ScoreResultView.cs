/*
 * Rolls a number up to the score of a run and then celebrates it. Initialize has to come first,
 * because the best score it stores decides whether the run is a record. DrumRollCurrentScore
 * starts the roll together with a ticking sound, and Finish runs when the roll completes.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A score that is counted up, above the best one so far.</summary>
public sealed class ScoreResultView : BaseView
{
    const float DRUM_ROLL_TIME = 1.4f;

    readonly RollingScore _currentScore = new(Type.GreatNumber with { Size = 140 });
    readonly Label _bestScoreText = Ui.Text(Type.Number);
    readonly CanvasGroup _newRecord = new CanvasGroup().Named("NewRecord");
    long _bestScore;

    public ScoreResultView()
    {
        var confetti = new ParticleStyle
        {
            Burst = 50,
            Life = 1.4f,
            Speed = 800,
            Colors = [Palette.Coral, Palette.Gold, Palette.Mint],
            Shape = Shape.Star(0, 0, .5f),
        };
        this.Sized(900, 400)
            .Put(
                Ui.Figure(Cast.Pukuri, 150).Placed(static p => p.At(-370, -190)).Breathing(),
                Ui.Text(Type.Caption, "今回のスコア").Around(0, 150, 400, 40),
                _currentScore.Label.Around(0, 20, 860, 170),
                Ui.Card().Holding(Ui.Field("これまでのベスト", _bestScoreText)).Around(0, -135, 520, 84),
                _newRecord.Around(290, 150, 0, 0).Put(new ParticleSystem(confetti), Ui.Letters("新記録！", 68, 5, Palette.Coral))
            );
    }

    public bool IsEndAnimation => _currentScore.HasEnded;

    /// <summary>
    /// The record sign stays hidden until Finish, so that it does not give the result away early.
    /// </summary>
    public void Initialize(long bestScore) =>
        (_bestScore, _bestScoreText.Text, _newRecord.Object.Active) = (bestScore, $"{bestScore:N0}", false);

    public void DrumRollCurrentScore(long currentScore)
    {
        // One tick every 0.07 s makes about 20 over the 1.4 s roll. AddTo stops the ticking if the
        // view goes away before the roll completes.
        var ticking = Watch.Every(.07f).Subscribe(_ => this.PlaySound("count").Forget()).AddTo(this);
        _currentScore
            .Roll(currentScore, DRUM_ROLL_TIME)
            .OnComplete(() =>
            {
                ticking.Dispose();
                // Only a higher score is a record: with a best of 1000, a score of 1000 is none
                // and 1001 is one.
                Finish(isRecord: _bestScore < currentScore);
            });
    }

    public void AnimationSkip() => _currentScore.Skip();

    void Finish(bool isRecord)
    {
        _newRecord.Object.Active = isRecord;
        _currentScore.Label.Pop();
        _newRecord.Fall();
        this.PlaySound(isRecord ? "levelup" : "star").Forget();
    }
}
