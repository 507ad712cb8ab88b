/*
 * Draws a burst of rays with a soft glow in the middle, in one hue. Of wraps Draw in a sticker,
 * and Draw takes its measures from the rectangle it is given.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Rays to scale and rotate behind something that is presented in glory.</summary>
static class Sunburst
{
    public const int Beams = 12;

    /// <summary>
    /// Larger bursts are drawn less finely: 720 gives 450 / 720 = 0.625, while 450 and below give
    /// 1.
    /// </summary>
    public static Sticker Of(SKColor hue, float size = 720) =>
        new Sticker(("sunburst", hue), (c, r) => Draw(c, r, hue), 0) { Fineness = Math.Min(1, 450 / size) }
            .Sized(size, size)
            .Named("Rays");

    static void Draw(SKCanvas c, SKRect r, SKColor hue)
    {
        var (middle, radius) = (new SKPoint(r.MidX, r.MidY), r.Width / 2);
        c.DrawCircle(middle, radius * .6f, Ink.Glow(middle, radius * .6f, hue.Fade(.6f), hue.Fade(0)));
        c.DrawPath(Shape.Rays(middle, radius, Beams), Ink.Glow(middle, radius, hue.Fade(.9f), hue.Fade(.5f), hue.Fade(0)));
    }
}
