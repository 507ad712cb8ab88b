using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A hollow in the paper in which a list lies, so that a short one leaves room for more rather than a blank.</summary>
public sealed class Tray : Graphic
{
    const float Radius = 28;
    const float StarStep = 120;

    public Tray() => TakesHits = false;

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(canvas, box, "tray", 0, Paint, Color, alpha);

    static void Paint(SKCanvas c, SKRect r)
    {
        var hollow = Shape.Round(r, Radius);
        c.Save();
        c.ClipPath(hollow, antialias: true);
        c.DrawRect(r, Ink.Fill(Palette.Crease.Deep(.1f)));
        c.DrawPath(Shape.Round(r with { Top = r.Top + 5, Bottom = r.Bottom + Radius }, Radius), Ink.Fill(Palette.Crease));
        for (var row = 0; row * StarStep / 2 < r.Height; row++)
        for (var x = r.Left + row % 2 * StarStep / 2; x < r.Right + StarStep / 2; x += StarStep)
            c.DrawPath(Shape.Star(x, r.Top + (row + .5f) * StarStep / 2, 11), Ink.Fill(Palette.Paper.Fade(.6f)));
        c.Restore();
    }
}
