using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Creates the particles for the enhancement of a unit.</summary>
static class Sparkles
{
    static readonly SKColor[] _gold = [Palette.Gold, SKColors.White, Palette.GoldDeep];

    /// <summary>Particles that fly apart once, each time that they are played.</summary>
    /// <param name="sign">The shape of a particle.</param>
    public static ParticleSystem Burst(string sign, int count, float speed, params SKColor[] colors) =>
        new(
            new ParticleStyle
            {
                Burst = count,
                Duration = .1f,
                Life = .9f,
                Speed = speed,
                Gravity = -420,
                Size = .9f + speed / 1200,
                Colors = colors.Length > 0 ? colors : _gold,
                Shape = Shape.Svg(sign),
            }
        )
        {
            TakesHits = false,
            PlaysOnEnable = false,
        };

    /// <summary>Particles that rise from an area as long as they are enabled.</summary>
    public static ParticleSystem Glitter(float width, float height) =>
        new(
            new ParticleStyle
            {
                Burst = 0,
                Rate = 14,
                Loops = true,
                Life = 1.4f,
                Speed = 40,
                Spread = 40,
                Gravity = 20,
                Size = .8f,
                Area = new(width, height),
                Colors = _gold,
                Shape = Shape.Svg(Sign.Star),
            }
        )
        {
            TakesHits = false,
        };
}
