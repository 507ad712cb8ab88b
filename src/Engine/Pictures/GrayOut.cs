namespace Mirel.Engine;

/// <summary>How far a picture is darkened and how far its colours are taken out, both 0 to 1.</summary>
public readonly record struct GrayOut(float Intensity, float GrayScale)
{
    public static readonly GrayOut Off = default;
    public static readonly GrayOut On = new(.65f, 1);
}
