using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>Mixes all voices on the sound device's thread. Without a device the game is silent until one is plugged in.</summary>
public sealed unsafe class AudioOutput : IDisposable
{
    const int Rate = 48_000;

    /// <summary>The samples of both channels that are mixed at a time: about 5 ms.</summary>
    const int Stretch = 512;

    static AudioOutput? _current;
    static AudioOutput? _waiting;

    readonly Voice[] _voices = [.. Enumerable.Range(0, 64).Select(_ => new Voice())];
    readonly float[] _buffer = new float[Stretch];
    SDL_AudioStream* _stream;
    bool _started;

    AudioOutput() { }

    /// <summary>Opens the sound device. If there is none, logs a warning, and opens the next one that appears.</summary>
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

    /// <summary>Called when a sound device has appeared. The system itself moves sounds that are already playing.</summary>
    internal static void OnDeviceAdded()
    {
        // The system makes it the default device only a moment later.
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

    /// <summary>Creates an output without a device. Its caller reads the samples with <see cref="Take"/>.</summary>
    public static AudioOutput Unheard() => _current = new AudioOutput();

    /// <summary>Returns the next 256 samples of both channels, interleaved. Only for an unheard output.</summary>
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

    /// <summary>Starts a sound on a free voice. Null without a device, or if all voices are in use.</summary>
    internal static Voice? Play(AudioClip clip, bool loop, float volume, float pitch, AudioMixerGroup group)
    {
        if (_current is not { } output || Array.Find(output._voices, static v => v.IsFree) is not { } voice)
            return null;
        // Equal waves add up: four equal sounds at once would be four times as loud as one. Make them twice as loud, like different ones.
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

    /// <summary>Without a device, Linux's sound library prints a dozen lines of its own. Our warning is enough.</summary>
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

    /// <summary>A soft limiter: many sounds at once are compressed, instead of being clipped with a crackle.</summary>
    static float Limit(float sample)
    {
        const float free = 0.8f;
        var size = Math.Abs(sample);
        return size <= free ? sample : MathF.CopySign(free + (1 - free) * MathF.Tanh((size - free) / (1 - free)), sample);
    }
}
