using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// The paint for pictures: one per thread, reconfigured for each draw. The filters behind tints are cached, since a screen uses few of
/// them.
/// </summary>
static class PictureInk
{
    const int MaxFilters = 256;

    [ThreadStatic]
    static SKPaint? _paint;

    [ThreadStatic]
    static Dictionary<(uint Tint, GrayOut Gray), SKColorFilter>? _filters;

    /// <summary>Uses the nearest mipmap: blending two takes thirty times as long without a graphics card.</summary>
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    /// <summary>Multiplies a picture by a colour, then greys it out.</summary>
    public static SKPaint ForPicture(SKColorF tint, float opacity, GrayOut gray)
    {
        var paint = _paint ??= new SKPaint { IsAntialias = true };
        paint.ColorF = new SKColorF(0, 0, 0, Math.Clamp(tint.Alpha * opacity, 0, 1));
        paint.ColorFilter = Filter(tint, gray);
        return paint;
    }

    public static SKPaint ForPlain(SKColorF color, float opacity, GrayOut gray)
    {
        var paint = _paint ??= new SKPaint { IsAntialias = true };
        paint.ColorF = color.WithAlpha(Math.Clamp(color.Alpha * opacity, 0, 1));
        paint.ColorFilter = gray == GrayOut.Off ? null : Filter(new SKColorF(1, 1, 1), gray);
        return paint;
    }

    static SKColorFilter? Filter(SKColorF tint, GrayOut gray)
    {
        var rgb = (uint)(SKColor)tint.WithAlpha(1);
        if (rgb == 0xFFFFFFFF && gray == GrayOut.Off)
            return null;
        var filters = _filters ??= [];
        if (filters.TryGetValue((rgb, gray), out var known))
            return known;
        if (filters.Count >= MaxFilters)
        {
            // A colour in a tween leaves many filters behind.
            foreach (var old in filters.Values)
                old.Dispose();
            filters.Clear();
        }
        return filters[(rgb, gray)] = Create(tint, gray);
    }

    static SKColorFilter Create(SKColorF tint, GrayOut gray)
    {
        Span<float> light = [.299f, .587f, .114f];
        Span<float> factor = [tint.Red, tint.Green, tint.Blue];
        Span<float> matrix = stackalloc float[20];
        matrix.Clear();
        matrix[18] = 1;
        if (gray.IsEmbossed)
        {
            Span<float> paper = [.8f, .75f, .68f];
            for (var row = 0; row < 3; row++)
            {
                for (var column = 0; column < 3; column++)
                    matrix[row * 5 + column] = factor[row] * light[column] * .13f;
                matrix[row * 5 + 4] = factor[row] * paper[row];
            }
            return SKColorFilter.CreateColorMatrix(matrix);
        }
        var bright = 1 - gray.Intensity / 2;
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
            matrix[row * 5 + column] =
                factor[column] * bright * (light[column] * gray.GrayScale + (row == column ? 1 - gray.GrayScale : 0));
        return SKColorFilter.CreateColorMatrix(matrix);
    }
}
