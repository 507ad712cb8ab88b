using System.Collections;
using SkiaSharp;

namespace Tarvo.Data.Container;

/// <summary>Small pictures in a fixed order, each painted on another core when it is first used, and kept for the whole run.</summary>
/// <param name="paint">Paints the picture with this index into the box; y points down.</param>
sealed class SpriteRow(int count, int width, int height, Action<SKCanvas, SKRect, int> paint) : IReadOnlyList<Sprite>
{
    /// <summary>Pixels per unit of the interface, so that icons stay sharp when they are shown larger.</summary>
    const int Sharpness = 2;

    readonly Sprite?[] _sprites = new Sprite?[count];

    public int Count => count;

    public Sprite this[int index] => _sprites[index] ??= Make(index);

    /// <summary>Returns the picture, or throws with the message and the index.</summary>
    public Sprite Need(int index, string message) =>
        index >= 0 && index < count ? this[index] : throw new ArgumentOutOfRangeException(nameof(index), $"{message} \"{index}\"");

    /// <summary>Returns null past the end. A negative index throws.</summary>
    public Sprite? UpToEnd(int index) => index >= count ? null : this[index];

    Sprite Make(int index) =>
        new(new Texture(width * Sharpness, height * Sharpness, () => Paint(index))) { PixelsPerUnit = 100 * Sharpness };

    SKImage Paint(int index)
    {
        using var surface = SKSurface.Create(
            new SKImageInfo(width * Sharpness, height * Sharpness, SKImageInfo.PlatformColorType, SKAlphaType.Premul)
        );
        surface.Canvas.Scale(Sharpness);
        paint(surface.Canvas, new SKRect(0, 0, width, height), index);
        return surface.Snapshot();
    }

    public IEnumerator<Sprite> GetEnumerator() => Enumerable.Range(0, count).Select(i => this[i]).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
