using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A hollow in the paper for a list, so that a short one seems to have room for more rather than leave a blank.</summary>
public sealed class Tray : Graphic
{
    const float Radius = 28;
    const float StarStep = 120;
    const float StarSize = 11;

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
        // Only whole stars: halves along the edge would look like a perforation.
        for (var (y, row) = (r.Top + StarStep / 4, 0); y < r.Bottom - StarSize * 1.5f; y += StarStep / 2, row++)
        for (var x = r.Left + StarStep * (row % 2 + .5f) / 2; x < r.Right - StarSize * 1.5f; x += StarStep)
            c.DrawPath(Shape.Star(x, y, StarSize), Ink.Fill(Palette.Paper.Fade(.6f)));
        c.Restore();
    }
}
