using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>
/// The picture of an effect in battle, drawn anew at each moment. Its name says what it is: an element's blow, a healing, a guard.
/// </summary>
sealed class EffectPicture : Renderer
{
    /// <summary>The share of its time after which a blow lands.</summary>
    public const float Hit = .35f;

    delegate void Painter(EffectPicture effect, SKCanvas canvas, float time, float alpha);

    readonly Painter _paint;
    readonly SKColor _hue;
    readonly string _sign;
    readonly float _size;
    readonly SKPaint _fill = Ink.Fill(SKColors.White);
    readonly SKPaint _line = Ink.Line(SKColors.White, 1);
    float _time;

    EffectPicture(Painter paint, SKColor hue, string sign, float length, float size = 150, bool loops = false)
    {
        (_paint, _hue, _sign, Length, _size, Loops) = (paint, hue, sign, length, size, loops);
        TakesHits = false;
        Place.Sized(size * 2, size * 2);
    }

    public float Length { get; }
    public bool Loops { get; }
    public override float Bleed => _size * 2;

    /// <summary>Names that nobody knows are a plain blow in a colour of their own.</summary>
    public static EffectPicture Of(string name)
    {
        var who = ArtSubject.Of(name);
        var hue = who.Element.Hue();
        bool Is(string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);
        return Is("ace_effect") ? new(Halo, Palette.Gold, Sign.Star, 2, 90, loops: true)
            : Is("heal") || Is("6001") ? new(Rise, Palette.Mint, Sign.Plus, 1)
            : Is("guard") || Is("0000_0003") ? new(Stamp, Palette.Haze.Light(.3f), Sign.Shield, .8f)
            : Is("leader") ? new(Rise, Palette.Gold, Sign.Star, 1.1f)
            : Is("seal") ? new(Stamp, Palette.Coral, Sign.Heart, .8f)
            : Is("repulse") ? new(Blasts, Palette.Coral, Sign.Star, 1.6f, 360)
            : Is("finale") ? new(Blasts, hue, Sign.Of(who.Element), 1.4f, 240)
            : new(Blow, hue, Sign.Of(who.Element), .7f);
    }

    protected override void OnEnabled() => _time = 0;

