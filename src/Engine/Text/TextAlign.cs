namespace Mirel.Engine;

/// <summary>Where a text is in its box: one horizontal and one vertical side, combined.</summary>
[Flags]
public enum TextAlign
{
    Left = 1,
    Center = 2,
    Right = 4,
    Top = 256,
    Middle = 512,
    Bottom = 1024,

    /// <summary>Centres the visible glyphs, not their lines: for symbols and single digits.</summary>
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
