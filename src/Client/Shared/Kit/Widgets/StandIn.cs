using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A placeholder with small stars for a picture that is slow to load. It fills its parent.</summary>
public sealed class StandIn : Graphic
{
    const float Step = 56;

    public StandIn()
    {
        TakesHits = false;
        Place.Stretch();
    }

    /// <summary>Returns false for signs in a line of text and for whole backdrops, which are better left blank.</summary>
    public static bool Suits(Place picture) => picture.Size is { X: >= 64 and < Screen.ReferenceWidth, Y: >= 64 };

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(canvas, box, "stand-in", 0, Paint, Color, alpha);

    static void Paint(SKCanvas c, SKRect r)
    {
        var sheet = Shape.Round(r, Math.Min(26, Math.Min(r.Width, r.Height) * .14f));
        c.ClipPath(sheet, antialias: true);
        c.DrawPath(sheet, Ink.Fill(Palette.Haze.Light(.5f).Fade(.35f)));
        var ink = Ink.Fill(SKColors.White.Fade(.55f));
        var (columns, rows) = ((int)(r.Width / Step / 2) + 1, (int)(r.Height / Step) + 1);
        for (var row = -rows; row <= rows; row++)
        for (var column = -columns; column <= columns; column++)
            c.DrawPath(Shape.Star(r.MidX + (column + (row & 1) / 2f) * Step, r.MidY + row * Step / 2, 9), ink);
    }
}
