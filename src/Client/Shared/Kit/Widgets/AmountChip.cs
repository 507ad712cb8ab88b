/*
 * Builds a pill that is itself a button and holds an icon, an amount, a gauge and a second, round
 * button at its right end. The constructor lays everything out once, from the given width and the
 * fixed height. After that, callers work with the exposed parts directly.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>An amount, with an optional gauge below it. The chip can be tapped, and so can its plus.</summary>
public sealed class AmountChip : Component
{
    const float Height = 60;

    public AmountChip(float width, bool hasGauge = false)
    {
        Button = Ui.Touchable(
            new Sticker("amount-chip", static (c, r) =>
                c.Sticker(Shape.Round(r, r.Height / 2), Ink.Down(r, Palette.Dusk.Deep(.4f), Palette.Night), 5, 4)
            )
        );
        Button.Place.Stretch();
        Plus = Ui.Touchable(new Sticker("amount-plus", static (c, r) => DrawPlus(c, r), 2), CustomButton.SE_TYPE.DECIDE);
        Plus.Place.Pin(1, .5f).At(0, 0).Sized(Height, Height);
        Icon.Place.Pin(0, .5f).At(8, 0).Sized(52, 52);
        // The left inset of 66 clears the icon, which ends at 8 + 52 = 60, and the right one
        // leaves room for the plus. With a gauge, the lower edge rises to 17.
        Amount.Place.Stretch(Height * 1.1f, hasGauge ? 17 : 0, Height, hasGauge ? 1 : 0);
        // Created even when it isn't wanted, only hidden, so Gauge is never null.
        Gauge = new Gauge(0, Palette.Mint).Hidden(!hasGauge);
        (Gauge.Place.AnchorMin, Gauge.Place.AnchorMax) = (default, new(1, 0));
        (Gauge.Place.OffsetMin, Gauge.Place.OffsetMax) = (new(Height * 1.1f, 10), new(-Height, 20));
        Button.Put(Icon.Named("Icon"), Amount.Named("Amount"), Gauge, Plus.Named("Plus"));
        this.Put(Button.Named("Chip")).Sized(width, Height);
    }

    public CustomButton Button { get; }
    public CustomButton Plus { get; }
    public Image Icon { get; } = new() { TakesHits = false };
    public Label Amount { get; } = Ui.Text(Type.Heading with { Size = 28, Color = SKColors.White }, "", TextAlign.MiddleRight);
    public Gauge Gauge { get; }

    static void DrawPlus(SKCanvas c, SKRect r)
    {
        c.DrawCircle(r.MidX, r.MidY, r.Height * .34f, Ink.Fill(Palette.Gold));
        Sign.Draw(c, Sign.Plus, r.MidX, r.MidY, r.Height * .42f, SKColors.White);
    }
}
