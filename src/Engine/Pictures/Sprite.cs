using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A rectangle of a texture, measured from its top left, with its pivot, scale and border.</summary>
public sealed class Sprite : IDisposable
{
    readonly bool _ownsTexture;

    public Sprite(Texture texture, SKRect? rect = null, string? name = null, bool ownsTexture = false)
    {
        Texture = texture;
        Rect = rect ?? new SKRect(0, 0, texture.Width, texture.Height);
        Name = name ?? texture.Name;
        _ownsTexture = ownsTexture;
    }

    public Texture Texture { get; }
    public SKRect Rect { get; }
    public string Name { get; set; }

    /// <summary>The point that is placed at the object's position, as a fraction of the size: (0, 0) is the lower left corner.</summary>
    public SKPoint Pivot { get; init; } = new(.5f, .5f);
    public float PixelsPerUnit { get; init; } = 100;
    public Border Border { get; init; }

    /// <summary>Polygons around the visible parts, in units from the sprite's centre, y up. Empty when taps need no outline.</summary>
    public IReadOnlyList<SKPoint[]> Outlines { get; init; } = [];

    /// <summary>The size at which an image shows the sprite pixel for pixel.</summary>
    public SKSize NativeSize => new(Rect.Width * 100 / PixelsPerUnit, Rect.Height * 100 / PixelsPerUnit);

    /// <summary>Creates another sprite that shares the pixels.</summary>
    public Sprite Copy() =>
        new(Texture, Rect, Name)
        {
            Pivot = Pivot,
            PixelsPerUnit = PixelsPerUnit,
            Border = Border,
            Outlines = Outlines,
        };

    public void Dispose()
    {
        if (_ownsTexture)
            Texture.Dispose();
    }
}
