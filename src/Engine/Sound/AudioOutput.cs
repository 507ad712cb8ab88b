using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>
/// The loudspeaker: mixes all voices on the thread of the sound device. Without a device the game goes on in silence until one is plugged in.
/// </summary>
public sealed unsafe class AudioOutput : IDisposable
{
    const int Rate = 48_000;

    /// <summary>Stereo samples mixed at a time, some 5 ms.</summary>
    const int Stretch = 512;

    static AudioOutput? _current;
    static AudioOutput? _waiting;

    readonly Voice[] _voices = [.. Enumerable.Range(0, 64).Select(_ => new Voice())];
    readonly float[] _buffer = new float[Stretch];
    SDL_AudioStream* _stream;
    bool _started;

    AudioOutput() { }

    /// <summary>Opens the sound device. Where there is none, one line in the log says so, and the next that appears is opened.</summary>
    public static AudioOutput Open()
    {
        var output = new AudioOutput();
        SilenceComplaints();
        output._started = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (!output._started || !output.TryPlay())
        {
            Log.Warning($"No sound device here ({SDL_GetError()}): the game plays in silence.");
            _waiting = output;
        }
        return output;
    }

    /// <summary>Hears that a device has appeared. The system itself moves what already sounds from one to another.</summary>
    internal static void OnDeviceAdded()
    {
        // Only a moment later does the system call it the one to play on.
        Task.Delay(1000).GetAwaiter().OnCompleted(Retry);

        static void Retry()
        {
            if (_waiting?.TryPlay() == true)
                _waiting = null;
        }
    }

    bool TryPlay()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Rate,
        };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (_stream == null)
            return false;
        _current = this;
        if (SDL_ResumeAudioStreamDevice(_stream))
            return true;
        Close();
        return false;
    }

    /// <summary>A loudspeaker that nobody hears: whoever made it takes what would sound with <see cref="Take"/>.</summary>
    public static AudioOutput Unheard() => _current = new AudioOutput();

    /// <summary>The next 256 samples of both channels, left and right in turn. Only for an unheard output.</summary>
    public ReadOnlySpan<float> Take()
    {
        if (_stream != null)
            throw new InvalidOperationException("The sound device takes these itself.");
        Mix();
        return _buffer;
    }

    public void Dispose()
    {
        if (_waiting == this)
            _waiting = null;
        Close();
        if (_started)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _started = false;
    }

    void Close()
    {
        if (_current == this)
            _current = null;
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        _stream = null;
    }

    /// <summary>Starts a sound on a free voice. None without a device, or when as many sounds play as anybody could tell apart.</summary>
    internal static Voice? Play(AudioClip clip, bool loop, float volume, float pitch, AudioMixerGroup group)
    {
        if (_current is not { } output || Array.Find(output._voices, static v => v.IsFree) is not { } voice)
            return null;
        // Equal waves add up, so four equal blows at once would be four times as loud as one. They are twice as loud, as four different ones.
        var others = output._voices.Count(other => other.BeganWith(clip));
        voice.Start(clip, loop, volume, pitch, group, Rate, share: MathF.Sqrt(others + 1) - MathF.Sqrt(others));
        return voice;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint _, SDL_AudioStream* stream, int bytes, int total)
    {
        if (Volatile.Read(ref _current) is not { } output)
            return;
        fixed (float* buffer = output._buffer)
        {
            for (; bytes > 0; bytes -= Stretch * sizeof(float))
            {
                output.Mix();
                SDL_PutAudioStreamData(stream, (nint)buffer, Stretch * sizeof(float));
            }
        }
    }

    /// <summary>Linux's sound library prints a dozen lines of its own where there is no device; ours is enough.</summary>
    static void SilenceComplaints()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var library))
            return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint format) { }

    void Mix()
    {
        Array.Clear(_buffer);
        foreach (var voice in _voices)
            voice.Mix(_buffer);
        foreach (ref var sample in _buffer.AsSpan())
            sample = Limit(sample);
    }

    /// <summary>Many sounds at once are pressed together softly instead of being cut off with a crackle.</summary>
    static float Limit(float sample)
    {
        const float free = 0.8f;
        var size = Math.Abs(sample);
        return size <= free ? sample : MathF.CopySign(free + (1 - free) * MathF.Tanh((size - free) / (1 - free)), sample);
    }
}
