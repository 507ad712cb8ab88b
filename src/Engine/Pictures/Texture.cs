using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Pixels in memory. Its maker disposes of it; sprites cut from it are then blank.</summary>
public sealed class Texture : IDisposable
{
    public static readonly Texture White = Solid(SKColors.White);

    readonly Lazy<SKImage> _image;

    /// <summary>What the collector has been told of; nothing if the constructor has failed.</summary>
    readonly long _weight;

    /// <param name="isFleeting">Its maker disposes of many such in a second: the collector would run all the time if it heard of each.</param>
    public Texture(SKImage image, string name = "", bool isFleeting = false)
        : this(image.Width, image.Height, new(image), name, isFleeting) { }

    /// <summary>Its pixels are painted by another core. A thread that draws them earlier waits, or paints them itself where no core is free.</summary>
    public Texture(int width, int height, Func<SKImage> paint)
        : this(width, height, new(paint), "") => Task.Run(() => _image.Value);

    Texture(int width, int height, Lazy<SKImage> image, string name, bool isFleeting = false)
    {
        (_image, Name, Width, Height) = (image, name, width, height);
        // The collector sees only a small object and would let the pixels pile up.
        if (!isFleeting)
            GC.AddMemoryPressure(_weight = 4L * width * height);
    }

    ~Texture() => Lighten();

    public string Name { get; }
    public SKImage Image => _image.Value;

    /// <summary>There is nothing to draw: it is gone, or other cores are still at it and nobody sees what it is drawn for before it is there.</summary>
    internal bool IsMissing => IsGone || (!_image.IsValueCreated && PaintedAside.TryPrepare(this, () => _ = Image));
    public int Width { get; }
    public int Height { get; }

    public bool IsGone { get; private set; }

    /// <summary>A single pixel, for grounds and covers.</summary>
    public static Texture Solid(SKColor color)
    {
        Span<byte> pixel = [color.Red, color.Green, color.Blue, color.Alpha];
        return new Texture(SKImage.FromPixelCopy(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixel));
    }

    /// <summary>
    /// Unpacks a PNG, JPEG or WebP file, or a <see cref="MaskedPicture"/>, completely, so that drawing it never stops to decode. Usable
    /// from any thread.
    /// </summary>
    /// <exception cref="InvalidDataException">The bytes are no picture, or only the beginning of one.</exception>
    public static Texture Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var bitmap = MaskedPicture.IsOne(file) ? MaskedPicture.Decode(file, name) : Unpack(file, name, SKImageInfo.PlatformColorType);
        bitmap.SetImmutable();
        return new Texture(SKImage.FromBitmap(bitmap), name);
    }

    /// <param name="alpha">None given, what is known to be opaque is so: it is copied, not blended.</param>
    internal static SKBitmap Unpack(ReadOnlySpan<byte> file, string name, SKColorType colors, SKAlphaType? alpha = null)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"{name} is not a picture.");
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if ((long)width * height > MaxPixels)
            throw new InvalidDataException($"{name} is too large a picture: {width} x {height}.");
        var bitmap = new SKBitmap(
            new SKImageInfo(width, height, colors, alpha ?? (codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul))
        );
        var result = codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        if (result == SKCodecResult.Success)
            return bitmap;
        bitmap.Dispose();
        throw new InvalidDataException($"{name} is a broken picture: {result}.");
    }

    /// <summary>How opaque a pixel is, 0 to 255, counted from the upper left corner; nothing outside.</summary>
    public unsafe byte AlphaAt(int x, int y)
    {
        uint pixel = 0;
        var info = new SKImageInfo(1, 1, SKColorType.Bgra8888, SKAlphaType.Premul);
        return !IsGone && Image.ReadPixels(info, (nint)(&pixel), 4, x, y) ? (byte)(pixel >> 24) : (byte)0;
    }

    /// <summary>A small file can claim to be a picture that fills the memory.</summary>
    const long MaxPixels = 8192 * 8192;

    public void Dispose()
    {
        if (IsGone)
            return;
        IsGone = true;
        if (_image.IsValueCreated)
            Image.Dispose();
        Lighten();
        GC.SuppressFinalize(this);
    }

    void Lighten()
    {
        if (_weight > 0)
            GC.RemoveMemoryPressure(_weight);
    }
}
