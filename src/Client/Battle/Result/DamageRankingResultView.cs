using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>How much damage the battle did.</summary>
public sealed class DamageRankingResultView : BaseView
{
    const float DRUM_ROLL_TIME = 1.5f;

    readonly Label _currentDamageText = Ui.Text(Type.Great with { Size = 110, Color = Palette.Gold }, "0");
    readonly Label _bestDamageText = Ui.Text(Type.Heading);
    readonly Badge _newRecordObj = Ui.Badge("新記録");
    long _bestScore;
    ValueTween<int>? _tween;
    int _shown;

    public DamageRankingResultView()
    {
        var title = Ui.Text(Type.Question, "あたえた ダメージ");
        title.Place.Pin(.5f, .5f).At(0, 110).Sized(800, 60);
        _currentDamageText.Place.Pin(.5f, .5f).Sized(840, 150);
        _bestDamageText.Place.Pin(.5f, .5f).At(0, -120).Sized(800, 48);
        _newRecordObj.Place.At(260, 110);
        this.Put(title, _currentDamageText, _bestDamageText, _newRecordObj.Hidden());
    }

    public bool IsEndAnimation { get; private set; }

    public void Initialize(long bestScore)
    {
        (IsEndAnimation, _bestScore, _newRecordObj.Object.Active) = (false, bestScore, false);
        (_currentDamageText.Text, _bestDamageText.Text) = ("0", $"これまでの さいこう  {bestScore:N0}");
    }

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
            .OnComplete(() => (IsEndAnimation, _newRecordObj.Object.Active) = (true, _bestScore < currentDamage));

    public void AnimationSkip() => _tween?.Complete();
}
