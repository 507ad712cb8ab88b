/*
 * Holds the strength of the grain, blended in a straight line: from 0 to 0.8 at weight 0.5 gives
 * 0.4.
 */
namespace Tarvo.Shared;

/// <summary>Flickering film grain, from 0 (none) to 1.</summary>
public sealed record Noise(float NoiseScale = 0) : IVolumeComponent<Noise>
{
    public static Noise Off { get; } = new();

    public bool IsActive() => NoiseScale > 0;

    public static Noise? Of(Volume volume) => volume.Noise;

    public Noise To(Noise other, float weight) => new(float.Lerp(NoiseScale, other.NoiseScale, weight));
}
