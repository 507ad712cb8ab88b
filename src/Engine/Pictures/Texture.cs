using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Pixels in memory. The creator of a texture disposes of it, after which its sprites are blank.</summary>
public sealed class Texture : IDisposable
{
    public static readonly Texture White = Solid(SKColors.White);

    readonly Lazy<SKImage> _image;

    /// <summary>The memory reported to the garbage collector; 0 if the constructor has failed.</summary>
    readonly long _weight;

    /// <param name="isFleeting">For textures created many times a second: reporting each would keep the garbage collector busy.</param>
    public Texture(SKImage image, string name = "", bool isFleeting = false)
        : this(image.Width, image.Height, new(image), name, isFleeting) { }

    /// <summary>Paints the pixels on another core. A thread that needs them earlier waits, or paints them if no core is free.</summary>
    public Texture(int width, int height, Func<SKImage> paint)
        : this(width, height, new(paint), "") => Task.Run(() => _image.Value);

    Texture(int width, int height, Lazy<SKImage> image, string name, bool isFleeting = false)
    {
        (_image, Name, Width, Height) = (image, name, width, height);
        // The garbage collector sees only a small object, and would let the pixels pile up.
        if (!isFleeting)
            GC.AddMemoryPressure(_weight = 4L * width * height);
    }

    ~Texture() => Lighten();

    public string Name { get; }
    public SKImage Image => _image.Value;

    /// <summary>Whether there is nothing to draw: it is disposed, or being painted for something that stays hidden until then.</summary>
    internal bool IsMissing => IsGone || (!_image.IsValueCreated && PaintedAside.TryPrepare(this, () => _ = Image));
    public int Width { get; }
    public int Height { get; }

    public bool IsGone { get; private set; }

    /// <summary>A single pixel, for plain backgrounds and covers.</summary>
    public static Texture Solid(SKColor color)
    {
        Span<byte> pixel = [color.Red, color.Green, color.Blue, color.Alpha];
        return new Texture(SKImage.FromPixelCopy(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixel));
    }

    /// <summary>
    /// Decodes a PNG, JPEG or WebP file, or a <see cref="MaskedPicture"/>, completely, so that drawing never has to. Thread-safe.
    /// </summary>
    /// <exception cref="InvalidDataException">The bytes aren't a picture, or only the beginning of one.</exception>
    public static Texture Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var bitmap = MaskedPicture.IsOne(file) ? MaskedPicture.Decode(file, name) : Unpack(file, name, SKImageInfo.PlatformColorType);
        bitmap.SetImmutable();
        return new Texture(SKImage.FromBitmap(bitmap), name);
    }

    /// <param name="alpha">Null marks a picture without transparency as opaque: it is then copied, not blended.</param>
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

    /// <summary>The alpha of a pixel, 0 to 255, counted from the upper left corner; 0 outside.</summary>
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
