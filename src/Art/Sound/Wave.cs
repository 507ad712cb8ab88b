using System.Buffers.Binary;
using System.Numerics;

namespace Tarvo.Art.Sound;

/// <summary>
/// A stereo sound that is being created. Notes that ring past the end of a loop continue at its start, so that it loops seamlessly.
/// </summary>
public sealed class Wave(float seconds, bool loops = false)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[(int)(seconds * Rate)];
    public float[] Right { get; } = new float[(int)(seconds * Rate)];
    public bool Loops => loops;
    public int Length => Left.Length;

    /// <summary>The notes played so far. A tune has few different ones, so each is computed only once.</summary>
    internal Dictionary<(Instrument By, int Held, float Hertz), float[]> Notes { get; } = [];

    /// <summary>Adds a sample, with a volume for each side.</summary>
    internal void Add(int at, float value, float left, float right)
    {
        if (at >= Left.Length)
        {
            if (!loops)
                return;
            at %= Left.Length;
        }
        Left[at] += value * left;
        Right[at] += value * right;
    }

    internal void Add(int at, ReadOnlySpan<float> sound, float left, float right)
    {
        while (sound.Length > 0 && (loops || at < Length))
        {
            at %= Length;
            var fits = Math.Min(sound.Length, Length - at);
            Mix(sound[..fits], left, Left.AsSpan(at));
            Mix(sound[..fits], right, Right.AsSpan(at));
            sound = sound[fits..];
            at += fits;
        }
    }

    static void Mix(ReadOnlySpan<float> sound, float volume, Span<float> into)
    {
        var i = 0;
        for (; i + Vector<float>.Count <= sound.Length; i += Vector<float>.Count)
            (new Vector<float>(into[i..]) + new Vector<float>(sound[i..]) * volume).CopyTo(into[i..]);
        for (; i < sound.Length; i++)
            into[i] += sound[i] * volume;
    }

    /// <summary>
    /// Scales the sound to this loudness without exceeding full scale. Music is measured as a whole, an effect where it is loudest.
    /// </summary>
    internal Wave Master(float loudness, float peak = .89f)
    {
        var strength = loops ? Strength() : PeakStrength();
        if (strength == 0)
            return this;
        var gain = loudness / strength;
        foreach (var side in new[] { Left, Right })
            for (var i = 0; i < side.Length; i++)
                side[i] = Soft(side[i] * gain / peak) * peak;
        return this;

        // Linear up to two thirds, then curved, never reaching 1.
        static float Soft(float v)
        {
            var size = MathF.Abs(v);
            return size < .66f ? v : MathF.Sign(v) * (.66f + .34f * MathF.Tanh((size - .66f) / .34f));
        }
    }

    float Strength()
    {
        double sum = 0;
        for (var i = 0; i < Length; i++)
            sum += (Left[i] * Left[i] + Right[i] * Right[i]) / 2;
        return (float)Math.Sqrt(sum / Length);
    }

    /// <summary>Returns the strength of the loudest fifth of a second, without the deep bass, which is hardly audible.</summary>
    float PeakStrength()
    {
        const int span = Rate / 5;
        const float bass = 180 * MathF.Tau / Rate;
        var power = new float[Length];
        foreach (var side in new[] { Left, Right })
        {
            float low = 0;
            for (var i = 0; i < Length; i++)
            {
                low += (side[i] - low) * bass;
                power[i] += (side[i] - low) * (side[i] - low) / 2;
            }
        }
        double sum = 0,
            most = 0;
        for (var i = 0; i < Length; i++)
        {
            sum += power[i] - (i < span ? 0 : power[i - span]);
            most = Math.Max(most, sum);
        }
        return (float)Math.Sqrt(most / span);
    }

    /// <summary>Returns the sound as a 16-bit WAV file.</summary>
    public byte[] ToWav()
    {
        var size = Length * 4;
        var file = new byte[44 + size];
        "RIFF"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), 36 + size);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), 2);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Rate);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), Rate * 4);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32), 4);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 16);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), size);
        for (var i = 0; i < Length; i++)
        {
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 4), (short)MathF.Round(Left[i] * 32767));
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(46 + i * 4), (short)MathF.Round(Right[i] * 32767));
        }
        return file;
    }
}
