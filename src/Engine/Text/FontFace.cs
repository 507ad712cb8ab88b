using System.Collections.Concurrent;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// A font in one weight, with its metrics per unit of font size. Takes characters that it lacks from any other font on the machine.
/// Thread-safe.
/// </summary>
public sealed class FontFace(SKTypeface typeface, SKFontStyle style)
{
    /// <summary>Glyphs are measured once, at this size. Their metrics are proportional to it.</summary>
    const float MeasuredSize = 256;

    /// <summary>A glyph with its font, its advance, and the top and bottom of its ink.</summary>
    public readonly record struct Glyph(SKTypeface Typeface, ushort Id, float Advance, float Top, float Bottom);

    /// <summary>
    /// The size of the glyph cache. A few sizes of a Japanese font fill the library's default, and drawing an outlined glyph again takes a
    /// tenth of a millisecond.
    /// </summary>
    const int KeptBytes = 24 << 20;

    /// <summary>
    /// Each size of a Japanese font takes 70 KB that the library doesn't count, and text that is being scaled has a new one in every frame.
    /// </summary>
    const int KeptSizes = 320;

    static FontFace()
    {
        SKGraphics.SetFontCacheLimit(KeptBytes);
        SKGraphics.SetFontCacheCountLimit(KeptSizes);
    }

    readonly ConcurrentDictionary<int, Glyph> _glyphs = new();

    public SKTypeface Typeface { get; } = typeface;

    public Glyph Find(int character) =>
        _glyphs.TryGetValue(character, out var glyph) ? glyph : _glyphs.GetOrAdd(character, Measure(character));

    /// <summary>A font to draw with. Its glyphs aren't aligned to whole pixels, so that moving text doesn't jitter.</summary>
    public static SKFont Pen(SKTypeface typeface, float size) =>
        new(typeface, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };

    Glyph Measure(int character)
    {
        var typeface = Holds(Typeface, character) ? Typeface : Fonts.Fallback(character, style);
        // Leave out an accent or a joiner that no font has. Any other character shows as the font's empty box.
        if (typeface is null && LineBreaking.IsMark(character))
            return default;
        using var font = Pen(typeface ?? Typeface, MeasuredSize);
        Span<ushort> id = [font.GetGlyph(character)];
        Span<float> width = [0];
        Span<SKRect> ink = [default];
        font.GetGlyphWidths(id, width, ink, null);
        return new Glyph(font.Typeface, id[0], width[0] / MeasuredSize, ink[0].Top / MeasuredSize, ink[0].Bottom / MeasuredSize);
    }

    internal static bool Holds(SKTypeface typeface, int character)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyph(character);
    }
}
