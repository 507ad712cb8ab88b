using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>A total that counts up to its new value.</summary>
public sealed class DamageRankingValueView : BaseView
{
    const float DRUM_ROLL_TIME = .6f;

    readonly Label _scoreText = Ui.Text(Type.Great with { Size = 56, Color = Palette.Gold }, "0", TextAlign.MiddleLeft);
    int _displayDamage;
    ValueTween<int>? _tween;

    public DamageRankingValueView()
    {
        _scoreText.Place.Stretch();
        this.Put(_scoreText).Sized(400, 66);
    }

    public void UpdateDamageValue(int currentDamage)
    {
        _tween?.Kill();
        _tween = Tweens.To(() => _displayDamage, Show, currentDamage, DRUM_ROLL_TIME).With(this);
    }

    void Show(int damage)
    {
        _displayDamage = damage;
        _scoreText.Text = $"{damage:N0}";
    }
}
