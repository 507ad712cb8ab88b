/*
 * Draws a row of stars through PictureCache, with both numbers in the cache key, so that each
 * combination has its own picture.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A row of stars, some of them filled. Their size follows the height.</summary>
public sealed class Stars : Graphic, ISizeSource
{
    int _count,
        _of;

    public Stars(int count, int of, float size)
    {
        TakesHits = false;
        (_count, _of) = (count, of);
        Place.Sized(size * 1.12f * of, size);
    }

    public int Count
    {
        get => _count;
        set => Change(ref _count, value);
    }

    public int Of
    {
        get => _of;
        set => Change(ref _of, value);
    }

    public float PreferredSize(int axis) => axis == 1 ? Place.Size.Y : Place.Size.Y * 1.12f * _of;

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var (count, of) = (_count, _of);
        // The stars take the full height unless the row would then be too wide: a box of 200 by 40
        // with five stars gives about 35.7, not 40. Math.Max avoids a division by zero.
        PictureCache.Draw(
            canvas,
            box,
            (count, of, "stars"),
            24,
            (c, r) => c.Stars(r.MidX, r.MidY, count, of, Math.Min(r.Height, r.Width / 1.12f / Math.Max(1, of))),
            Color,
            alpha
        );
    }
}
