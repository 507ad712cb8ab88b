/*
 * Arranges the boss's name, HP gauge, damage value and release condition in one block. Initialize
 * chooses between gauge and damage, and moves the name to suit: above the bar, or to the left of
 * the damage.
 */
namespace Tarvo.View.Battle;

/// <summary>The boss's name and its HP; in a damage ranking, the damage dealt to it instead.</summary>
public sealed class BossHPView : BaseView
{
    const float Width = 940;
    const float NameWidth = 560;

    readonly Label _bossNameText = Ui.Text(Type.OnPicture with { Size = 30 });

    public BossHPView()
    {
        Place.Sized(Width, 80);
        _bossNameText.Place.Sized(NameWidth, 40);
        HPGauge.Place.Pin(0, 0).At(0, 0);
        // In a ranking, the name field starts at -40 and is 560 wide, so it ends at 520. The
        // damage starts at 540, which leaves a gap of 20.
        DamageRanking.Place.Pin(0, .5f).At(NameWidth - 20, 0);
        BuffReleaseCondition.Place.Pin(.5f, 0).At(120, -58);
        this.Put(_bossNameText, HPGauge, DamageRanking, BuffReleaseCondition);
    }

    public UnitHPGaugeView HPGauge { get; } = new(Width, 24, isBoss: true);
    public DamageRankingValueView DamageRanking { get; } = new();
    public BuffReleaseConditionView BuffReleaseCondition { get; } = new();

    public void Initialize(string name, bool isDamageRanking)
    {
        (HPGauge.Object.Active, DamageRanking.Object.Active) = (!isDamageRanking, isDamageRanking);
        SetBossName(name);
        // Above the bar, or beside the damage.
        if (isDamageRanking)
            _bossNameText.Place.Pin(0, .5f).At(-40, 0);
        else
            _bossNameText.Place.Pin(0, 1).At(30, 0);
        // Beside the damage, the name is aligned to the right, so that a short name still ends
        // next to the number.
        _bossNameText.Align = isDamageRanking ? TextAlign.MiddleRight : TextAlign.MiddleLeft;
    }

    public void SetBossName(string name) => _bossNameText.Text = name;
}
