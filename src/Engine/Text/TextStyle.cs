using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Everything about the look of a text, except its words and its box. Styles are shared: change one with <c>with</c>.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    public FontFace Font { get; init; } = Fonts.Bold;
    public float Size { get; init; } = 30;
    public SKColorF Color { get; init; } = new(1, 1, 1);

    /// <summary>The colour of the outline around each letter, for text on a picture. Null for none.</summary>
    public SKColorF? RimColor { get; init; }

    /// <summary>The stroke width of the outline, as a fraction of the font size, so that it shrinks with the text.</summary>
    public float RimWidth { get; init; } = .22f;

    /// <summary>The colour of a rounded plate behind the text, as wide as the words. Null for none.</summary>
    public SKColorF? Plate { get; init; }

    /// <summary>How much wider the text gets by its outline or plate.</summary>
    internal float RimSize =>
        (
            Plate is not null ? .8f
            : RimColor is not null ? RimWidth
            : 0
        ) * Size;

    /// <summary>How much thicker and rounder the letters are drawn, as a fraction of their size; .02 suits large headings.</summary>
    public float Swell { get; init; }

    public TextGradient? Gradient { get; init; }
    public TextAlign Align { get; init; } = TextAlign.Centered;
    public bool Wrap { get; init; }

    /// <summary>Extra space between lines, in per cent of the font size.</summary>
    public float LineSpacing { get; init; }

    /// <summary>Whether tags such as &lt;color=red&gt; take effect. Turn it off for texts that another player wrote.</summary>
    public bool Markup { get; init; } = true;

    /// <summary>Whether the text shrinks to fit the width of its box.</summary>
    public bool Shrink { get; init; }

    /// <summary>The smallest readable size. A line that would get much smaller ends in "…" instead; numbers are never cut.</summary>
    public float Least { get; init; }

    /// <summary>Whether a line that would shrink below <see cref="Least"/> takes two lines instead, in a box that is high enough.</summary>
    public bool Folds { get; init; }
}
