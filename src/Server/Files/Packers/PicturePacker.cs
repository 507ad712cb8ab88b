using System.Runtime.InteropServices;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Server.Files;

/// <summary>
/// Encodes pictures at a fifth of a PNG's size, with exact transparency. Small ones are WebP files. That takes ten times as long as JPEG,
/// so large ones are JPEG files; if partly transparent, in the format that the engine's MaskedPicture describes.
/// </summary>
static class PicturePacker
{
    const int WebpQuality = 90;
    const int JpegQuality = 80;

    /// <summary>Pixels of a large picture. There are many smaller ones, which as JPEG would make the download a tenth larger.</summary>
    const int Large = 150_000;

    /// <summary>JPEG compresses colours in tiles of this many pixels.</summary>
    const int Tile = 16;

    public static byte[] Pack(ArtKind kind, ArtSubject who)
    {
        using var image = ArtWork.Paint(kind, who);
        return Pack(image);
    }

    public static byte[] Pack(SKImage image)
    {
        if (image.Width * image.Height >= Large)
            return PackLarge(image);
        using var file = image.Encode(SKEncodedImageFormat.Webp, WebpQuality);
        return file.ToArray();
    }

    static byte[] PackLarge(SKImage image)
    {
        using var colors = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        using var mask = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Gray8, SKAlphaType.Opaque));
        image.ReadPixels(colors.PeekPixels());
        var pixels = MemoryMarshal.Cast<byte, uint>(colors.GetPixelSpan());
        var isOpaque = TakeMask(pixels, mask.GetPixelSpan());
        if (!isOpaque)
            FillClear(pixels, image.Width);

        // Keep it alive until the end: the encoder reads it, and the garbage collector doesn't know that.
        using var source = colors.PeekPixels();
        using var opaque = source.WithAlphaType(SKAlphaType.Opaque);
        using var jpeg = opaque.Encode(
            new SKJpegEncoderOptions(JpegQuality, SKJpegEncoderDownsample.Downsample420, SKJpegEncoderAlphaOption.Ignore)
        )!;
        if (isOpaque)
            return jpeg.ToArray();
        using var grey = mask.PeekPixels();
        using var png = grey.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))!;
        return [.. "MASK"u8, .. BitConverter.GetBytes((int)jpeg.Size), .. jpeg.AsSpan(), .. png.AsSpan()];
    }

    /// <summary>Copies the transparency into the mask. Returns whether everything is opaque.</summary>
    static bool TakeMask(ReadOnlySpan<uint> pixels, Span<byte> mask)
    {
        var all = byte.MaxValue;
        for (var i = 0; i < pixels.Length; i++)
            all &= mask[i] = (byte)(pixels[i] >> 24);
        return all == byte.MaxValue;
    }

    /// <summary>Gives transparent pixels the mean colour of their tile, or of the last visible one: edges would take space.</summary>
    static void FillClear(Span<uint> pixels, int width)
    {
        var height = pixels.Length / width;
        var mean = 0u;
        for (var top = 0; top < height; top += Tile)
        for (var left = 0; left < width; left += Tile)
        {
            var (bottom, right) = (Math.Min(top + Tile, height), Math.Min(left + Tile, width));
            var (red, green, blue, seen) = (0u, 0u, 0u, 0u);
            for (var y = top; y < bottom; y++)
                foreach (var pixel in pixels[(y * width + left)..(y * width + right)])
                    if (pixel >> 24 != 0)
                        (red, green, blue, seen) = (red + (pixel >> 16 & 255), green + (pixel >> 8 & 255), blue + (pixel & 255), seen + 1);
            if (seen > 0)
                mean = red / seen << 16 | green / seen << 8 | blue / seen;
            for (var y = top; y < bottom; y++)
                foreach (ref var pixel in pixels[(y * width + left)..(y * width + right)])
                    if (pixel >> 24 == 0)
                        pixel = mean;
        }
    }
}
