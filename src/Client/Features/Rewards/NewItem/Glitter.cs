using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>Particles and lights around something precious. Particles start whenever their object becomes active.</summary>
static class Glitter
{
    static readonly SKPath _slip = Shape.Round(new(-.5f, -.25f, .5f, .25f), .08f);
    static readonly SKPath _twinkle = Shape.Star(0, 0, .5f, points: 4, inner: .3f);

    /// <summary>Creates a burst of paper slips.</summary>
    /// <param name="spread">Degrees around straight up.</param>
    public static ParticleSystem Confetti(int count, float speed, SKColor[] colors, float spread = 360) =>
        Of(
            new()
            {
                Burst = count,
                Speed = speed,
                Spread = spread,
                Gravity = -speed * .7f,
                Life = 2.2f,
                Size = 40,
                Spin = 420,
                Colors = colors,
                Shape = _slip,
            }
        );

    /// <summary>Creates a burst of sparks that soon disappear.</summary>
    public static ParticleSystem Sparks(int count, float speed, SKColor[] colors) =>
        Of(
            new()
            {
                Burst = count,
                Speed = speed,
                Gravity = -200,
                Life = .8f,
                Size = 70,
                Colors = colors,
                Shape = _twinkle,
            }
        );

    /// <summary>Creates sparks that keep rising from an area.</summary>
    public static ParticleSystem Dust(float width, float height, float rate, params SKColor[] colors) =>
        Of(
            new()
            {
                Burst = 0,
                Rate = rate,
                Loops = true,
                Life = 2,
                Speed = 70,
                Spread = 50,
                Gravity = 30,
                Size = 44,
                Spin = 60,
                Area = new(width, height),
                Colors = colors,
                Shape = _twinkle,
            }
        );

    /// <summary>A single flash of light on a foil.</summary>
    public static Sticker Glint(float size) =>
        new Sticker("glint", static (c, r) => c.DrawPath(_twinkle.At(r.MidX, r.MidY, r.Width), Ink.Fill(SKColors.White)), 0).Sized(
            size,
            size
        );

    /// <summary>A soft round light.</summary>
    public static Sticker Glow(float width, float height, SKColor hue) =>
        new Sticker(
            (hue, "glow"),
            (c, r) =>
            {
                c.Scale(r.Width / 2, r.Height / 2);
                c.DrawCircle(1, 1, 1, Ink.Glow(new(1, 1), 1, hue, hue.Fade(.45f), hue.Fade(0)));
            },
            0
        ).Sized(width, height);

    /// <summary>A ring of light, for <see cref="Spread"/>.</summary>
    public static Sticker Wave(float size) =>
        new Sticker(
            "wave of light",
            static (c, r) =>
            {
                var none = SKColors.White.Fade(0);
                c.DrawOval(
                    r,
                    Ink.Glow(
                        new(r.MidX, r.MidY),
                        r.Width / 2,
                        none,
                        none,
                        none,
                        none,
                        none,
                        SKColors.White.Fade(.25f),
                        SKColors.White,
                        none
                    )
                );
            },
            0
        )
        {
            Fineness = .3f,
        }
            .Sized(size, size)
            .Hidden();

    /// <summary>At the given time, the wave at the path spreads outwards and fades.</summary>
    public static Clip Spread(this Clip clip, string path, float time) =>
        clip.Active(path, (0, false), (time, true), (time + .5f, false))
            .Scale(path, new Frame<System.Numerics.Vector2>(time, new(.1f), Ease.OutCubic), new(time + .5f, new(1)))
            .Alpha(path, (time + .15f, 1), (time + .5f, 0));

    /// <summary>At the given time, starts the particles at the path.</summary>
    public static Clip Throw(this Clip clip, string path, float time) => clip.Active(path, (0, false), (time, true));

    static ParticleSystem Of(ParticleStyle style) => new(style) { TakesHits = false };
}
