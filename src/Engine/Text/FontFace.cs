using System.Collections.Concurrent;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// One weight of letters with its measures, per unit of letter size. A character that the face lacks
/// is borrowed from whichever font of the machine has it. Usable from any thread.
/// </summary>
public sealed class FontFace(SKTypeface typeface, SKFontStyle style)
{
    /// <summary>Letters are measured once at this size; they grow in proportion.</summary>
    const float MeasuredSize = 256;

    /// <summary>A character's drawn form: where it comes from, how far it moves the pen, how high and low its ink reaches.</summary>
    public readonly record struct Glyph(SKTypeface Typeface, ushort Id, float Advance, float Top, float Bottom);

    /// <summary>
    /// Letters that were drawn stay finished. A few Japanese sizes fill what the library keeps by itself, and making a rimmed
    /// letter anew takes a tenth of a millisecond.
    /// </summary>
    const int KeptBytes = 24 << 20;

    /// <summary>
    /// Each size of a Japanese font takes 70 KB that the library doesn't count, and text that grows or shrinks has a new one in every frame.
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

    /// <summary>A font to draw with: letters stand where they belong, not on whole pixels, so that moving text doesn't jitter.</summary>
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
        // An accent or a joiner that no font has is left out; any other character shows as the font's empty box.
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
