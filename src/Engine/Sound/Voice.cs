namespace Mirel.Engine;

/// <summary>
/// Plays one sound. The main thread owns a free voice and sets it up. From <see cref="Start"/> on the sound thread owns it, and the main
/// thread only calls <see cref="Set"/> and <see cref="Stop"/>.
/// </summary>
sealed class Voice
{
    const int Free = 0;
    const int Playing = 1;
    const int Stopping = 2;

    /// <summary>Sounds that start within this many seconds are heard as one.</summary>
    const double Moment = 0.05;

    /// <summary>The share of its volume that a stopped sound keeps per buffer: it fades out within a tenth of a second.</summary>
    const float Release = 0.75f;

    volatile int _state;
    volatile float _volume;
    volatile float _pitch;
    volatile AudioMixerGroup _group = AudioMixer.Main.Se;
    AudioClip? _clip;
    short[] _samples = [];
    int _channels;
    int _frames;
    double _step;
    double _position;
    bool _loop;
    float _heard;
    float _share;
    double _begunAt;

    /// <summary>Increases with each use, so that a source can tell whether the voice still plays its own sound.</summary>
    public int Use { get; private set; }

    public bool IsFree => _state == Free;

    /// <summary>Whether this voice started the same clip a moment ago. Main thread only.</summary>
    public bool BeganWith(AudioClip clip) => _state == Playing && _clip == clip && _volume > 0 && Time.UnscaledNow - _begunAt < Moment;

    /// <param name="share">Reduces the volume if the same clip started at the same time.</param>
    public void Start(AudioClip clip, bool loop, float volume, float pitch, AudioMixerGroup group, int outputRate, float share)
    {
        _ = clip.Unpack();
        (_clip, _samples, _channels, _frames) = (clip, clip.Samples, clip.Channels, clip.Frames);
        (_step, _position, _loop) = ((double)clip.SampleRate / outputRate, 0, loop);
        (_share, _begunAt) = (share, Time.UnscaledNow);
        Set(volume, pitch, group);
        // The first samples of a loop contain the echo of its end, and would start with a click.
        _heard = loop ? 0 : volume * group.Gain * share;
        Use++;
        _state = _frames > 0 ? Playing : Free;
    }

    public void Set(float volume, float pitch, AudioMixerGroup group) => (_volume, _pitch, _group) = (volume, pitch, group);

    public void Stop() => Interlocked.CompareExchange(ref _state, Stopping, Playing);

    /// <summary>Adds the next samples of this sound. Sound thread only: no lock, no allocation.</summary>
    public void Mix(Span<float> output)
    {
        var state = _state;
        if (state == Free)
            return;
        var step = _step * Math.Clamp(_pitch, 0, 8);
        // Decoding runs far ahead of playback. On a machine where it doesn't, the sound waits for it.
        if (_clip!.ReadyFrames is var ready && ready < _frames && _position + step * (output.Length / 2) + 1 >= ready)
        {
            if (state == Stopping)
                _state = Free;
            return;
        }
        // A sudden change of volume clicks, so it is spread over one buffer. A stopped sound fades longer, or the chime of a button that
        // leaves with its screen would be cut off. A paused one is silent: its constant level would push the others into the limiter.
        var target =
            step == 0 ? 0
            : state == Playing ? _volume * _group.Gain * _share
            : _heard > 0.001f ? _heard * Release
            : 0;
        var glide = (target - _heard) / (output.Length / 2);
        for (var i = 0; i < output.Length; i += 2)
        {
            if (_position >= _frames)
            {
                if (!_loop)
                {
                    _state = Free;
                    return;
                }
                _position %= _frames;
            }
            var here = (int)_position;
            var next =
                here + 1 < _frames ? here + 1
                : _loop ? 0
                : here;
            var part = (float)(_position - here);
            _heard += glide;
            output[i] += Between(here, next, part, 0) * _heard;
            output[i + 1] += Between(here, next, part, _channels - 1) * _heard;
            _position += step;
        }
        _heard = target;
        if (state == Stopping && target == 0)
            _state = Free;
    }

    float Between(int here, int next, float part, int channel)
    {
        float a = _samples[here * _channels + channel],
            b = _samples[next * _channels + channel];
        return (a + (b - a) * part) / 32768f;
    }
}
