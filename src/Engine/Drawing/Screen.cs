using System.Numerics;

namespace Mirel.Engine;

/// <summary>
/// The size of the picture in screen units. The reference is 1920 x 1080; a window with another aspect ratio shows more on one axis, and
/// never less. The whole UI uses these units; physical pixels matter only while drawing.
/// </summary>
public sealed class Screen
{
    public const float ReferenceWidth = 1920;
    public const float ReferenceHeight = 1080;

    readonly Stage _stage;
    readonly List<Canvas> _canvases = [];

    internal Screen(Stage stage) => _stage = stage;

    public float Width { get; private set; } = ReferenceWidth;
    public float Height { get; private set; } = ReferenceHeight;
    public Vector2 Size => new(Width, Height);

    /// <summary>Physical pixels per unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    public int PixelWidth { get; private set; } = (int)ReferenceWidth;
    public int PixelHeight { get; private set; } = (int)ReferenceHeight;

    /// <summary>The part of the screen that no notch or system bar covers: on a desktop, all of it.</summary>
    public Box SafeArea => new(Vector2.Zero, Size);

    public event Action? Resized;

    /// <summary>Converts window pixels, y down, to screen units, y up.</summary>
    public Vector2 FromPixels(float x, float y) => new(x / PixelsPerUnit, Height - y / PixelsPerUnit);

    public void Resize(int pixelWidth, int pixelHeight)
    {
        (pixelWidth, pixelHeight) = (Math.Max(1, pixelWidth), Math.Max(1, pixelHeight));
        if (pixelWidth == PixelWidth && pixelHeight == PixelHeight)
            return;
        (PixelWidth, PixelHeight) = (pixelWidth, pixelHeight);
        PixelsPerUnit = Math.Min(pixelWidth / ReferenceWidth, pixelHeight / ReferenceHeight);
        // One axis gets exactly the reference size, without a rounding error.
        (Width, Height) =
            pixelWidth / ReferenceWidth < pixelHeight / ReferenceHeight
                ? (ReferenceWidth, ReferenceWidth * pixelHeight / pixelWidth)
                : (ReferenceHeight * pixelWidth / pixelHeight, ReferenceHeight);
        Settle();
        Resized?.Invoke();
        _stage.Invalidate();
    }

    internal void Add(Canvas canvas) => _canvases.Add(canvas);

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    /// <summary>Updates the size and position of every top-level canvas.</summary>
    internal void Settle()
    {
        for (var i = 0; i < _canvases.Count; i++)
            _canvases[i].Fit();
    }
}
