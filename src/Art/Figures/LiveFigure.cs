namespace Tarvo.Art;

/// <summary>
/// A person or creature that moves. Its parts are cut out once; each stance is put together from them once and kept as a picture,
/// so that a figure that breathes, or strikes for the second time, costs no more than laying down one picture.
/// </summary>
public sealed class LiveFigure : IDisposable
{
    const float BlinkEvery = 2.4f;
    const float BlinkFor = .14f;
    static readonly SKSamplingOptions _smooth = new(SKFilterMode.Linear);
    static readonly SKColorFilter _flash = SKColorFilter.CreateColorMatrix([
        .3f,
        0,
        0,
        0,
        .7f,
        0,
        .3f,
        0,
        0,
        .7f,
        0,
        0,
        .3f,
        0,
        .7f,
        0,
        0,
        0,
        1,
        0,
    ]);

    readonly Func<Mood, Cutout> _cut;
    readonly Stance _ease;
    readonly float _unitsTall;
    readonly float _waist;
    readonly float _phase;
    readonly Life _life;
    readonly Lazy<LiveFigure> _secondForm;
    readonly Dictionary<string, (Motion Motion, Motion.Key[] Keys)> _motions = [];
    readonly Dictionary<(Stance Stance, bool Flip), LinkedListNode<((Stance, bool) Key, FigureFrame Frame)>> _frames = [];
    readonly LinkedList<((Stance, bool) Key, FigureFrame Frame)> _lastUsed = [];
    readonly Lock _making = new();
    long _bytes;
    int _disposals;
    FigureParts? _parts;
    (float Scale, int Times) _asked;
    readonly SKPaint _white = new() { ColorFilter = _flash };

    /// <param name="who">The person; its pose is ignored.</param>
    /// <param name="height">Height in canvas units, from the feet to the top of the hair.</param>
    public LiveFigure(Figure who, float height = 160)
        : this(
            m => who.Cut(new(), m),
            who.Stance(Pose.Idle),
            who.Feels,
            who.Seed,
            Life.Person,
            () => new(who with { Awakened = true }, height)
        )
    {
        (_unitsTall, _waist, Height) = (300, 100, height);
    }

    public LiveFigure(Creature who, float height = 130)
        : this(
            m => who.Cut(new(), m),
            who.Stance(Pose.Idle),
            who.Feels,
            who.Seed,
            Menagerie.LifeOf(who.Kind),
            () => new(who with { Awakened = true }, height)
        ) => (_unitsTall, Height) = (250, height);

    LiveFigure(Func<Mood, Cutout> cut, Stance ease, Mood? feels, int seed, Life life, Func<LiveFigure> secondForm)
    {
        _secondForm = new(secondForm);
        (_cut, _ease, _life) = (cut, ease with { Mood = feels ?? ease.Mood }, life);
        _phase = Lot.Pick(seed, "breath", 48) / 10f; // nobody breathes in step
    }

    public float Height { get; }

    /// <summary>The same figure, awakened. It is made when first asked for, and disposed with this one.</summary>
    public LiveFigure SecondForm => _secondForm.Value;

    /// <summary>Makes the pictures of a motion now, so that the first frames don't have to. Any thread may do it.</summary>
    /// <param name="zoom">Pixels per canvas unit.</param>
    public void Prepare(float zoom = 1, string motion = "wait", bool flip = false)
    {
        var begun = _disposals;
        var length = Motions.Find(motion).Length;
        for (var (t, step) = (0f, Step(Motions.Find(motion))); t < length; t += step)
            lock (_making) // one picture at a time: whoever draws meanwhile waits no longer than for its own
            {
                if (_disposals != begun)
                    return;
                Fit(zoom * Height / _unitsTall);
                Frame(At(Find(motion), t).Drawn, flip);
            }
    }

