namespace Mirel.Engine;

/// <summary>The direction in which a filled image appears.</summary>
public enum ImageFill
{
    FromLeft,
    FromRight,

    /// <summary>A radial fill from the top.</summary>
    Clockwise,
    CounterClockwise,
}
