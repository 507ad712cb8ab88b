using SkiaSharp;

namespace Mirel.Engine;

/// <summary>All that shapes a text besides its words and its box. Styles are shared: change one with <c>with</c>.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    public FontFace Font { get; init; } = Fonts.Bold;
    public float Size { get; init; } = 30;
    public SKColorF Color { get; init; } = new(1, 1, 1);

    /// <summary>The line around each letter, as for text that stands on a picture. Null by default.</summary>
    public SKColorF? RimColor { get; init; }

    /// <summary>Width of the rim's pen, as a share of the letter size, so that it shrinks along with the text.</summary>
    public float RimWidth { get; init; } = .22f;

    /// <summary>A rounded label behind the text, as wide as the words. Null by default.</summary>
    public SKColorF? Plate { get; init; }

    /// <summary>How much wider than its letters the text is drawn.</summary>
    internal float RimSize =>
        (
            Plate is not null ? .8f
            : RimColor is not null ? RimWidth
            : 0
        ) * Size;

    /// <summary>How much fatter and rounder the letters get, as a share of their size; .02 suits large headings.</summary>
    public float Swell { get; init; }

    public TextGradient? Gradient { get; init; }
    public TextAlign Align { get; init; } = TextAlign.Centered;
    public bool Wrap { get; init; }

    /// <summary>Extra room between lines, in hundredths of the letter size.</summary>
    public float LineSpacing { get; init; }

    /// <summary>Whether tags such as &lt;color=red&gt; are obeyed. Off for words that another player wrote.</summary>
    public bool Markup { get; init; } = true;

    /// <summary>Whether the text gets smaller rather than wider than its box.</summary>
    public bool Shrink { get; init; }

    /// <summary>The smallest size that can be read. A line that would get much smaller ends in "…" instead; numbers are never cut.</summary>
    public float Least { get; init; }

    /// <summary>Whether a line that would shrink below <see cref="Least"/> stands in two lines instead, in a box that has the height.</summary>
    public bool Folds { get; init; }
}
