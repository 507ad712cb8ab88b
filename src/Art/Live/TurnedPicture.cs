using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tarvo.Art;

/// <summary>
/// Draws a rotated picture, such as a limb, over others. In software, the drawing library takes five times as long for rotated pictures.
/// </summary>
static class TurnedPicture
{
    /// <summary>The fractional bits of coordinates in the picture.</summary>
    const int Fine = 16;
    const ulong Half = 0x0080_0080_0080_0080;
    const ulong Low = 0x00FF_00FF_00FF_00FF;

    /// <param name="onto">
    /// In the same format as the picture: four bytes per pixel, the last one alpha, the others premultiplied by it.
    /// </param>
    /// <param name="picture">Transparent along its edges.</param>
    /// <param name="place">The transform from the picture's pixels to those below.</param>
    /// <param name="isSmooth">False for pictures that are already soft.</param>
    public static void Lay(SKPixmap onto, SKPixmap picture, in SKMatrix place, bool isSmooth)
    {
        if (!place.TryInvert(out var back))
            return;
        var reach = SKRectI.Ceiling(place.MapRect(SKRect.Create(picture.Width, picture.Height)), outwards: true);
        if (!reach.IntersectsWith(onto.Rect))
            return;
        reach.Intersect(onto.Rect);
        var rows = onto.GetPixelSpan<uint>();
        ref var source = ref MemoryMarshal.GetReference(picture.GetPixelSpan<uint>());
        var (stride, width) = (onto.RowBytes / sizeof(uint), picture.RowBytes / sizeof(uint));
        var middle = isSmooth ? .5f : 0;
        var (stepX, stepY) = ((int)MathF.Round(back.ScaleX * (1 << Fine)), (int)MathF.Round(back.SkewY * (1 << Fine)));
        for (var y = reach.Top; y < reach.Bottom; y++)
        {
            var start = back.MapPoint(reach.Left + .5f, y + .5f);
            var (atX, atY) = ((int)((start.X - middle) * (1 << Fine)), (int)((start.Y - middle) * (1 << Fine)));
            var (first, end) = (0, reach.Width);
            // Smoothing also reads the next pixel, to the right and below.
            Confine(atX, stepX, (picture.Width - 1) << Fine, ref first, ref end);
            Confine(atY, stepY, (picture.Height - 1) << Fine, ref first, ref end);
            if (first >= end)
                continue;
            var row = rows.Slice(y * stride + reach.Left + first, end - first);
            Lay(row, ref source, width, atX + first * stepX, atY + first * stepY, stepX, stepY, isSmooth);
        }
    }

    /// <summary>Keeps only the steps at which a coordinate is at least 0 and below the limit.</summary>
    static void Confine(int at, int step, int limit, ref int first, ref int end)
    {
        if (step == 0)
        {
            if (at < 0 || at >= limit)
                end = first;
            return;
        }
        // The steps at which it passes 0 and the limit, rounded so that both ends are inside.
        var (low, high) =
            step > 0 ? (Up(-(long)at, step), Up((long)limit - at, step)) : (Up(at - (long)limit + 1, -step), Up((long)at + 1, -step));
        first = (int)Math.Max(first, low);
        end = (int)Math.Min(end, high);

        static long Up(long way, int step) => way <= 0 ? 0 : (way + step - 1) / step;
    }

    static void Lay(Span<uint> row, ref uint source, int width, int atX, int atY, int stepX, int stepY, bool isSmooth)
    {
        foreach (ref var below in row)
        {
            ref var pixel = ref Unsafe.Add(ref source, (atY >> Fine) * width + (atX >> Fine));
            var ink = isSmooth
                ? Blend(pixel, Unsafe.Add(ref pixel, 1), Unsafe.Add(ref pixel, width), Unsafe.Add(ref pixel, width + 1), atX, atY)
                : pixel;
            (atX, atY) = (atX + stepX, atY + stepY);
            var alpha = ink >> 24;
            if (alpha == byte.MaxValue)
                below = ink;
            else if (ink != 0)
                below = ink + Narrow(Wide(below) * (256 - (alpha + (alpha >> 7))));
        }
    }

    /// <summary>Blends four neighbouring pixels, weighted by the position between them.</summary>
    static uint Blend(uint a, uint b, uint c, uint d, int atX, int atY)
    {
        // A shortcut: most of a figure is plain, and much around it is transparent.
        if (a == b && c == d && a == c)
            return a;
        var (x, y) = ((ulong)(atX >> (Fine - 4)) & 15, (ulong)(atY >> (Fine - 4)) & 15);
        return Narrow(Wide(a) * ((16 - x) * (16 - y)) + Wide(b) * (x * (16 - y)) + Wide(c) * ((16 - x) * y) + Wide(d) * (x * y) + Half);
    }

    /// <summary>Returns the four bytes with room between them.</summary>
    static ulong Wide(uint pixel) => (pixel | ((ulong)pixel << 24)) & Low;

    /// <summary>Packs the four bytes again, each divided by 256.</summary>
    static uint Narrow(ulong pixel)
    {
        pixel = (pixel >> 8) & Low;
        return (uint)(pixel | (pixel >> 24));
    }
}
