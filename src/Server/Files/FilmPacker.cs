/*
 * Paints the frames of a film, encodes them as one animated picture and appends the sound, if the
 * film has one. The result is "FILM", the length of the pictures as a 32-bit little-endian number,
 * the pictures and then the sound.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Art.Sound;

namespace Tarvo.Server.Files;

/// <summary>Encodes films as animated WebP followed by their sound, in the format that the engine's VideoClip describes.</summary>
static class FilmPacker
{
    const int Quality = 80;

    public static byte[] Pack(FilmKind kind, ArtSubject who)
    {
        var frames = Reel.Paint(kind, who);
        // The 1d keeps the fraction: dividing integers would give 0 for any rate above 1.
        var duration = TimeSpan.FromSeconds(1d / Reel.FramesPerSecond);
        using var pictures = SKWebpEncoder.EncodeAnimated(
            [.. frames.Select(frame => new SKWebpEncoderFrame(frame, duration))],
            new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality)
        )!;
        // The encoder reads the frames' pixels, so they can be freed only after it has finished.
        Array.ForEach(frames, frame => frame.Dispose());

        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("FILM"u8);
        // The length tells a reader where the sound starts: with 1000 bytes of pictures, at byte
        // 1008. A silent film ends there.
        writer.Write((int)pictures.Size);
        writer.Write(pictures.AsSpan());
        if (Reel.SoundOf(kind) is { } sound)
            writer.Write(SoundPacker.Pack(SoundWork.Paint(sound)));
        return file.ToArray();
    }
}
