namespace Mirel.Engine;

/// <summary>Where a text stands in its box: one horizontal and one vertical side, joined.</summary>
[Flags]
public enum TextAlign
{
    Left = 1,
    Center = 2,
    Right = 4,
    Top = 256,
    Middle = 512,
    Bottom = 1024,

    /// <summary>The drawn letters themselves are centred, not their lines: for signs and single figures.</summary>
    Ink = 4096,

    TopLeft = Top | Left,
    TopCenter = Top | Center,
    TopRight = Top | Right,
    MiddleLeft = Middle | Left,
    Centered = Middle | Center,
    MiddleRight = Middle | Right,
    BottomLeft = Bottom | Left,
    BottomCenter = Bottom | Center,
    BottomRight = Bottom | Right,
}
