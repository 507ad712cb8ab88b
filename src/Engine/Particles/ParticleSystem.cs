/*
 * Simulates short-lived particles and paints them with Skia. Play restarts the emission clock and
 * emits a burst; Step, registered when the component is enabled, emits the stream, moves and ages
 * the pieces and drops expired ones. OnDraw paints the same list, and Covered reports its bounds.
 * Positions have y up, and only Covered and OnDraw turn y over for the canvas. Style is read
 * afresh in each step, so replacing it also affects particles already flying.
 */
using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>How the particles of a burst or a stream look and move.</summary>
public sealed record ParticleStyle
{
    public int Burst { get; init; } = 12;

    /// <summary>Particles per second, in addition to the burst.</summary>
    public float Rate { get; init; }
    /// <summary>
    /// Seconds of emission after Play. With Loops, the burst is repeated at this interval.
    /// </summary>
    public float Duration { get; init; } = 0.5f;
    public bool Loops { get; init; }
    public float Life { get; init; } = 0.7f;
    public float Speed { get; init; } = 300;

    /// <summary>Degrees, counter-clockwise from the right. <see cref="Spread"/> is the angle around it.</summary>
    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 360;
    public float Gravity { get; init; } = -400;
    public float Size { get; init; } = 24;
    /// <summary>
    /// Degrees per second. The canvas has y pointing down, so positive values turn clockwise,
    /// unlike Direction.
    /// </summary>
    public float Spin { get; init; } = 180;

    /// <summary>The area around the object in which particles start.</summary>
    public Vector2 Area { get; init; }
    /// <summary>
    /// Emit picks one by random index, so the list needs at least one entry.
    /// </summary>
    public IReadOnlyList<SKColor> Colors { get; init; } = [SKColors.White];

    /// <summary>The shape of a particle, about one unit wide around the origin; null for a circle.</summary>
    public SKPath? Shape { get; init; }
}

/// <summary>Particles that fly and fade, in the world or on a canvas.</summary>
public sealed class ParticleSystem(ParticleStyle style) : Renderer
{
    struct Piece
    {
        public Vector2 At,
            Way;
        public float Age,
            Turn,
            Size;
        public SKColor Color;
    }

    readonly List<Piece> _pieces = [];
    readonly SKPaint _paint = new() { IsAntialias = true };
    float _time,
        _owed;
    bool _emitting,
        _paused;

    public ParticleSystem()
        : this(new ParticleStyle()) { }

    public ParticleStyle Style { get; set; } = style;
    public bool Unscaled { get; set; }
    public bool PlaysOnEnable { get; set; } = true;
    /// <summary>
    /// Stays true after emission has ended until the last piece expires, which keeps Step moving
    /// them.
    /// </summary>
    public bool IsPlaying => !_paused && (_emitting || _pieces.Count > 0);

    /// <summary>Covers only the current particles. The full reach of a stream would have the whole screen redrawn every frame.</summary>
    protected internal override SKRect Covered(SKRect box)
    {
        var (least, most) = (Vector2.Zero, Vector2.Zero);
        // The distance to the farthest corner of the bounds, so that the shape stays inside at any
        // turn. A shape from -0.5 to 0.5 on both axes gives about 0.71.
        var half = Style.Shape?.Bounds is { } shape
            ? new Vector2(Math.Max(-shape.Left, shape.Right), Math.Max(-shape.Top, shape.Bottom)).Length()
            : .5f;
        for (var i = 0; i < _pieces.Count; i++)
        {
            // Uses the full size, although OnDraw shrinks ageing pieces, so the bounds err on the
            // large side.
            var reach = new Vector2(half * _pieces[i].Size);
            (least, most) =
                i == 0
                    ? (_pieces[i].At - reach, _pieces[i].At + reach)
                    : (Vector2.Min(least, _pieces[i].At - reach), Vector2.Max(most, _pieces[i].At + reach));
        }
        return new(least.X, -most.Y, most.X, -least.Y);
    }

