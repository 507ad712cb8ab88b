namespace Mirel.Engine;

/// <summary>How much a picture is darkened and how much it is desaturated, both 0 to 1.</summary>
public readonly record struct GrayOut(float Intensity, float GrayScale)
{
    public static readonly GrayOut Off = default;
    public static readonly GrayOut On = new(.65f, 1);

    /// <summary>As if pressed into blank paper: an outline in light and shade, and a trace of what is inside.</summary>
    public static readonly GrayOut Embossed = new(0, 1) { IsEmbossed = true };

    public bool IsEmbossed { get; private init; }
}
