namespace Mirel.Engine;

/// <summary>A sound, in memory as 16-bit samples. A packed one is unpacked in the background when it is first played.</summary>
public sealed class AudioClip
{
    readonly OpusReader? _packed;

    /// <param name="name">What messages call it.</param>
    /// <param name="samples">For two channels left and right in turn.</param>
    /// <param name="channels">1 or 2.</param>
    /// <param name="sampleRate">Samples a second and channel.</param>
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

    /// <summary>The waves themselves; for two channels left and right in turn. Waits until all are unpacked.</summary>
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

    /// <summary>How many frames from the start can be played by now; any thread may ask.</summary>
    internal int ReadyFrames => _packed?.ReadyFrames ?? Frames;

    internal Task Unpack() => _packed?.Unpack() ?? Task.CompletedTask;

    /// <summary>Reads a sound out of a bundle, be it a WAV file or Opus packets.</summary>
    /// <exception cref="InvalidDataException">It is neither.</exception>
    public static AudioClip FromFile(string name, byte[] file) =>
        OpusReader.Knows(file) ? new AudioClip(name, new OpusReader(name, file)) : FromWav(name, file);

    /// <summary>Reads a WAV file. A broken one is told with an <see cref="InvalidDataException"/> that names it.</summary>
    public static AudioClip FromWav(string name, ReadOnlySpan<byte> file) => WavReader.Read(name, file);

    public override string ToString() => Name;
}
