using Mirel.Engine;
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
        _label = new Label(text, Type.Heading with { Size = 28 });
        _label.Place.Stretch(16, 0, 16, 0);
        this.Put(_label);
        ShowValue(toggle.IsOn, true);
    }

    public Label Label => _label;

    protected override void ShowValue(bool isOn, bool isFirst) => _label.Color = isOn ? Palette.Plum : SKColors.White.Fade(.9f);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var isOn = IsOn;
        PictureCache.Draw(
            canvas,
            box,
            (isOn, "tab"),
            24,
            (c, r) =>
            {
                var paint = isOn ? Ink.Down(r, SKColors.White, Palette.Paper) : Ink.Down(r, Palette.Dusk, Palette.Dusk.Deep(.5f));
                c.Sticker(Shape.Round(r, Math.Min(24, r.Height / 2)), paint, 5, 3);
                if (isOn)
                    c.DrawLine(r.MidX - 28, r.Bottom - 9, r.MidX + 28, r.Bottom - 9, Ink.Line(Palette.Coral, 6));
            },
            Color,
            alpha
        );
    }
}
