namespace Mirel.Engine;

/// <summary>A sound, whole in memory as 16-bit samples.</summary>
public sealed class AudioClip
{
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

    public string Name { get; }
    public int Channels { get; }
    public int SampleRate { get; }

    /// <summary>Seconds at normal pitch.</summary>
    public float Length => (float)Frames / SampleRate;

    /// <summary>The waves themselves; for two channels left and right in turn.</summary>
    public ReadOnlySpan<short> Waves => Samples;

    internal short[] Samples { get; }
    internal int Frames => Samples.Length / Channels;

    /// <summary>Reads a WAV file. A broken one is told with an <see cref="InvalidDataException"/> that names it.</summary>
    public static AudioClip FromWav(string name, ReadOnlySpan<byte> file) => WavReader.Read(name, file);

    public override string ToString() => Name;
}
