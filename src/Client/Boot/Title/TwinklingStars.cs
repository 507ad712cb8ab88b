/*
 * Draws the sky's stars from the time that the caller passes in, and keeps no clock, so the same
 * time and box give the same picture. The constructor places the stars once, with a fixed seed.
 * Draw paints them and then lets Fall add a falling star. Both paint through Ray and share its one
 * paint, which Dispose frees.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Title;

/// <summary>Draws the stars of the title's sky at a given time. They twinkle, and now and then one falls.</summary>
sealed class TwinklingStars : IDisposable
{
    const float FallEvery = 7;
    const float FallTime = .9f;

    /// <summary>
    /// X and Y are shares of the box, Beat is the length of one twinkle in the unit of now, and
    /// Phase is an angle in radians.
    /// </summary>
    readonly record struct Twinkle(float X, float Y, float Size, float Beat, float Phase);

    static readonly SKPath _ray = Shape.Svg(Sign.Of(Element.White));
    readonly SKPaint _light = Ink.Fill(Palette.Paper);
    readonly Twinkle[] _stars = new Twinkle[16];

    public TwinklingStars()
    {
        var lot = new Random(12);
        // Each star gets its own sixteenth of the width, so they don't crowd together. The 16
        // below must match the array's length.
        for (var i = 0; i < _stars.Length; i++)
            _stars[i] = new(
                (i + lot.NextSingle()) / 16,
                .03f + lot.NextSingle() * .4f,
                .5f + lot.NextSingle() * .7f,
                1.6f + lot.NextSingle() * 2.4f,
                lot.NextSingle() * 6
            );
    }

    public void Dispose() => _light.Dispose();

    public void Draw(SKCanvas canvas, SKRect box, float now, float alpha)
    {
        foreach (var star in _stars)
        {
            // Runs from 0 to 1. At 0 the star has 35 % of its size and is fully transparent.
            var shine = .5f + .5f * MathF.Sin(now * MathF.Tau / star.Beat + star.Phase);
            Ray(canvas, box.Left + box.Width * star.X, box.Top + box.Height * star.Y, star.Size * (.35f + .65f * shine), shine * alpha);
        }
        Fall(canvas, box, now, alpha);
    }

    void Ray(SKCanvas canvas, float x, float y, float size, float alpha)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        _light.Color = Palette.Paper.Fade(alpha);
        canvas.DrawPath(_ray, _light);
        canvas.Restore();
    }

    void Fall(SKCanvas canvas, SKRect box, float now, float alpha)
    {
        // At now = 14.45 this gives round 2 and time .5, the middle of a fall. From 14.9 on time
        // is at least 1, and nothing falls until 21.
        var (round, time) = ((int)(now / FallEvery), now % FallEvery / FallTime);
        if (time >= 1)
            return;
        // The remainders move the start from round to round but keep it between .3 and .9 of the
        // width and .04 and .16 of the height.
        var from = new SKPoint(box.Left + box.Width * (.3f + .61f * round % .6f), box.Top + box.Height * (.04f + .17f * round % .12f));
        var head = new SKPoint(from.X - 520 * time, from.Y + 250 * time);
        // The tail points back along the path and reaches its full length after a third of the
        // fall.
        var tail = new SKPoint(head.X + 190 * MathF.Min(1, time * 3), head.Y - 91 * MathF.Min(1, time * 3));
        var shine = MathF.Sin(time * MathF.PI) * alpha;
        using var trace = Ink.Line(Palette.Paper, 4);
        trace.Shader = SKShader.CreateLinearGradient(
            head,
            tail,
            [Palette.Paper.Fade(shine), Palette.Paper.Fade(0)],
            SKShaderTileMode.Clamp
        );
        canvas.DrawLine(head, tail, trace);
        Ray(canvas, head.X, head.Y, 1.1f, shine);
    }
}
