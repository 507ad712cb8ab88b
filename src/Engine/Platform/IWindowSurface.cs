using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Where the window's pictures are drawn, and how they get on the screen.</summary>
interface IWindowSurface : IDisposable
{
    /// <summary>The canvas holds the last picture, so only what has changed needs drawing.</summary>
    bool KeepsPicture { get; }

    /// <summary>The canvas for the next picture, and whether it is another one than before.</summary>
    SKCanvas Begin(int width, int height, out bool isNew);

    /// <param name="changed">What was drawn, in pixels.</param>
    void Present(IReadOnlyList<SKRectI> changed);
}
