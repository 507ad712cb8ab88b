namespace Mirel.Engine;

/// <summary>A sound, in memory as 16-bit samples. A compressed one is decoded in the background when it is first played.</summary>
public sealed class AudioClip
{
    readonly OpusReader? _packed;

    /// <param name="name">Used in messages.</param>
    /// <param name="samples">Interleaved for two channels, left first.</param>
    /// <param name="channels">1 or 2.</param>
    /// <param name="sampleRate">Samples per second and channel.</param>
    public AudioClip(string name, short[] samples, int channels, int sampleRate)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(channels is 1 or 2, true, nameof(channels));
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(sampleRate);
        (Name, Samples, Channels, SampleRate) = (name, samples, channels, sampleRate);
    }

    AudioClip(string name, OpusReader packed)
        : this(name, packed.Samples, OpusReader.Channels, packed.SampleRate) => _packed = packed;

    public string Name { get; }
    public int Channels { get; }
    public int SampleRate { get; }

    /// <summary>Seconds at normal pitch.</summary>
    public float Length => (float)Frames / SampleRate;

    /// <summary>All samples, interleaved for two channels. Blocks until they are decoded.</summary>
    public ReadOnlySpan<short> Waves
    {
        get
        {
            Unpack().Wait();
            return Samples;
        }
    }

    internal short[] Samples { get; }
    internal int Frames => Samples.Length / Channels;

    /// <summary>How many frames from the start are decoded by now. Thread-safe.</summary>
    internal int ReadyFrames => _packed?.ReadyFrames ?? Frames;

    internal Task Unpack() => _packed?.Unpack() ?? Task.CompletedTask;

    /// <summary>Reads a sound from a bundle: a WAV file or Opus packets.</summary>
    /// <exception cref="InvalidDataException">It is neither.</exception>
    public static AudioClip FromFile(string name, byte[] file) =>
        OpusReader.Knows(file) ? new AudioClip(name, new OpusReader(name, file)) : FromWav(name, file);

    /// <summary>Reads a WAV file. Throws an <see cref="InvalidDataException"/> that names a broken one.</summary>
    public static AudioClip FromWav(string name, ReadOnlySpan<byte> file) => WavReader.Read(name, file);

    public override string ToString() => Name;
}
