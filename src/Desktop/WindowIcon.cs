using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Desktop;

/// <summary>Draws the game's mascot for the task bar.</summary>
static class WindowIcon
{
    const int Size = 128;

    public static SKImage Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        Cast.Pukuri.Cut().DrawInside(surface.Canvas, SKRect.Create(4, 2, Size - 8, Size - 8));
        return surface.Snapshot();
    }
}
