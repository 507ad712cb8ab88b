using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>More life than one bar holds: the bar that is being emptied lies on the next, and a number tells how many there are.</summary>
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
        // "×" would multiply the life that stands beside it.
        _stack = Ui.Row(_stackLabel, Ui.Text(Type.Caption, "本")).Gap(4);
        var bars = new LayoutElement().Put(_stockGauge.Placed(static p => p.Stretch()), _gauge.Placed(static p => p.Stretch()));
        var lines = Ui.Column(
                Ui.Field(Ui.Text(Type.Heading, "HP", TextAlign.MiddleLeft), _hpValueLabel).FillAcross(),
                bars.FillAcross().High(28)
            )
            .Gap(8);
        this.Put(Ui.Card().Holding(Ui.Row(_attributeIcon.Sized(64, 64), lines.Grow(), _stack).Gap(20)).Placed(static p => p.Stretch()));
    }

    /// <summary>How many bars still hold life, and how full the upper one is.</summary>
    public static (int Count, float Fill) BarsOf(long currentHP, long valuePerOneGauge)
    {
        var count = (currentHP + valuePerOneGauge - 1) / valuePerOneGauge;
        return ((int)count, count == 0 ? 0 : (float)(currentHP - valuePerOneGauge * (count - 1)) / valuePerOneGauge);
    }

    /// <param name="valuePerOneGauge">0 when one bar holds everything.</param>
    public void Initialize(EnemyUnitMaster? enemyUnitMaster, long currentHP, long maxHP, int valuePerOneGauge)
    {
        var (count, fill) = BarsOf(currentHP, valuePerOneGauge > 0 ? valuePerOneGauge : Math.Max(1, maxHP));
        (_gauge.Value, _gauge.Hue, _stockGauge.Hue) = (fill, _hues[count % _hues.Length], _hues[(count + _hues.Length - 1) % _hues.Length]);

        // The bar below is seen where the upper one has run out.
        _gauge.Alpha = count > 1 ? 0 : 1;
        _stockGauge.Object.Active = _stack.Object.Active = count > 1;
        (_stackLabel.Text, _hpValueLabel.Text) = ($"{count}", $"{currentHP} / {maxHP}");
        _attributeIcon.SetActive(enemyUnitMaster is not null);
        if (enemyUnitMaster is not null)
            _attributeIcon.SetImage(enemyUnitMaster.ElementType);
    }
}
