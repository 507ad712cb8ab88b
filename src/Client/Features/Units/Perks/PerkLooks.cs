using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The look that the perk screens share.</summary>
static class PerkLooks
{
    /// <summary>N, R, SR, SSR and UR.</summary>
    public const int Rarities = 5;

    /// <summary>The shape of particles.</summary>
    public static SKPath Spark { get; } = Shape.Star(0, 0, .6f, points: 4, inner: .35f);

    public static SKColor[] Foil(int rarity) => rarity == 0 ? [Palette.Haze, SKColors.White] : ((Rarity)(rarity - 1)).Foil();

    /// <summary>Sparks that fly when they are played.</summary>
    public static ParticleSystem Sparks(int count, Vector2 area, IReadOnlyList<SKColor> colors, float speed = 320, float size = 30) =>
        new(
            new()
            {
                Burst = count,
                Area = area,
                Speed = speed,
                Size = size,
                Gravity = -120,
                Life = .9f,
                Colors = colors,
                Shape = Spark,
            }
        )
        {
            PlaysOnEnable = false,
            TakesHits = false,
        };
}
