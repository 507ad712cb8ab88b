using System.Buffers.Binary;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// A large picture with transparency. Its file consists of "MASK", the length of the colours as a little-endian int, the colours as a JPEG
/// file, and the alpha channel as a grey PNG file. That encodes and decodes several times as fast as other formats with transparency, at a
/// similar size.
/// </summary>
static class MaskedPicture
{
    const int HeadLength = 8;

    public static bool IsOne(ReadOnlySpan<byte> file) => file.StartsWith("MASK"u8);

    /// <exception cref="InvalidDataException">One of the two pictures is missing or broken, or they don't match.</exception>
    public static SKBitmap Decode(ReadOnlySpan<byte> file, string name)
    {
        var length = file.Length > HeadLength ? BinaryPrimitives.ReadInt32LittleEndian(file[4..]) : 0;
        if (length <= 0 || length > file.Length - HeadLength)
            throw new InvalidDataException($"{name} is a broken picture.");
        using var mask = Texture.Unpack(file[(HeadLength + length)..], name, SKColorType.Gray8);
        var picture = Texture.Unpack(file.Slice(HeadLength, length), name, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        if (picture.Info.Size != mask.Info.Size)
        {
            picture.Dispose();
            throw new InvalidDataException($"{name} is a broken picture: its mask has another size.");
        }
        using var canvas = new SKCanvas(picture);
        using var opacity = SKImage.FromPixels(mask.Info.WithColorType(SKColorType.Alpha8), mask.GetPixels(), mask.RowBytes);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.DrawImage(opacity, 0, 0, SKSamplingOptions.Default, paint);
        return picture;
    }
}
