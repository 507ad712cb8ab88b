/*
 * Draws a square box at the left of a toggle, with its label beside it. The constructor measures
 * the text and sizes the toggle to hold both. OnDraw reads IsOn and keeps separate cached pictures
 * for on and off.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A checkbox with its label.</summary>
sealed class CheckFace : ToggleFace
{
    const float Size = 44;

    public CheckFace(Toggle toggle, string text)
        : base(toggle)
    {
        toggle.Object.Add(this);
        var label = new Label(text, Type.Heading with { Align = TextAlign.MiddleLeft });
        label.Place.Stretch(Size + 16, 0, 0, 0);
        this.Put(label);
        // Box, gap and text: a label 120 wide gives 44 + 16 + 120 = 180.
        toggle.Place.Size = new(Size + 16 + label.PreferredWidth, 52);
    }

    /// <summary>
    /// There is nothing to animate or recolour here, since OnDraw picks the picture from IsOn.
    /// </summary>
    protected override void ShowValue(bool isOn, bool isFirst) { }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var isOn = IsOn;
        PictureCache.Draw(
            canvas,
            SKRect.Create(box.Left, box.MidY - Size / 2, Size, Size),
            (isOn, "check"),
            24,
            (c, r) =>
            {
                c.Sticker(Shape.Round(r, 13), Ink.Fill(isOn ? Palette.MintDeep.To(Palette.Mint, .5f) : Palette.Crease), 4, 2);
                if (isOn)
                    Sign.Draw(c, Sign.Check, r.MidX, r.MidY + 1, 32, SKColors.White);
            },
            Color,
            alpha
        );
    }
}
