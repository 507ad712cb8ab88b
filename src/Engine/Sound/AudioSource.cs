namespace Mirel.Engine;

/// <summary>
/// Plays sounds. <see cref="IsPlaying"/> follows the length of the clips on the game's own clock, so that waiting for a sound takes as long
/// on a machine without a sound device, and always ends.
/// </summary>
public sealed class AudioSource : Component
{
    readonly List<Sound> _sounds = [];

    public AudioClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>The playback speed, which also changes the pitch, even while the sound plays. 0 pauses it.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Plays the clip whenever the object becomes active.</summary>
    public bool PlayOnEnabled { get; set; }

    /// <summary>The mixer group for the sounds; null for effects.</summary>
    public AudioMixerGroup? Group { get; set; }

    public bool IsPlaying => _sounds.Count > 0;

    /// <summary>Plays the clip from its start. Stops the last run of it, but not one-shot sounds.</summary>
    public void Play()
    {
        foreach (var sound in _sounds.Where(static s => s.IsClip))
            sound.Silence();
        _sounds.RemoveAll(static s => s.IsClip);
        Start(Clip, Loop, 1, true);
    }

    /// <summary>Plays a sound in addition to those already playing.</summary>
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
        /// <summary>Even a missing sound lasts a few frames, so that a caller can wait for its start and its end.</summary>
        const int ShortestFrames = 2;

        Voice? _voice;
        int _use;
        float _time;
        int _frames;

        /// <summary>Whether it was started by Play and not by PlayOneShot.</summary>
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
            // Music that started without a sound device becomes audible once there is one.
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
