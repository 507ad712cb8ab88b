/*
 * Turns the bytes of a WAV file into an AudioClip of 16-bit samples with one or two channels. Read
 * walks the chunks and remembers the format until it meets the sound data, which it hands to
 * Decode. Decode checks the format before it converts anything, then passes each kept sample
 * through Sample. Input that can't be used ends in an InvalidDataException with the sound's name
 * and the reason.
 */
using System.Buffers.Binary;

namespace Mirel.Engine;

/// <summary>Reads WAV files with integer samples of 8 to 32 bits, or 32-bit floating-point ones.</summary>
static class WavReader
{
    const int WholeNumbers = 1;
    const int FloatingPoint = 3;
    const int Extensible = 0xFFFE;

    public static AudioClip Read(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
            throw Broken(name, "it is no WAV file");

        // Stays empty if the data chunk comes before the format, and Decode then refuses the file.
        ReadOnlySpan<byte> format = default;
        for (var at = 12; at + 8 <= file.Length; )
        {
            var id = file.Slice(at, 4);
            var size = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            at += 8;
            // The unsigned size is compared as a long, so a huge one can't turn negative; past
            // this check it fits an int.
            if (size > file.Length - at)
                throw Broken(name, "it ends too early");
            var chunk = file.Slice(at, (int)size);
            if (id.SequenceEqual("fmt "u8))
                format = chunk;
            else if (id.SequenceEqual("data"u8))
                return Decode(name, format, chunk);
            // Chunks start at even offsets.
            at += (int)size + (int)(size & 1);
        }
        throw Broken(name, "it holds no sound");
    }

    static AudioClip Decode(string name, ReadOnlySpan<byte> format, ReadOnlySpan<byte> data)
    {
        if (format.Length < 16)
            throw Broken(name, "it doesn't say how it is stored");
        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        // The extensible format keeps the actual kind at the start of a longer identifier, at byte
        // 24.
        if (kind == Extensible && format.Length >= 26)
            kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);

        var known = (kind, bits) is (WholeNumbers, 8 or 16 or 24 or 32) or (FloatingPoint, 32);
        if (!known || channels is < 1 or > 16 || rate is < 1000 or > 384_000)
            throw Broken(name, $"its format is not supported (kind {kind}, {bits} bits, {channels} channels, {rate} Hz)");

        var bytes = bits / 8;
        var kept = Math.Min(channels, 2);
        // Rounds down, which drops an incomplete last frame: 20 bytes of 24-bit stereo give 3
        // frames of 6 bytes.
        var frames = data.Length / (bytes * channels);
        var samples = new short[frames * kept];
        for (var frame = 0; frame < frames; frame++)
        {
            for (var channel = 0; channel < kept; channel++)
                samples[frame * kept + channel] = Sample(data[((frame * channels + channel) * bytes)..], kind, bits);
        }
        return new AudioClip(name, samples, kept, rate);
    }

    /// <summary>
    /// 8-bit samples are unsigned with silence at 128, so 0 becomes -32768. Wider ones keep their
    /// two highest bytes, which come last: 24 bits skip one byte, 32 bits two.
    /// </summary>
    static short Sample(ReadOnlySpan<byte> at, int kind, int bits) =>
        (kind, bits) switch
        {
            (FloatingPoint, _) => FromFloat(BinaryPrimitives.ReadSingleLittleEndian(at)),
            (_, 8) => (short)((at[0] - 128) << 8),
            _ => BinaryPrimitives.ReadInt16LittleEndian(at[(bits / 8 - 2)..]),
        };

    /// <summary>
    /// Clamp lets NaN through, so it is caught first.
    /// </summary>
    static short FromFloat(float value) => float.IsNaN(value) ? (short)0 : (short)(Math.Clamp(value, -1, 1) * short.MaxValue);

    static InvalidDataException Broken(string name, string reason) => new($"The sound \"{name}\" can't be played: {reason}.");
}
