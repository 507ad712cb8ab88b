namespace Mirel.Engine;

/// <summary>Which part of a picture appears first as it fills up.</summary>
public enum ImageFill
{
    FromLeft,
    FromRight,

    /// <summary>Like a clock, from the top.</summary>
    Clockwise,
    CounterClockwise,
}