    protected override void OnFrame() => Change(ref _time, Loops ? (_time + Time.Delta) % Length : _time + Time.Delta);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_time < Length)
            _paint(this, canvas, _time / Length, alpha);
    }

    protected override void OnDestroyed()
    {
        _fill.Dispose();
        _line.Dispose();
    }

    // --- kinds

    /// <summary>A cut through the air, then a star where it lands and signs that fly off.</summary>
    static void Blow(EffectPicture e, SKCanvas c, float t, float alpha) => e.Burst(c, 0, 0, t, alpha, e._size);

    static void Blasts(EffectPicture e, SKCanvas c, float t, float alpha)
    {
        ReadOnlySpan<(float X, float Y, float At)> all = [(-.45f, .15f, 0), (.42f, .3f, .16f), (-.1f, -.4f, .3f), (0, 0, .42f)];
        foreach (var (x, y, at) in all)
            if (t > at)
                e.Burst(c, x * e._size, y * e._size, Math.Min(1, (t - at) / .58f), alpha, e._size * (at > .4f ? .9f : .5f));
    }

    void Burst(SKCanvas c, float x, float y, float t, float alpha, float size)
    {
        if (t < Hit)
        {
            Cut(c, x, y, t / Hit, alpha, size);
            return;
        }
        t = (t - Hit) / (1 - Hit);
        var far = Ease.OutCubic.At(t);
        var left = (1 - t * t) * alpha;
        Ring(c, x, y, size * (.25f + .75f * far), size * .16f * (1 - far), _hue.Light(.4f), left);
        using var star = Shape.Star(x, y, size * (.35f + .3f * far) * (1 - t * .5f), 8, .42f, .1f);
        Draw(c, star, SKColors.White, left, 0);
        using var core = Shape.Star(x, y, size * (.26f + .2f * far) * (1 - t * .6f), 8, .42f, .1f);
        Draw(c, core, _hue, left, 0);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + .4f);
            Mark(c, x + cos * size * .95f * far, y + sin * size * .8f * far, size * .2f * (1 - t * .4f), left, i * 20 * t);
        }
    }

    /// <summary>A white crescent that runs from the upper right to the lower left.</summary>
    void Cut(SKCanvas c, float x, float y, float t, float alpha, float size)
    {
        var far = Ease.OutCubic.At(t);
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(-35);
        c.ClipRect(new SKRect(size * (1 - 2 * far), -size, size, size));
        using var blade = Shape.Make(b =>
        {
            b.MoveTo(size, -size * .1f);
            b.QuadTo(0, -size * .55f, -size, -size * .1f);
            b.QuadTo(0, -size * .25f, size, -size * .1f);
            b.Close();
        });
        Draw(c, blade, SKColors.White, alpha, size * .05f);
        c.Restore();
    }

    /// <summary>A pillar of light in which signs rise.</summary>
    static void Rise(EffectPicture e, SKCanvas c, float t, float alpha)
    {
        var left = MathF.Sin(MathF.Min(1, t * 1.05f) * MathF.PI) * alpha;
        var size = e._size;
        e.Ring(c, 0, size * .55f, size * (.5f + .3f * t), size * .07f, e._hue.Light(.5f), left, .3f);
        for (var i = 0; i < 8; i++)
        {
            var way = Math.Clamp(t * 1.5f - i * .06f, 0, 1);
            var x = MathF.Sin(i * 2.3f) * size * .55f;
            e.Mark(c, x, size * (.5f - 1.3f * Ease.OutQuad.At(way)), size * (.15f + i % 3 * .05f), left * (way < 1 ? 1 : .4f), 0);
        }
    }

    /// <summary>A large sign, pressed on like a sticker.</summary>
    static void Stamp(EffectPicture e, SKCanvas c, float t, float alpha)
    {
        var size = e._size;
        var scale = t < Hit ? 1.6f - .6f * Ease.InCubic.At(t / Hit) : 1 + .08f * MathF.Sin((t - Hit) * 12) * (1 - t);
        var left = (t < .75f ? Math.Min(1, t * 6) : (1 - t) * 4) * alpha;
        if (t > Hit)
            e.Ring(c, 0, 0, size * (.5f + Ease.OutCubic.At(t)), size * .1f * (1 - t), SKColors.White, left);
        e.Mark(c, 0, 0, size * .62f * scale, left, (1 - Math.Min(1, t / Hit)) * -12);
    }

    /// <summary>Stars that go round for as long as it is shown.</summary>
    static void Halo(EffectPicture e, SKCanvas c, float t, float alpha)
    {
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos((i / 6f + t) * MathF.Tau);
            e.Mark(c, cos * e._size, sin * e._size * .36f, e._size * (.13f + .05f * sin), alpha * (.7f + .3f * sin), 0);
        }
    }

    // --- pieces

    /// <summary>The effect's sign with a white rim.</summary>
    void Mark(SKCanvas c, float x, float y, float size, float alpha, float degrees)
    {
        if (alpha <= 0 || size <= 0)
            return;
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(degrees);
        c.Scale(size / 16);
        var sign = Shape.Svg(_sign);
        (_line.Color, _line.StrokeWidth) = (SKColors.White.Fade(alpha), _sign == Sign.Plus ? 14 : 8);
        c.DrawPath(sign, _line);
        if (_sign == Sign.Plus)
        {
            (_line.Color, _line.StrokeWidth) = (_hue.Fade(alpha), 7);
            c.DrawPath(sign, _line);
        }
        else
        {
            _fill.Color = _hue.Fade(alpha);
            c.DrawPath(sign, _fill);
        }
        c.Restore();
    }

    void Ring(SKCanvas c, float x, float y, float radius, float width, SKColor color, float alpha, float flat = 1)
    {
        if (alpha <= 0 || width <= 0)
            return;
        (_line.Color, _line.StrokeWidth) = (color.Fade(alpha), width);
        c.DrawOval(x, y, radius, radius * flat, _line);
    }

    void Draw(SKCanvas c, SKPath path, SKColor color, float alpha, float rim)
    {
        if (rim > 0)
        {
            (_line.Color, _line.StrokeWidth) = (_hue.Fade(alpha), rim);
            c.DrawPath(path, _line);
        }
        _fill.Color = color.Fade(Math.Clamp(alpha, 0, 1));
        c.DrawPath(path, _fill);
    }
}
