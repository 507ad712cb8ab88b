namespace Tarvo.Art;

/// <summary>The hour or the air of a place: its sky, and what becomes of every colour below it.</summary>
/// <param name="Sky">From the top to the horizon.</param>
/// <param name="Tint">What colours are multiplied by.</param>
/// <param name="Veil">What lies over them, as thick as its alpha.</param>
sealed record Light(SKColor[] Sky, SKColor Tint, SKColor Veil)
{
    /// <summary>Lamps are lit.</summary>
    public bool IsDark { get; init; }
    public bool HasStars { get; init; }

    /// <summary>Everything is paper with a pencil line around it.</summary>
    public bool IsSketch { get; init; }

    /// <summary>How far down to the horizon the sun or the moon stands, from 0 to 1; none behind clouds.</summary>
    public float? Sun { get; init; }

    /// <summary>How opaque the clouds are.</summary>
    public float Clouds { get; init; }

    public SKColor On(SKColor c) =>
        new SKColor((byte)(c.Red * Tint.Red / 255), (byte)(c.Green * Tint.Green / 255), (byte)(c.Blue * Tint.Blue / 255), c.Alpha).To(
            Veil,
            Veil.Alpha / 255f
        );
}
