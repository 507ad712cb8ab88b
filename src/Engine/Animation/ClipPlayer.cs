namespace Mirel.Engine;

/// <summary>
/// Plays an object's clips. Callers wait for <see cref="IsPlaying"/> to become true and then false, so it is true right after
/// <see cref="Play"/> and for at least two more frames, even if the clip is missing or empty.
/// </summary>
public sealed class ClipPlayer : Component
{
    const int LeastFrames = 2;

    readonly Dictionary<string, Clip> _clips = [];
    Clip? _current;
    bool _playing;
    int _startedIn;

    /// <summary>Seconds up to which events have fired; negative until those at 0 have.</summary>
    float _shownUntil = -1;

    public ClipPlayer(params ReadOnlySpan<Clip> clips)
    {
        foreach (var clip in clips)
            Add(clip);
    }

    /// <summary>Played when the caller names no clip: the first one added, unless set.</summary>
    public Clip? Default { get; set; }

    /// <summary>Plays the default clip whenever the component is enabled.</summary>
    public bool PlaysOnEnable { get; set; }

    public bool Unscaled { get; set; }
    public float Speed { get; set; } = 1;
    public Clip? Current => _current;

    /// <summary>Seconds into the clip. Stops at its length unless the clip loops.</summary>
    public float Elapsed { get; set; }

    public bool IsPlaying => _playing;

    public void Add(Clip clip)
    {
        _clips[clip.Name] = clip;
        Default ??= clip;
    }

    public void Play(string? name = null)
    {
        _current = name is null ? Default : _clips.GetValueOrDefault(name);
        (Elapsed, _shownUntil) = (0, -1);
        (_playing, _startedIn) = (true, Time.Frame);
        _current?.Sample(Object, 0);
    }

    public void Stop() => _playing = false;

    /// <summary>Shows a moment of a clip without playing it.</summary>
    public void Sample(string name, float time) => _clips.GetValueOrDefault(name)?.Sample(Object, time);

    protected internal override void OnEnabled()
    {
        if (PlaysOnEnable)
            Play();
        Object.Stage!.Each(Phase.Animations, Step).WhileEnabled(this);
    }

    protected internal override void OnDisabled() => _playing = false;

    bool Step()
    {
        if (!_playing)
            return true;
        var length = _current?.Length ?? 0;
        Elapsed += (Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed;
        var loops = _current is { Loops: true, Length: > 0 };
        if (!loops)
            Elapsed = Math.Clamp(Elapsed, 0, length);
        if (_current is not null)
        {
            _current.Sample(Object, loops ? Elapsed % length : Elapsed);
            FireEvents(_current, loops);
        }
        if (!loops && (Elapsed >= length || (Speed < 0 && Elapsed <= 0)) && Time.Frame - _startedIn > LeastFrames)
            _playing = false;
        return true;
    }

    /// <summary>Fires all events since the last frame. An event may start another clip.</summary>
    void FireEvents(Clip clip, bool loops)
    {
        var from = _shownUntil;
        _shownUntil = Elapsed;
        for (var round = loops ? MathF.Floor(Math.Max(0, from) / clip.Length) : 0; ; round++)
        {
            var start = round * clip.Length;
            foreach (var e in clip.Events)
                if (_current == clip && start + e.Time <= Elapsed && start + e.Time > from)
                    e.Fire(Object);
            if (!loops || start + clip.Length > Elapsed || _current != clip)
                return;
        }
    }
}
