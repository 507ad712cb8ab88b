using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A score that is counted up, above the best one so far.</summary>
public sealed class ScoreResultView : BaseView
{
    const float DRUM_ROLL_TIME = 1.4f;

    // The tween counts in units of 10,000.
    const float LONG_TO_FLOAT_SCALE_FOR_TWEEN = .0001f;
    const float FLOAT_TO_LONG_SCALE_FOR_TWEEN = 10000;

    readonly Label _currentScoreText = Ui.Text(Type.GreatNumber with { Size = 140 });
    readonly Label _bestScoreText = Ui.Text(Type.Number);
    readonly CanvasGroup _newRecord = new CanvasGroup().Named("NewRecord");
    Tween? _tween;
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
                _currentScoreText.Around(0, 20, 860, 170),
                Ui.Card().Holding(Ui.Field("これまでのベスト", _bestScoreText)).Around(0, -135, 520, 84),
                _newRecord.Around(290, 150, 0, 0).Put(new ParticleSystem(confetti), Ui.Letters("新記録！", 68, 5, Palette.Coral))
            );
    }

    public bool IsEndAnimation { get; private set; }

    public void Initialize(long bestScore)
    {
        (_tween, _bestScore, IsEndAnimation) = (null, bestScore, false);
        (_currentScoreText.Text, _bestScoreText.Text, _newRecord.Object.Active) = ("0", $"{bestScore:N0}", false);
    }

    public void DrumRollCurrentScore(long currentScore)
    {
        var roll = Watch.Every(.07f).Subscribe(_ => this.PlaySound("count").Forget()).AddTo(this);
        _tween = Tweens
            .To(static () => 0f, Show, currentScore * LONG_TO_FLOAT_SCALE_FOR_TWEEN, DRUM_ROLL_TIME)
            .With(this)
            .OnComplete(() =>
            {
                roll.Dispose();
                Finish(currentScore);
            });

        void Show(float value) => _currentScoreText.Text = $"{Math.Min(currentScore, (long)(value * FLOAT_TO_LONG_SCALE_FOR_TWEEN)):N0}";
    }

    public void AnimationSkip()
    {
        _tween?.Complete();
        Stage.Current.Input.RenewFront();
    }

    void Finish(long score)
    {
        (_currentScoreText.Text, _newRecord.Object.Active, IsEndAnimation) = ($"{score:N0}", _bestScore < score, true);
        _currentScoreText.Pop();
        _newRecord.Fall();
        this.PlaySound(_bestScore < score ? "levelup" : "star").Forget();
    }
}
