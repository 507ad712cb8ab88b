using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A frame with a white rim for a landscape, a banner or a portrait. Clips its content at the edge.</summary>
public sealed class PictureFrame : Graphic
{
    readonly float _radius;

    public PictureFrame(float radius)
    {
        _radius = radius;
        Object.Add(new ClipBox { Radius = radius });
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(
            canvas,
            box,
            (_radius, "window"),
            24,
            (c, r) =>
            {
                // White up to the picture's edge, so that no dark line shows around a light picture.
                c.Sticker(Shape.Round(r, _radius), Ink.Fill(SKColors.White));
                c.DrawPath(Shape.Round(r.Grow(-1), _radius - 1), Ink.Fill(Palette.Night));
            },
            Color,
            alpha
        );
}
