using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Changes the picture of everything at and below its object, once that is drawn: old film, noise, light. For parts of canvases.
/// While it isn't active it costs nothing.
/// </summary>
public abstract class PictureFilter : Component
{
    public abstract bool IsActive { get; }

    /// <summary>The finished picture is laid down with this paint; none leaves it as it is.</summary>
    protected internal virtual SKPaint? Paint => null;

    /// <summary>Draws onto the finished picture, in pixels of the screen.</summary>
    protected internal virtual void DrawOver(SKCanvas canvas, SKRect screen) { }
}
