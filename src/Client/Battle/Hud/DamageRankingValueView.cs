/*
 * Shows the total damage as a rolling number, whose label fills the view.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A total that counts up to its new value.</summary>
public sealed class DamageRankingValueView : BaseView
{
    const float DRUM_ROLL_TIME = .6f;

    readonly RollingScore _score = new(Type.Great with { Size = 56, Color = Palette.Gold }, TextAlign.MiddleLeft);

    public DamageRankingValueView()
    {
        _score.Label.Place.Stretch();
        this.Put(_score.Label).Sized(400, 66);
    }

    /// <summary>
    /// Takes the new total, not the increase; a roll is given .6 s however large the change is.
    /// </summary>
    public void UpdateDamageValue(int currentDamage) => _score.Roll(currentDamage, DRUM_ROLL_TIME);
}
