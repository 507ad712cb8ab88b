using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>An HP gauge of several bars. The one that is being emptied covers the next, and a number shows how many are left.</summary>
public sealed class BossHPGaugeView : BaseView
{
    static readonly SKColor[] _hues = [Palette.Coral, Palette.Gold, Palette.Mint, Element.Blue.Hue(), Element.Purple.Hue()];

    readonly Gauge _gauge = new();
    readonly Gauge _stockGauge = new(1);
    readonly Label _stackLabel = Ui.Text(Type.Number with { Size = 36, Color = Palette.GoldDeep });
    readonly Label _hpValueLabel = Ui.Text(Type.Number);
    readonly ElementTypeIconView _attributeIcon = new();
    readonly HorizontalGroup _stack;

    public BossHPGaugeView()
    {
        // No "×" here: it would seem to multiply the HP next to it.
        _stack = Ui.Row(_stackLabel, Ui.Text(Type.Caption, "本")).Gap(4);
        var bars = new LayoutElement().Put(_stockGauge.Placed(static p => p.Stretch()), _gauge.Placed(static p => p.Stretch()));
        var lines = Ui.Column(
                Ui.Field(Ui.Text(Type.Heading, "HP", TextAlign.MiddleLeft), _hpValueLabel).FillAcross(),
                bars.FillAcross().High(28)
            )
            .Gap(8);
        this.Put(Ui.Card().Holding(Ui.Row(_attributeIcon.Sized(64, 64), lines.Grow(), _stack).Gap(20)).Placed(static p => p.Stretch()));
    }

    /// <summary>Returns how many bars aren't empty, and how full the top one is, from 0 to 1.</summary>
    public static (int Count, float Fill) BarsOf(long currentHP, long valuePerOneGauge)
    {
        var count = (currentHP + valuePerOneGauge - 1) / valuePerOneGauge;
        return ((int)count, count == 0 ? 0 : (float)(currentHP - valuePerOneGauge * (count - 1)) / valuePerOneGauge);
    }

    /// <param name="valuePerOneGauge">The HP per bar; 0 if one bar holds everything.</param>
    public void Initialize(EnemyUnitMaster? enemyUnitMaster, long currentHP, long maxHP, int valuePerOneGauge)
    {
        var (count, fill) = BarsOf(currentHP, valuePerOneGauge > 0 ? valuePerOneGauge : Math.Max(1, maxHP));
        (_gauge.Value, _gauge.Hue, _stockGauge.Hue) = (fill, _hues[count % _hues.Length], _hues[(count + _hues.Length - 1) % _hues.Length]);

        // Hide the top gauge's background, so that the bar below is visible where the top one is empty.
        _gauge.Alpha = count > 1 ? 0 : 1;
        _stockGauge.Object.Active = _stack.Object.Active = count > 1;
        (_stackLabel.Text, _hpValueLabel.Text) = ($"{count}", $"{currentHP} / {maxHP}");
        _attributeIcon.SetActive(enemyUnitMaster is not null);
        if (enemyUnitMaster is not null)
            _attributeIcon.SetImage(enemyUnitMaster.ElementType);
    }
}
