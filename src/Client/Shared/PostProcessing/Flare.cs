using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>
/// A light in the picture, and a tint. Positions are fractions of the screen from its lower left corner, sizes are fractions of its height.
/// With a size of 0, either is off.
/// </summary>
public sealed record Flare : IVolumeComponent<Flare>
{
    public static Flare Off { get; } = new();

    public SKColorF FlareColor { get; init; } = new(0, 0, 0);
    public Vector2 FlarePosition { get; init; }
    public float FlareSize { get; init; }
    public SKColorF ParaColor { get; init; } = new(1, 1, 1);
    public Vector2 ParaPosition { get; init; }
    public float ParaSize { get; init; }

    public bool IsActive() => FlareSize > 0 || ParaSize > 0;

    public static Flare? Of(Volume volume) => volume.Flare;

    public Flare To(Flare other, float weight) =>
        new()
        {
            FlareColor = Mix(FlareColor, other.FlareColor, weight),
            FlarePosition = Vector2.Lerp(FlarePosition, other.FlarePosition, weight),
            FlareSize = float.Lerp(FlareSize, other.FlareSize, weight),
            ParaColor = Mix(ParaColor, other.ParaColor, weight),
            ParaPosition = Vector2.Lerp(ParaPosition, other.ParaPosition, weight),
            ParaSize = float.Lerp(ParaSize, other.ParaSize, weight),
        };

    static SKColorF Mix(SKColorF a, SKColorF b, float t) =>
        new(float.Lerp(a.Red, b.Red, t), float.Lerp(a.Green, b.Green, t), float.Lerp(a.Blue, b.Blue, t), float.Lerp(a.Alpha, b.Alpha, t));
}
