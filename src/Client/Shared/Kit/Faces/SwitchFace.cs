/*
 * Draws a switch as a track with a round knob that slides between its ends. ShowValue sets or
 * animates _at, and OnDraw turns it into the knob's place. Colours and signs follow IsOn instead,
 * so they don't wait for the knob to arrive.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

sealed class SwitchFace : ToggleFace
{
    /// <summary>
    /// The knob's place, from 0 at the left for off to 1 at the right for on.
    /// </summary>
    float _at;

    public SwitchFace(Toggle toggle)
        : base(toggle) => toggle.Object.Add(this);

    protected override void ShowValue(bool isOn, bool isFirst)
    {
        // The first value is applied at once, so a switch that starts on doesn't slide there.
        if (isFirst)
            _at = isOn ? 1 : 0;
        else
            Tweens.To(() => _at, v => Change(ref _at, v), isOn ? 1 : 0, .12f).Unscaled().With(Object);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var isOn = IsOn;
        PictureCache.Draw(
            canvas,
            box,
            (isOn, "switch"),
            24,
            (c, r) => c.Sticker(Shape.Round(r, r.Height / 2), Ink.Fill(isOn ? Palette.MintDeep.To(Palette.Mint, .5f) : Palette.Haze), 5, 2),
            Color,
            alpha
        );
        // The knob is as wide as the box is high: in a box of 100 by 50, an _at of 0.5 puts it 25
        // from the left.
        var knob = SKRect.Create(box.Left + (box.Width - box.Height) * _at, box.Top, box.Height, box.Height);
        PictureCache.Draw(
            canvas,
            knob,
            (isOn, "knob"),
            14,
            (c, r) =>
            {
                c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Height * .365f), Ink.Fill(Palette.Paper), 3, 2);
                Sign.Draw(c, isOn ? Sign.Check : Sign.Close, r.MidX, r.MidY, isOn ? 22 : 18, isOn ? Palette.MintDeep : Palette.Haze);
            },
            Color,
            alpha
        );
    }
}
