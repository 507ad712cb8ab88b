/*
 * Draws a notice that fits its text: a round sign on the left and a label beside it. Setting Text
 * also resizes the frame, whereas a text set directly on Label leaves the size as it was.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A short notice that needs no answer.</summary>
public sealed class ToastFrame : Graphic, ISizeSource
{
    readonly Label _label = new("", Type.Heading with { Size = 32, Color = SKColors.White, Align = TextAlign.MiddleLeft });
    readonly string _sign;
    readonly SKColor _hue;

    public ToastFrame(string text, string sign, SKColor hue)
    {
        (_sign, _hue) = (sign, hue);
        TakesHits = false;
        _label.Place.Stretch(98, 0, 52, 0);
        this.Put(_label);
        Text = text;
    }

    /// <summary>The label itself, for views that fill it.</summary>
    public Label Label => _label;

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Place.Sized(PreferredSize(0), 88);
        }
    }

    /// <summary>
    /// The 150 is the sum of the label's insets, 98 for the sign and 52 on the right. A text 400
    /// wide gives 550.
    /// </summary>
    public float PreferredSize(int axis) => axis == 1 ? 88 : Math.Min(1600, _label.PreferredWidth + 150);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(
            canvas,
            box,
            (_sign, _hue, "toast"),
            32,
            (c, r) =>
            {
                // The radius is half the height of 88, which makes the ends semicircles.
                c.Sticker(Shape.Round(r, 44), Ink.Down(r, Palette.Dusk.Deep(.3f), Palette.Night), 7, 8);
                c.DrawCircle(r.Left + 50, r.MidY, 27, Ink.Fill(_hue));
                Sign.Draw(c, _sign, r.Left + 50, r.MidY, 32, SKColors.White);
            },
            Color,
            alpha
        );
}