    public void Play()
    {
        // After a pause, only resumes: the clock goes on where it stood and no new burst is
        // emitted.
        if (_paused)
        {
            _paused = false;
            return;
        }
        (_emitting, _time, _owed) = (true, 0, 0);
        for (var i = 0; i < Style.Burst; i++)
            Emit();
        Repaint();
    }

    /// <summary>Stops emitting particles. Existing ones fly on unless they are cleared.</summary>
    public void Stop(bool clear = false)
    {
        _emitting = false;
        if (clear)
            _pieces.Clear();
        Repaint();
    }

    public void Pause() => _paused = true;

    void Emit()
    {
        var random = Stage.Current.Random;
        // Spread is centred on Direction: 90 with a spread of 40 gives angles from 70 to 110
        // degrees.
        var angle = (Style.Direction + (random.NextSingle() - .5f) * Style.Spread) * MathF.PI / 180;
        // Start points are centred on the object. Speed varies from 50 to 100 percent of the
        // style's and size from 60 to 100, so that a burst doesn't move as one ring.
        _pieces.Add(
            new()
            {
                At = (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(.5f)) * Style.Area,
                Way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Style.Speed * (.5f + random.NextSingle() * .5f),
                Turn = random.NextSingle() * 360,
                Size = Style.Size * (.6f + random.NextSingle() * .4f),
                Color = Style.Colors[random.Next(Style.Colors.Count)],
            }
        );
    }

    protected internal override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
        // Registered even if nothing plays yet, so a later Play only has to set the state that
        // Step checks.
        Object.Stage!.Each(Phase.Animations, Step).WhileEnabled(this);
    }

    protected internal override void OnDisabled() => Stop(clear: true);

    protected internal override void OnDestroyed() => _paint.Dispose();

    bool Step()
    {
        if (!IsPlaying)
            return true;
        // Capped so that a long hitch can't make particles leap or flood the list: at a rate of
        // 50, a 2-second frame emits about 5, not 100.
        var seconds = Math.Min(Unscaled ? Time.UnscaledDelta : Time.Delta, 0.1f);
        _time += seconds;
        if (_emitting)
        {
            // Carries the fraction over to later steps. A rate of 30 at 60 frames per second adds
            // 0.5 per step, which emits one particle every second step.
            for (_owed += Style.Rate * seconds; _owed >= 1; _owed--)
                Emit();
            if (_time >= Style.Duration)
            {
                _emitting = Style.Loops;
                _time = 0;
                for (var i = 0; Style.Loops && i < Style.Burst; i++)
                    Emit();
            }
        }
        // The span allows the structs to be changed in place. The list must not grow or shrink
        // while it is in use, so Emit runs before it and RemoveAll after.
        var pieces = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_pieces);
        foreach (ref var piece in pieces)
        {
            piece.Age += seconds;
            piece.Way.Y += Style.Gravity * seconds;
            piece.At += piece.Way * seconds;
            piece.Turn += Style.Spin * seconds;
        }
        _pieces.RemoveAll(p => p.Age >= Style.Life);
        // Needed even when the last piece has just been removed, since IsPlaying is then false and
        // the next step returns early.
        Repaint();
        return true;
    }

    protected internal override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        foreach (var piece in _pieces)
        {
            var left = 1 - piece.Age / Style.Life;
            // Full alpha for the first half of the life, then a linear fade: with a quarter of the
            // life left, alpha is half.
            _paint.Color = piece.Color.WithAlpha((byte)(piece.Color.Alpha * alpha * Math.Min(1, left * 2)));
            canvas.Save();
            canvas.Translate(piece.At.X, -piece.At.Y);
            canvas.RotateDegrees(piece.Turn);
            // Shrinks from full to half size over the life. Translating first makes the piece turn
            // and shrink around its own centre.
            canvas.Scale(piece.Size * (.5f + left * .5f));
            if (Style.Shape is { } shape)
                canvas.DrawPath(shape, _paint);
            else
                canvas.DrawCircle(0, 0, .5f, _paint);
            canvas.Restore();
        }
    }
}
