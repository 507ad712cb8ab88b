/*
 * Draws an oval of light at the feet and seven sparks that rise from it while the motion "on"
 * plays; for "off" it draws nothing. The picture follows only from the time, the hue and the
 * opacity passed in, so no progress is stored between frames. The one thing kept is the paint of
 * the light, made by the first Draw that needs it and released by Dispose.
 */
using SkiaSharp;
using Tarvo.Art;
using Motion = Mirel.Engine.Motion;

namespace Tarvo.Shared;

/// <summary>The glow that rises around a figure, with the motions "on" and "off".</summary>
/// <param name="feet">How far the feet are below the point to which the glow is attached.</param>
sealed class GlowArt(SKColor hue, float feet) : ICharacterArt
{
    const float Width = 96;
    const float Height = 190;
    static readonly Motion[] _motions = [new("off", 1, true), new("on", 1.2f, true)];
    SKPaint? _light;

    public IReadOnlyList<Motion> Motions => _motions;

    public Motion? Find(string name) => Array.Find(_motions, m => m.Name == name);

    public void Draw(SKCanvas canvas, Motion motion, float time, SKPaint? paint)
    {
        if (motion.Name != "on")
            return;
        // Only the alpha of the given paint is used; without a paint the glow has full strength.
        var opacity = (paint?.Color.Alpha ?? 255) / 255f;
        _light ??= Ink.Glow(new SKPoint(0, 0), 1, hue.Light(.6f).Fade(.8f), hue.Fade(.45f), hue.Fade(0));
        // One whole wave per loop, so the light swings between .5 and 1 of the opacity and joins
        // up where the motion repeats.
        var beat = MathF.Sin(time / motion.Length * MathF.Tau);
        _light.Color = SKColors.White.Fade(opacity * (.75f + .25f * beat));
        canvas.Save();
        canvas.Translate(0, feet);
        // The inner Save keeps the flattening to the oval; without its Restore the sparks would be
        // stretched as well.
        canvas.Save();
        canvas.Scale(Width, Width * .32f);
        canvas.DrawCircle(0, 0, 1, _light);
        canvas.Restore();
        using var spark = Ink.Fill(hue.Light(.55f).Fade(opacity));
        for (var i = 0; i < 7; i++)
        {
            // Runs from 0 at the feet to 1 at the top, then starts again. The offsets spread the
            // sparks: at time 0, spark 3 is at 1.11 % 1 = .11. Each has faded to nothing at 1, so
            // its jump back down isn't seen.
            var way = (time / motion.Length + i * .37f) % 1;
            var x = MathF.Sin(i * 2.4f) * Width * .8f;
            spark.Color = hue.Light(.55f).Fade(opacity * (1 - way));
            canvas.DrawCircle(x, -way * Height, 8 * (1 - way * .6f), spark);
        }
        canvas.Restore();
    }

    public SKRect Bounds => new(-Width, feet - Height, Width, feet + Width * .4f);

    /// <summary>Empty while the glow is off.</summary>
    public SKRect Reach(Motion motion, float time) => motion.Name == "on" ? Bounds : default;

    public int Look(Motion motion, float time) => motion.Name == "on" ? time.GetHashCode() : 0;

    public void Dispose() => _light?.Dispose();
}
