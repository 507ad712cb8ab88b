using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Post-processes the picture of its object and all descendants, on canvases: old film, noise, light. Costs nothing while inactive.
/// </summary>
public abstract class PictureFilter : Component
{
    public abstract bool IsActive { get; }

    /// <summary>The paint to draw the finished picture with; null leaves it unchanged.</summary>
    protected internal virtual SKPaint? Paint => null;

    /// <summary>Draws onto the finished picture, in pixels of the screen.</summary>
    protected internal virtual void DrawOver(SKCanvas canvas, SKRect screen) { }
}
