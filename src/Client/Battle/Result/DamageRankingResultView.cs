using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>How much damage the battle did.</summary>
public sealed class DamageRankingResultView : BaseView
{
    const float DRUM_ROLL_TIME = 1.5f;

    readonly Label _currentDamageText = Ui.Text(Type.Great with { Size = 110, Color = Palette.Gold }, "0");
    ValueTween<int>? _tween;
    int _shown;

    public DamageRankingResultView()
    {
        var title = Ui.Text(Type.Question, "あたえた ダメージ");
        title.Place.Pin(.5f, .5f).At(0, 110).Sized(800, 60);
        _currentDamageText.Place.Pin(.5f, .5f).Sized(840, 150);
        this.Put(title, _currentDamageText);
    }

    public bool IsEndAnimation { get; private set; }

    public void Initialize() => (IsEndAnimation, _currentDamageText.Text) = (false, "0");

    public void DrumRollCurrentDamage(int currentDamage) =>
        _tween = Tweens
            .To(
                () => _shown,
                value =>
                {
                    _shown = value;
                    _currentDamageText.Text = $"{value:N0}";
                },
                currentDamage,
                DRUM_ROLL_TIME
            )
            .With(this)
            .OnComplete(() => IsEndAnimation = true);

    public void AnimationSkip() => _tween?.Complete();
}
