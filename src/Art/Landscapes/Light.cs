namespace Tarvo.Art;

/// <summary>The time of day or the atmosphere of a place: its sky, and the change to every colour below it.</summary>
/// <param name="Sky">From the top to the horizon.</param>
/// <param name="Tint">Multiplied with every colour.</param>
/// <param name="Veil">Blended over every colour, as strongly as its alpha.</param>
sealed record Light(SKColor[] Sky, SKColor Tint, SKColor Veil)
{
    /// <summary>Whether lamps are lit.</summary>
    public bool IsDark { get; init; }
    public bool HasStars { get; init; }

    /// <summary>Whether everything is paper with a pencil outline.</summary>
    public bool IsSketch { get; init; }

    /// <summary>The height of the sun or the moon, from 0 at the top to 1 at the horizon; null behind clouds.</summary>
    public float? Sun { get; init; }

    /// <summary>How opaque the clouds are.</summary>
    public float Clouds { get; init; }

    public SKColor On(SKColor c) =>
        new SKColor((byte)(c.Red * Tint.Red / 255), (byte)(c.Green * Tint.Green / 255), (byte)(c.Blue * Tint.Blue / 255), c.Alpha).To(
            Veil,
            Veil.Alpha / 255f
        );
}
