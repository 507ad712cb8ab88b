/*
 * Plays the motions of an ICharacterArt and draws the figure at the current time. Play picks a
 * motion and resets the playback state; Step, which runs in the stage's animation phase while the
 * component is enabled, then advances the time, sends the words it passed, and wraps or finishes
 * the motion. OnDraw only reads that state, together with the paint that Tint prepares.
 * Subscribers and the finished callback run inside Step and may call Play, so Step and Finish are
 * ordered to survive a change of motion midway.
 */
using R3;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>An animated figure. Plays one motion at a time, once or in a loop, in either direction, and reports key moments.</summary>
public sealed class Character : Renderer
{
    readonly Signal<string> _words = new();
    readonly SKPaint _paint = new();
    ICharacterArt? _art;
    Motion? _motion;
    float _time;
    /// <summary>
    /// The art's Look at the latest step. An equal value means that the picture is still the same.
    /// </summary>
    int _look;
    bool _loops,
        _ended;
    /// <summary>
    /// The frame of the last Play. Step skips that frame, so the motion's first moment isn't
    /// advanced before it is shown.
    /// </summary>
    int _startedIn;
    Action? _finished;
    SKColorF _add = new(0, 0, 0, 0),
        _multiply = new(1, 1, 1);
    float _opacity = 1;

    public Character() { }

    public Character(ICharacterArt art) => _art = art;

    /// <summary>Null for a figure that shows nothing.</summary>
    public ICharacterArt? Art
    {
        get => _art;
        set => Change(ref _art, value);
    }

    /// <summary>1 on canvases, 0.01 for figures in the world.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Plays backwards if negative.</summary>
    public float Speed { get; set; } = 1;
    public bool IgnoresTimeScale { get; set; }
    public bool Flipped { get; set; }

    public string MotionName => _motion?.Name ?? "";
    /// <summary>
    /// Stays true while a motion loops, because only Finish sets _ended.
    /// </summary>
    public bool IsPlaying => _motion is not null && !_ended;
    public IReadOnlyList<Motion> Motions => _art?.Motions ?? [];

    /// <summary>Sends the text of each <see cref="MotionWord"/> as the motion reaches it.</summary>
    public Observable<string> Words => _words;

    /// <summary>Added to the whole figure's colour: a white flash, a glow.</summary>
    public SKColorF AddedColor
    {
        get => _add;
        set => Tint(ref _add, value);
    }

    public SKColorF MultipliedColor
    {
        get => _multiply;
        set => Tint(ref _multiply, value);
    }

    public float Opacity
    {
        get => _opacity;
        set => Change(ref _opacity, Math.Clamp(value, 0, 1));
    }

    public override float Bleed => _art is null ? 0 : Math.Max(_art.Bounds.Width, _art.Bounds.Height) * Scale;

    protected internal override SKRect Covered(SKRect box)
    {
        if (_art is null || (_motion ?? _art.Motions.FirstOrDefault()) is not { } motion)
            return box;
        var reach = _art.Reach(motion, _time);
        // Mirroring swaps the edges as well as their signs: -10 to 30 becomes -30 to 10, so left
        // stays below right.
        var (left, right) = Flipped ? (-reach.Right, -reach.Left) : (reach.Left, reach.Right);
        return new(left * Scale, reach.Top * Scale, right * Scale, reach.Bottom * Scale);
    }

    /// <summary>Plays a motion from its start. If the figure lacks it, returns false and calls back in the next frame.</summary>
    public bool Play(string name, bool loops = false, Action? finished = null)
    {
        // Backwards, a motion of 2 seconds starts at 2 and ends at 0. A callback still pending
        // from an earlier Play is replaced without being called.
        _motion = _art?.Find(name);
        (_time, _loops, _ended, _finished, _startedIn) = (Speed < 0 ? _motion?.Length ?? 0 : 0, loops, false, finished, Time.Frame);
        Repaint();
        return _motion is not null;
    }

    protected internal override void OnEnabled() => Object.Stage!.Each(Phase.Animations, Step).WhileEnabled(this);

