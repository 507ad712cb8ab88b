using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Colours at the four corners of every line; they multiply the text's own colour.</summary>
public readonly record struct TextGradient(SKColorF TopLeft, SKColorF TopRight, SKColorF BottomLeft, SKColorF BottomRight)
{
    public TextGradient(SKColorF top, SKColorF bottom)
        : this(top, top, bottom, bottom) { }
}
