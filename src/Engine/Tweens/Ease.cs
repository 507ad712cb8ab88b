/*
 * Maps linear progress from 0 to 1 to eased progress, with one formula per curve.
 */
namespace Mirel.Engine;

/// <summary>The easing curve of a movement.</summary>
public enum Ease
{
    /// <summary>
    /// First, so it is the enum's default value; At handles it in the fallback arm.
    /// </summary>
    OutQuad,
    Linear,
    InQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InSine,
    OutSine,
    InOutSine,

    /// <summary>Overshoots the end a little and comes back: for stickers that are pressed on.</summary>
    OutBack,
}

public static class Eases
{
    /// <summary>
    /// The input isn't clamped. OutBack passes 1 on the way: at .5 it gives 1 - .3375 + .425 =
    /// 1.0875.
    /// </summary>
    public static float At(this Ease ease, float t) =>
        ease switch
        {
            Ease.Linear => t,
            Ease.InQuad => t * t,
            Ease.InOutQuad => t < .5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
            Ease.InOutCubic => t < .5f ? 4 * t * t * t : 1 - 4 * (1 - t) * (1 - t) * (1 - t),
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.OutBack => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
            _ => 1 - (1 - t) * (1 - t),
        };
}
