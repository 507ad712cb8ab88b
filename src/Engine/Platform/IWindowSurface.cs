using SkiaSharp;

namespace Mirel.Engine;

/// <summary>The surface on which a window's pictures are drawn and shown.</summary>
interface IWindowSurface : IDisposable
{
    /// <summary>Whether the canvas keeps the last picture, so that only changes need drawing.</summary>
    bool KeepsPicture { get; }

    /// <summary>Returns the canvas for the next picture, and whether it is a new one.</summary>
    SKCanvas Begin(int width, int height, out bool isNew);

    /// <param name="changed">The areas that were drawn, in pixels.</param>
    void Present(IReadOnlyList<SKRectI> changed);
}