    /// <summary>Draws the figure with its feet at (0, 0), looking to the right, as it is <paramref name="time"/> seconds into a motion.</summary>
    /// <param name="paint">Its colour filter and its opacity are laid over the whole figure.</param>
    public void Draw(SKCanvas canvas, string motion, float time, SKPaint? paint = null)
    {
        lock (_making)
        {
            var m = canvas.TotalMatrix;
            var k = Height / _unitsTall;
            Fit(k * MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY));
            var (stance, drawn) = At(Find(motion), time);
            var flip = m is { SkewX: 0, SkewY: 0, ScaleX: < 0 }; // a mirrored picture is kept mirrored: that is laid down much faster
            var frame = Frame(drawn, flip);
            if (stance.Flash > .5f)
            {
                _white.Color = White.WithAlpha(paint?.Color.Alpha ?? 255);
                paint = _white;
            }

            canvas.Save();
            canvas.Translate(Offset(stance, k));
            canvas.Scale((flip ? -k : k) / _parts!.Scale, k / _parts.Scale);
            m = canvas.TotalMatrix;
            if (m is { SkewX: 0, SkewY: 0 } && MathF.Abs(m.ScaleX - 1) < .002f && MathF.Abs(m.ScaleY - 1) < .002f)
                canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(m.TransX), MathF.Round(m.TransY)));
            canvas.DrawImage(frame.Image, frame.At.X, frame.At.Y, _smooth, paint);
            canvas.Restore();
        }
    }

    /// <summary>Equal for moments that look the same.</summary>
    public int Look(string motion, float time)
    {
        lock (_making)
        {
            var (stance, drawn) = At(Find(motion), time);
            return HashCode.Combine(drawn, stance.Shift, stance.Lift, stance.Lean, stance.Flash > .5f);
        }
    }

    /// <summary>Where a moment's picture lies around the feet; empty before the figure has been drawn.</summary>
    public SKRect Reach(string motion, float time)
    {
        lock (_making)
        {
            if (_parts is null)
                return default;
            var (stance, drawn) = At(Find(motion), time);
            var (frame, k, scale) = (Frame(drawn, false), Height / _unitsTall, Height / _unitsTall / _parts.Scale);
            var at = Offset(stance, k);
            return SKRect.Create(
                at.X + frame.At.X * scale,
                at.Y + frame.At.Y * scale,
                frame.Image.Width * scale,
                frame.Image.Height * scale
            );
        }
    }

    SKPoint Offset(in Stance stance, float k) =>
        new((stance.Shift - _waist * MathF.Sin(stance.Lean * MathF.PI / 180)) * k, -stance.Lift * k);

    /// <summary>The stance of a moment, and the one that is drawn for it: without place, and no finer in time than the eye.</summary>
    (Stance Stance, Stance Drawn) At((Motion Motion, Motion.Key[] Keys) found, float time)
    {
        var (motion, keys) = found;
        if (motion.Loops)
            time = (time + _phase) % motion.Length;
        time = Math.Clamp(time, 0, motion.Length);
        var step = Step(motion);
        var drawn = Pose(MathF.Round(time / step) * step);
        return (Pose(time), Stance.Rounded(drawn with { Shift = 0, Lift = 0, Flash = 0 }));

        Stance Pose(float t)
        {
            var s = _life.Apply(Motion.At(keys, t), t);
            var blinks = motion.Loops && s.Mood == _ease.Mood && t % BlinkEvery is > BlinkFor and < 2 * BlinkFor;
            return blinks ? s with { Mood = Mood.Calm } : s;
        }
    }

    static float Step(Motion motion) => motion.Length > 1.5f && motion.Loops ? 1 / 15f : 1 / 30f;

    (Motion Motion, Motion.Key[] Keys) Find(string name)
    {
        if (!_motions.TryGetValue(name, out var found))
        {
            var motion = Motions.Find(name);
            _motions[name] = found = (motion, motion.Keys(_ease));
        }
        return found;
    }

    // Pictures are made for the size at which the figure stands. While a camera moves, those at hand serve.
    void Fit(float scale)
    {
        scale = Math.Clamp(scale, .05f, 6);
        _asked = MathF.Abs(scale - _asked.Scale) < .001f * scale ? (_asked.Scale, _asked.Times + 1) : (scale, 0);
        if (_parts is not null && (_parts.Scale == _asked.Scale || _asked.Times < 6 && _parts.Scale * 1.5f > scale))
            return;
        Clear();
        _parts = new(_cut, _ease.Mood, _asked.Scale);
    }

    FigureFrame Frame(in Stance stance, bool flip)
    {
        var key = (stance, flip);
        if (_frames.TryGetValue(key, out var known))
        {
            _lastUsed.Remove(known);
            _lastUsed.AddLast(known);
            return known.Value.Frame;
        }
        var frame = _parts!.Compose(stance, flip);
        _frames[key] = _lastUsed.AddLast((key, frame));
        for (_bytes += frame.Bytes; _bytes > Math.Max(12_000_000, frame.Bytes * 30L); )
            Forget(_lastUsed.First!);
        return frame;
    }

    void Forget(LinkedListNode<((Stance, bool) Key, FigureFrame Frame)> old)
    {
        _frames.Remove(old.Value.Key);
        _lastUsed.Remove(old);
        _bytes -= old.Value.Frame.Bytes;
        old.Value.Frame.Image.Dispose();
    }

    void Clear()
    {
        while (_lastUsed.First is { } old)
            Forget(old);
        _parts = null;
    }

    /// <summary>Lets go of all pictures. The figure makes them again when it is drawn.</summary>
    public void Dispose()
    {
        if (_secondForm.IsValueCreated)
            _secondForm.Value.Dispose();
        lock (_making)
        {
            _disposals++;
            Clear();
        }
    }
}
