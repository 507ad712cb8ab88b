using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Decodes the frames of a film, on one thread at a time. A frame may contain only what differs from the last one.</summary>
sealed class FrameReader(VideoClip clip) : IDisposable
{
    readonly SKCodec _codec = SKCodec.Create(clip.Pictures);
    readonly SKBitmap _pixels = new(new SKImageInfo(clip.Width, clip.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
    int _held = -1;

    public VideoClip Clip => clip;

    /// <exception cref="InvalidDataException">The film is broken at this frame or before it.</exception>
    public Texture Read(int frame)
    {
        if (frame < _held)
            _held = -1;
        for (; _held < frame; _held++)
        {
            var result = _codec.GetPixels(_pixels.Info, _pixels.GetPixels(), new SKCodecOptions(_held + 1, _held));
            if (result != SKCodecResult.Success)
                throw new InvalidDataException($"The film {clip.Name} is broken at frame {_held + 1}: {result}.");
        }
        return new Texture(SKImage.FromPixelCopy(_pixels.Info, _pixels.GetPixels()), clip.Name, isFleeting: true);
    }

    public void Dispose()
    {
        _codec.Dispose();
        _pixels.Dispose();
    }
}
