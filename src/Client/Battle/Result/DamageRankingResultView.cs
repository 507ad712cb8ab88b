/*
 * Rolls the damage of a battle up to its final value on a large card, above a smaller card with
 * the best so far. Initialize has to come before DrumRollCurrentDamage, since the end of the roll
 * compares the damage with the best stored there.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The damage of a battle, and the player's best.</summary>
public sealed class DamageRankingResultView : BaseView
{
    const float DRUM_ROLL_TIME = 1.5f;

    readonly RollingScore _currentDamage = new(Type.Great with { Size = 110, Color = Palette.Gold });
    readonly Label _bestDamageText = Ui.Text(Type.Number with { Size = 44 }, align: TextAlign.MiddleRight);
    readonly Badge _newRecordObj = Ui.Badge("新記録");
    /// <summary>
    /// A copy from Initialize, so a new best that the presenter stores during the roll doesn't
    /// spoil the comparison at its end.
    /// </summary>
    long _bestScore;

    public DamageRankingResultView()
    {
        _newRecordObj.Hidden().Floating().Place.Pin(1, 1).At(-24, 16).Sized(130, 42);
        var damage = Ui.Card()
            .Holding(
                Ui.Column(
                    Ui.Glyph(Sign.Sword, 88, Palette.CoralDeep),
                    Ui.Text(Type.Question, "与えたダメージ"),
                    _currentDamage.Label.High(150).FillAcross()
                )
            )
            .Put(_newRecordObj);
        damage.Tint = Palette.Gold.Light(.62f);
        var best = Ui.Card().Holding(Ui.Row(Ui.Text(Type.Heading, "これまでの最高"), _bestDamageText.Grow()));
        this.With(new VerticalGroup { Spacing = 24 }).Put(damage.Grow(), best.High(120)).FillAcross();
    }

    public bool IsEndAnimation => _currentDamage.HasEnded;

    public void Initialize(long bestScore) => (_bestScore, _bestDamageText.Text) = (bestScore, $"{bestScore:N0}");

    /// <summary>
    /// The badge waits for the end of the roll. An equal score is no record: with a best of 5000,
    /// 5000 leaves the badge hidden and 5001 shows it.
    /// </summary>
    public void DrumRollCurrentDamage(int currentDamage) =>
        _currentDamage.Roll(currentDamage, DRUM_ROLL_TIME).OnComplete(() => _newRecordObj.Object.Active = _bestScore < currentDamage);

    public void AnimationSkip() => _currentDamage.Skip();
}
