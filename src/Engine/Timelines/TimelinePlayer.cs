using R3;

namespace Mirel.Engine;

/// <summary>Plays a timeline. "Stopped" comes once when the end is reached, also by a jump, and never because the object was switched off.</summary>
public sealed class TimelinePlayer : Component
{
    readonly Signal _stopped = new();
    readonly HashSet<TimelineClip> _inside = [],
        _passed = [];
    Timeline? _timeline;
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
            _timeline = value;
            (_playing, _time) = (false, 0);
            _inside.Clear();
            _passed.Clear();
        }
    }

    public bool PlaysOnEnable { get; set; }
    public bool Unscaled { get; set; }

    /// <summary>Apart from pausing: a paused timeline keeps its speed.</summary>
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
            // Backwards, what lies ahead again may happen again.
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
        (_playing, IsPaused, _startedIn) = (true, false, Time.Frame);
    }

    public void Pause() => IsPaused = true;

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

    bool Step()
    {
        if (!_playing || IsPaused || _startedIn == Time.Frame)
            return true;
        _time = Math.Clamp(_time + (Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed, 0, Duration);
        Show();
        return true;
    }

    void Show()
    {
        var timeline = _timeline;
        foreach (var clip in timeline?.Clips ?? [])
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
            // A call may have put in another timeline.
            if (_timeline != timeline)
                return;
        }
        if (_playing && _time >= Duration)
            Finish();
    }

    void Finish()
    {
        _playing = false;
        _inside.Clear();
        _passed.Clear();
        _stopped.Send();
    }
}