    protected internal override void OnDestroyed() => _paint.Dispose();

    bool Step()
    {
        if (_ended || _startedIn == Time.Frame)
            return true;
        if (_motion is null)
        {
            if (_finished is not null)
                Finish();
            return true;
        }
        // Copied because a subscriber to Words may call Play during Say, which replaces both
        // fields.
        var (motion, from) = (_motion, _time);
        _time += (IgnoresTimeScale ? Time.UnscaledDelta : Time.Delta) * Speed;
        if (_time != from && _art is not null)
            Change(ref _look, _art.Look(motion, _time));
        Say(motion, from, _time);
        if (_motion != motion || _ended)
            return true;
        // The rest counts only in a loop: length 2 and rest 0.5 wrap at 2.5, but a single run ends
        // at 2.
        var length = motion.Length + (_loops ? motion.Rest : 0);
        var over = Speed < 0 ? _time <= 0 : _time >= length;
        if (!over)
            return true;
        if (_loops && length > 0)
        {
            // Floor wraps in both directions: with length 2, 2.3 becomes 0.3 and -0.3 becomes 1.7.
            // A loop of zero length goes to the other branch, which avoids dividing by zero.
            _time -= MathF.Floor(_time / length) * length;
            if (_art is not null)
                Change(ref _look, _art.Look(motion, _time));
            // Starts just below 0 because Say leaves out its lower bound, and a word at 0 would be
            // skipped on restart.
            Say(motion, -1e-3f, _time);
        }
        else
        {
            _time = Math.Clamp(_time, 0, motion.Length);
            Finish();
        }
        return true;
    }

    void Finish()
    {
        _ended = true;
        // Cleared before the call, so that a callback that calls Play doesn't lose the new
        // callback it sets there.
        var finished = _finished;
        _finished = null;
        finished?.Invoke();
    }

    /// <summary>
    /// Excludes from and includes to, so a word at 1.0 is sent by the step that reaches 1.0 and not
    /// again by the next.
    /// </summary>
    void Say(Motion motion, float from, float to)
    {
        // A plain loop, since an enumerator would allocate in every frame.
        for (var i = 0; i < motion.Words.Count && _motion == motion; i++)
            if (motion.Words[i] is var (time, text) && time > from && time <= to)
                _words.Send(text);
    }

    void Tint(ref SKColorF field, SKColorF value)
    {
        if (field == value)
            return;
        field = value;
        // OnDestroyed has disposed the paint by then, so only the value is kept.
        if (IsGone)
            return;
        var (m, a) = (_multiply, _add);
        var old = _paint.ColorFilter;
        // Each row of five makes one channel: red 0.5, multiplied by 0.5 with 0.2 added, gives
        // 0.45. Without a tint the filter is null, which lets OnDraw do without the paint.
        _paint.ColorFilter =
            m == new SKColorF(1, 1, 1) && a is { Red: 0, Green: 0, Blue: 0 }
                ? null
                : SKColorFilter.CreateColorMatrix([
                    m.Red,
                    0,
                    0,
                    0,
                    a.Red,
                    0,
                    m.Green,
                    0,
                    0,
                    a.Green,
                    0,
                    0,
                    m.Blue,
                    0,
                    a.Blue,
                    0,
                    0,
                    0,
                    m.Alpha,
                    0,
                ]);
        old?.Dispose();
        Repaint();
    }

    protected internal override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_art is null)
            return;
        // A figure that has played nothing, or lacks the motion asked for, stands in its first
        // one.
        var motion = _motion ?? (_art.Motions.Count > 0 ? _art.Motions[0] : null);
        if (motion is null)
            return;
        _paint.Color = SKColors.White.WithAlpha((byte)(alpha * _opacity * 255));
        canvas.Save();
        canvas.Scale(Flipped ? -Scale : Scale, Scale);
        var plain = _paint.ColorFilter is null && alpha * _opacity >= 1;
        _art.Draw(canvas, motion, _time, plain ? null : _paint);
        canvas.Restore();
    }
}
