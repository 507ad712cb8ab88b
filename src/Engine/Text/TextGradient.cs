using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Colours for the four corners of every line, multiplied by the text's own colour.</summary>
public readonly record struct TextGradient(SKColorF TopLeft, SKColorF TopRight, SKColorF BottomLeft, SKColorF BottomRight)
{
    public TextGradient(SKColorF top, SKColorF bottom)
        : this(top, top, bottom, bottom) { }
}
