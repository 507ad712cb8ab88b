using R3;

namespace Mirel.Engine;

/// <summary>Plays a timeline. Sends <see cref="Stopped"/> when it reaches the end, but not when the object is deactivated.</summary>
public sealed class TimelinePlayer : Component
{
    readonly Signal _stopped = new();
    readonly HashSet<TimelineClip> _inside = [],
        _passed = [];
    Timeline? _timeline;
    TrackRun? _run;
    float _time;
    bool _playing;
    int _startedIn;

    public TimelinePlayer() { }

    public TimelinePlayer(Timeline timeline) => _timeline = timeline;

    public Timeline? Timeline
    {
        get => _timeline;
        set
        {
            EndRun();
            (_timeline, _time) = (value, 0);
        }
    }

    public bool PlaysOnEnable { get; set; }
    public bool Unscaled { get; set; }

    /// <summary>Not affected by pausing.</summary>
    public float Speed { get; set; } = 1;
    public bool IsPaused { get; private set; }
    public bool IsPlaying => _playing;
    public float Duration => _timeline?.Duration ?? 0;
    public Observable<Unit> Stopped => _stopped;

    public float Elapsed
    {
        get => _time;
        set
        {
            // After a jump backwards, clips that are ahead again can play again.
            if (value < _time)
                _passed.RemoveWhere(c => c.End >= value);
            _time = Math.Clamp(value, 0, Duration);
            if (_playing)
                Show();
        }
    }

    public void Play()
    {
        if (!_playing && _time >= Duration)
            Elapsed = 0;
        _run ??= new(this, _timeline?.Tracks ?? []);
        (_playing, IsPaused, _startedIn) = (true, false, Time.Frame);
    }

    /// <summary>
    /// Plays from the start, and applies it at once. Otherwise objects that appear with it would show their initial state for a frame.
    /// </summary>
    public void PlayFromStart()
    {
        Play();
        // A timeline without length ends a frame later, so that the caller can subscribe first.
        if (Duration > 0)
            Elapsed = 0;
    }

    public void Pause()
    {
        if (IsPaused)
            return;
        IsPaused = true;
        _run?.Interrupt(_inside);
    }

    public void Resume() => IsPaused = false;

    public void Stop()
    {
        if (_playing)
            Finish();
    }

    protected internal override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
        Object.Stage!.Each(Phase.Animations, Step).WhileEnabled(this);
    }

    protected internal override void OnDestroyed() => EndRun();

    bool Step()
    {
        if (!_playing || IsPaused || _startedIn == Time.Frame)
            return true;
        _time = Math.Clamp(_time + (Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed, 0, Duration);
        Show();
        _run?.Mix();
        return true;
    }

    void Show()
    {
        var timeline = _timeline;
        foreach (var clip in (timeline?.Clips ?? []).Concat(_run?.Clips ?? []))
        {
            if (_passed.Contains(clip) || clip.Start > _time)
                continue;
            if (_inside.Add(clip))
                clip.Entered?.Invoke();
            clip.Running?.Invoke(Math.Min(_time - clip.Start, clip.Length));
            if (_time >= clip.End && _inside.Remove(clip))
            {
                _passed.Add(clip);
                clip.Left?.Invoke();
            }
            // A callback may have set another timeline, or stopped this one.
            if (_timeline != timeline || !_playing)
                return;
        }
        if (_playing && _time >= Duration)
            Finish();
    }

    void Finish()
    {
        EndRun();
        _stopped.Send();
    }

    void EndRun()
    {
        var run = _run;
        (_playing, _run) = (false, null);
        run?.Interrupt(_inside);
        run?.End();
        _inside.Clear();
        _passed.Clear();
    }
}
