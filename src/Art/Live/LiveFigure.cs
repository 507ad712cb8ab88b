namespace Tarvo.Art;

/// <summary>A person or creature that moves. Its parts are cut out once, and combined for each stance.</summary>
public sealed class LiveFigure : IDisposable
{
    const float BlinkEvery = 2.4f;
    const float BlinkFor = .14f;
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
    readonly FigureFrames _frames = new();
    readonly Lock _making = new();

    /// <summary>Held while parts are cut out in advance. That takes long, so callers that only need a stance mustn't wait for it.</summary>
    readonly Lock _cutting = new();
    bool _wasDisposed;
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
        _phase = Lot.Pick(seed, "breath", 48) / 10f; // figures shouldn't breathe in step
    }

    public float Height { get; }

    /// <summary>
    /// Whether to draw quickly, for sixty frames per second: other threads finish the pictures of a loop, and until then its parts are
    /// drawn separately. If false, each picture is finished before it is shown, so that the same moment always looks exactly the same.
    /// </summary>
    public bool IsHurried { get; set; }

    /// <summary>The same figure, awakened. It is created on first use, and disposed with this one.</summary>
    public LiveFigure SecondForm
    {
        get
        {
            _secondForm.Value.IsHurried = IsHurried;
            return _secondForm.Value;
        }
    }

    /// <summary>Cuts out the parts now, so that the first frame doesn't have to. Can be called on any thread.</summary>
    /// <param name="zoom">Pixels per canvas unit.</param>
    /// <param name="again">Whether to replace existing parts that are too coarse or too fine.</param>
    public void Prepare(float zoom = 1, bool again = false)
    {
        lock (_cutting)
        {
            if (IsDone())
                return;
            var parts = new FigureParts(_cut, _ease.Mood, ScaleFor(zoom));
            lock (_making)
                if (IsDone())
                    parts.Dispose();
                else
                    Take(parts);
        }

        bool IsDone()
        {
            lock (_making)
                return _wasDisposed || (again ? Suits(ScaleFor(zoom)) : _parts is not null);
        }
    }

    /// <summary>
    /// Whether it can be drawn without first cutting out its parts. Also true for a disposed figure, which can't become ready.
    /// </summary>
    public bool IsReadyFor(float zoom)
    {
        lock (_making)
            return _wasDisposed || Suits(ScaleFor(zoom));
    }

    /// <summary>Draws the figure with its feet at (0, 0), facing right, <paramref name="time"/> seconds into a motion.</summary>
    /// <param name="paint">Its colour filter and opacity apply to the whole figure.</param>
    /// <param name="flashes">Whether the motion may turn the figure white. If false, it keeps its colours.</param>
    public void Draw(SKCanvas canvas, string motion, float time, SKPaint? paint = null, bool flashes = true)
    {
        if (_parts is null)
            lock (_cutting) { }
        lock (_making)
        {
            var m = canvas.TotalMatrix;
            var k = Height / _unitsTall;
            Fit(ScaleFor(MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY)));
            var found = Find(motion);
            var (stance, drawn) = At(found, time);
            if (flashes && IsWhite(stance))
            {
                _white.Color = White.WithAlpha(paint?.Color.Alpha ?? 255);
                paint = _white;
            }

            canvas.Save();
            canvas.Translate(Offset(stance, k));
            canvas.Scale(k);
            if (!GoesRound(found.Motion, time) || !_frames.TryDraw(canvas, _parts!, motion, drawn, paint, IsHurried))
                _parts!.Draw(canvas, drawn, paint);
            else if (IsHurried)
                for (var i = 1; i <= _frames.Ahead; i++)
                    _frames.Order(_parts!, At(found, time + i * Step(found.Motion, time)).Drawn);
            canvas.Restore();
        }
    }

    /// <summary>Whether the motion turns the figure white at this moment, as a blow does.</summary>
    public bool Flashes(string motion, float time)
    {
        lock (_making)
            return IsWhite(At(Find(motion), time).Stance);
    }

    static bool IsWhite(in Stance stance) => stance.Flash > .5f;

    /// <summary>Returns a number that is equal for moments that look the same.</summary>
    public int Look(string motion, float time)
    {
        lock (_making)
        {
            var (stance, drawn) = At(Find(motion), time);
            return HashCode.Combine(drawn, stance.Shift, stance.Lift, stance.Lean, IsWhite(stance));
        }
    }

    /// <summary>Returns the area around the feet that the figure covers at a moment; empty before its parts have been cut out.</summary>
    public SKRect Reach(string motion, float time)
    {
        lock (_making)
        {
            if (_parts is null)
                return default;
            var (stance, drawn) = At(Find(motion), time);
            var k = Height / _unitsTall;
            var at = Offset(stance, k);
            return SKMatrix.CreateScaleTranslation(k, k, at.X, at.Y).MapRect(_parts.Reach(drawn));
        }
    }

    SKPoint Offset(in Stance stance, float k) =>
        new((stance.Shift - _waist * MathF.Sin(stance.Lean * MathF.PI / 180)) * k, -stance.Lift * k);

    /// <summary>
    /// Returns the stance at a moment, and the one to draw for it: without its position, and in time steps too short to notice.
    /// </summary>
    (Stance Stance, Stance Drawn) At((Motion Motion, Motion.Key[] Keys) found, float time)
    {
        var (motion, keys) = found;
        if (motion.Loops)
            time = (time + _phase) % motion.Length;
        time = Math.Clamp(time, 0, motion.Length + motion.Rest);
        var step = Step(motion, time);
        var drawn = Pose(MathF.Round(time / step) * step);
        return (Pose(time), Stance.Rounded(drawn with { Shift = 0, Lift = 0, Flash = 0 }));

        Stance Pose(float t)
        {
            var s = _life.Apply(Motion.At(keys, t), t);
            var blinks = GoesRound(motion, t) && s.Mood == _ease.Mood && t % BlinkEvery is > BlinkFor and < 2 * BlinkFor;
            return blinks ? s with { Mood = Mood.Calm } : s;
        }
    }

    /// <summary>Whether the motion loops or is in the pause between repetitions, which is as calm as a loop.</summary>
    static bool GoesRound(Motion motion, float time) => motion.Loops || time > motion.Length;

    static float Step(Motion motion, float time) => GoesRound(motion, time) && motion.Length + motion.Rest > 1.5f ? 1 / 15f : 1 / 30f;

    (Motion Motion, Motion.Key[] Keys) Find(string name)
    {
        if (!_motions.TryGetValue(name, out var found))
        {
            var motion = Motions.Find(name);
            _motions[name] = found = (motion, motion.Keys(_ease));
        }
        return found;
    }

    // Parts are cut for the figure's current size. Existing ones are used for similar sizes, and while a camera moves.
    void Fit(float scale)
    {
        _asked = MathF.Abs(scale - _asked.Scale) < .001f * scale ? (_asked.Scale, _asked.Times + 1) : (scale, 0);
        if (Suits(scale))
            return;
        if (!IsHurried || _parts is null)
        {
            if (_asked.Times >= 6 || !(scale / _parts?.Scale < 1.6f))
                Take(new(_cut, _ease.Mood, scale));
        }
        // Until these parts are ready, the window shows the old ones.
        else if (_asked.Times == 6)
            Task.Run(() => Prepare(scale * _unitsTall / Height, again: true));
    }

    float ScaleFor(float zoom) => Math.Clamp(zoom * Height / _unitsTall, .05f, 6);

    bool Suits(float scale) => scale / _parts?.Scale is > .65f and < 1.12f;

    void Take(FigureParts parts)
    {
        _frames.Dispose();
        _parts?.Dispose();
        _parts = parts;
    }

    /// <summary>Releases all pictures. The figure creates them again when it is drawn.</summary>
    public void Dispose()
    {
        if (_secondForm.IsValueCreated)
            _secondForm.Value.Dispose();
        lock (_making)
        {
            _wasDisposed = true;
            _frames.Dispose();
            _parts?.Dispose();
            _parts = null;
        }
    }
}
