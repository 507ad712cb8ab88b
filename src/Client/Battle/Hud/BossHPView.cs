using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>The boss by name, and its life; where damage is ranked, the damage done to it instead.</summary>
public sealed class BossHPView : BaseView
{
    const float Width = 940;

    readonly Label _bossNameText = Ui.Text(Type.OnPicture with { Size = 30 }, align: TextAlign.MiddleLeft);

    public BossHPView()
    {
        Place.Sized(Width, 80);
        _bossNameText.Place.Pin(0, 1).At(30, 0).Sized(560, 40);
        HPGauge.Place.Pin(0, 0).At(0, 0);
        DamageRanking.Place.Pin(.5f, 0).At(0, -8);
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
    }

    public void SetBossName(string name) => _bossNameText.Text = name;
}
