using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Server.Files;

/// <summary>Pictures travel as WebP, at a fifth of a PNG's size. Their transparency stays exact.</summary>
static class PicturePacker
{
    const int Quality = 90;

    /// <summary>
    /// Packing takes four times as long as painting. These, large and partly clear, are packed without any loss: that takes a quarter
    /// of the time. All others would grow too much by it.
    /// </summary>
    static readonly HashSet<ArtKind> _exact =
    [
        ArtKind.UnitCutIn,
        ArtKind.UnitCutInMirrored,
        ArtKind.SealBack,
        ArtKind.ProfileBackground,
        ArtKind.ProfileMask,
        ArtKind.ProfilePackage,
        ArtKind.ProfileOutline,
    ];

    public static byte[] Pack(ArtKind kind, ArtSubject who)
    {
        using var image = ArtWork.Paint(kind, who);
        if (!_exact.Contains(kind))
            return Pack(image);
        using var pixels = image.PeekPixels()!;
        using var file = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 20))!;
        return file.ToArray();
    }

    public static byte[] Pack(SKImage image)
    {
        using var file = image.Encode(SKEncodedImageFormat.Webp, Quality);
        return file.ToArray();
    }
}
