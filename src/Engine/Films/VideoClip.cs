using System.Buffers.Binary;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// A film. Its file consists of "FILM", the length of the pictures as a little-endian int, the pictures as an animated WebP file, and a
/// sound file if it has sound. The pictures stay compressed until a <see cref="VideoPlayer"/> shows them.
/// </summary>
public sealed class VideoClip
{
    const int HeadLength = 8;
    const long MostPixels = 4096 * 4096;

    /// <summary>When each frame ends, in seconds.</summary>
    readonly float[] _ends;

    VideoClip(string name, SKData pictures, SKCodec codec, AudioClip? sound)
    {
        (Name, Pictures, Sound, Width, Height) = (name, pictures, sound, codec.Info.Width, codec.Info.Height);
        var milliseconds = 0L;
        _ends = [.. codec.FrameInfo.Select(frame => (milliseconds += frame.Duration) / 1000f)];
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }
    public AudioClip? Sound { get; }

    /// <summary>In seconds.</summary>
    public float Length => _ends[^1];

    internal SKData Pictures { get; }

    internal int FrameAt(float time)
    {
        var found = Array.BinarySearch(_ends, time);
        return Math.Min(found < 0 ? ~found : found + 1, _ends.Length - 1);
    }

    /// <exception cref="InvalidDataException">The bytes aren't a film.</exception>
    public static VideoClip FromFile(string name, ReadOnlySpan<byte> file)
    {
        var length = file.Length > HeadLength && file.StartsWith("FILM"u8) ? BinaryPrimitives.ReadInt32LittleEndian(file[4..]) : 0;
        if (length <= 0 || length > file.Length - HeadLength)
            throw new InvalidDataException($"{name} is not a film.");
        var pictures = SKData.CreateCopy(file.Slice(HeadLength, length));
        using var codec = SKCodec.Create(pictures);
        if (codec is not { FrameCount: > 0 } || (long)codec.Info.Width * codec.Info.Height > MostPixels)
            throw new InvalidDataException($"The film {name} has no pictures that can be shown.");
        var sound = file[(HeadLength + length)..];
        return new VideoClip(name, pictures, codec, sound.IsEmpty ? null : AudioClip.FromFile(name, sound.ToArray()));
    }

    public override string ToString() => Name;
}
