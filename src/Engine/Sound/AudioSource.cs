namespace Mirel.Engine;

/// <summary>
/// Plays sounds. What it reports follows the length of its clips on the game's own clock, so that whoever waits for a sound waits
/// as long on a machine without a sound device, and never for ever.
/// </summary>
public sealed class AudioSource : Component
{
    readonly List<Sound> _sounds = [];

    public AudioClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Speed and with it the height of the tone; may change while the sound plays. At 0 it stands still.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Plays the clip whenever the object becomes active.</summary>
    public bool PlayOnEnabled { get; set; }

    /// <summary>The fader that the sound goes through; without one it counts as an effect.</summary>
    public AudioMixerGroup? Group { get; set; }

    public bool IsPlaying => _sounds.Count > 0;

    /// <summary>Plays the clip from its start. One that still plays is cut off; sounds played once go on.</summary>
    public void Play()
    {
        foreach (var sound in _sounds.Where(static s => s.IsClip))
            sound.Silence();
        _sounds.RemoveAll(static s => s.IsClip);
        Start(Clip, Loop, 1, true);
    }

    /// <summary>Plays a sound over whatever plays already.</summary>
    public void PlayOneShot(AudioClip? clip, float volume = 1) => Start(clip, false, volume, false);

    /// <summary>Cuts off everything that this source plays.</summary>
    public void Stop()
    {
        foreach (var sound in _sounds)
            sound.Silence();
        _sounds.Clear();
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnEnabled)
            Play();
    }

    protected internal override void OnFrame()
    {
        if (_sounds.Count == 0)
            return;
        var step = Time.UnscaledDelta * Math.Max(0, Pitch);
        foreach (var sound in _sounds)
            sound.Advance(step, this);
        _sounds.RemoveAll(static s => s.IsOver);
    }

    protected internal override void OnDisabled() => Stop();

    void Start(AudioClip? clip, bool loop, float volume, bool isClip)
    {
        if (!IsLive)
            return;
        var sound = new Sound(clip, loop, volume, isClip);
        sound.Begin(this);
        _sounds.Add(sound);
    }

    sealed class Sound(AudioClip? clip, bool loop, float volume, bool isClip)
    {
        /// <summary>Even a missing sound starts and ends in frames of its own, so that a caller can wait for both.</summary>
        const int ShortestFrames = 2;

        Voice? _voice;
        int _use;
        float _time;
        int _frames;

        /// <summary>Not one of the sounds that are played once over the others.</summary>
        public bool IsClip => isClip;

        public bool IsOver => _frames > ShortestFrames && _time >= (clip?.Length ?? 0) && (!loop || clip is null);

        public void Begin(AudioSource source)
        {
            if (clip is not null)
                _voice = AudioOutput.Play(clip, loop, volume * source.Volume, source.Pitch, source.Group ?? AudioMixer.Main.Se);
            _use = _voice?.Use ?? 0;
        }

        public void Advance(float seconds, AudioSource source)
        {
            _frames++;
            _time += seconds;
            if (_voice?.Use == _use)
                _voice.Set(volume * source.Volume, source.Pitch, source.Group ?? AudioMixer.Main.Se);
            // Music that began without a loudspeaker is heard once there is one.
            else if (_voice is null && loop)
                Begin(source);
        }

        public void Silence()
        {
            if (_voice?.Use == _use)
                _voice.Stop();
        }
    }
}
