/*
 * Draws a tab as a cached sticker beneath its text label. The base class compares the toggle's
 * value in each frame; on a change it calls ShowValue, which recolours the label, then repaints,
 * so that OnDraw picks the picture for the new state.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

sealed class TabFace : ToggleFace
{
    readonly Label _label;

    public TabFace(Toggle toggle, string text)
        : base(toggle)
    {
        toggle.Object.Add(this);
        _label = new Label(text, Type.Heading with { Size = 28, Folds = true });
        _label.Place.Stretch(16, 0, 16, 0);
        this.Put(_label);
        ShowValue(toggle.IsOn, true);
    }

    public Label Label => _label;

    protected override void ShowValue(bool isOn, bool isFirst) =>
        _label.Style = _label.Style with
        {
            Color = isOn ? SKColors.White : Palette.Plum,
            RimColor = isOn ? Palette.CoralDeep.Deep(.15f) : null,
        };

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        // Copied to a local because the painting below may run later, on another core: the picture
        // must match the state in its cache key.
        var isOn = IsOn;
        PictureCache.Draw(
            canvas,
            box,
            (isOn, "tab"),
            24,
            (c, r) =>
            {
                // A tab 68 high gets corners of 24; one 40 high gets 20, half its height.
                var shape = Shape.Round(r, Math.Min(24, r.Height / 2));
                if (isOn)
                    c.Sticker(shape.Plus(Pointer(r)), Ink.Down(r, Palette.Coral, Palette.CoralDeep), 5, 3);
                else
                    c.Sticker(shape, Ink.Fill(Palette.Haze.Light(.62f)), 3, 2);
            },
            Color,
            alpha
        );
    }

    /// <summary>The arrow from the chosen tab to its page.</summary>
    static SKPath Pointer(SKRect r) =>
        Shape.Make(b => b.AddPoly([new(r.MidX - 14, r.Bottom - 2), new(r.MidX, r.Bottom + 9), new(r.MidX + 14, r.Bottom - 2)], true));
}
