using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Rays to be scaled and turned behind something that arrives in glory.</summary>
static class Sunburst
{
    public static Sticker Of(SKColor hue) =>
        new Sticker(("sunburst", hue), (c, r) =>
            c.DrawPath(Shape.Star(r.MidX, r.MidY, r.Width / 2, 14, .62f), Ink.Glow(new(r.MidX, r.MidY), r.Width / 2, hue, hue.Fade(0)))
        )
        {
            Fineness = .5f,
        }.Sized(600, 600);
}
