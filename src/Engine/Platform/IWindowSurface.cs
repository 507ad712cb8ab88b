using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Where the window's pictures are drawn, and how they get on the screen.</summary>
interface IWindowSurface : IDisposable
{
    /// <summary>The canvas for the next picture. It keeps nothing of the one before.</summary>
    SKCanvas Begin(int width, int height);

    void Present();
}
