using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Software rendering on all cores: the drawing is recorded once, and each core replays bands of it.</summary>
public static class Bands
{
    /// <summary>Below this many pixels, one core is done before the others have begun.</summary>
    const int FewPixels = 120_000;
    const int LeastHeight = 32;

    public static bool IsWorthIt(long pixels) => pixels >= FewPixels && DrawingThreads.Count > 1;

    /// <summary>Draws a new picture on a transparent background.</summary>
    public static SKImage Paint(SKSizeI size, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (IsWorthIt((long)size.Width * size.Height))
            Draw(surface, [SKRectI.Create(size)], draw);
        else
            draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Draws into a surface's memory, within areas that don't overlap.</summary>
    /// <param name="draw">Called once, on this thread.</param>
    public static void Draw(SKSurface surface, IReadOnlyList<SKRectI> areas, Action<SKCanvas> draw)
    {
        using var pixels = surface.PeekPixels();
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(pixels.Rect, useRTree: true));
        using var picture = recorder.EndRecording();
        var (info, memory, stride) = (pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        var bands = areas.SelectMany(Divide).ToArray();
        FrameCosts.Begin();
        DrawingThreads.Run(bands.Length, i =>
        {
            using var own = SKSurface.Create(info, memory, stride);
            own.Canvas.ClipRect(bands[i]);
            picture.Playback(own.Canvas);
        });
        FrameCosts.End("drawing on all cores");
    }

    /// <summary>Makes more bands than there are cores, since some contain little.</summary>
    static IEnumerable<SKRectI> Divide(SKRectI area)
    {
        var count = Math.Clamp(area.Height / LeastHeight, 1, DrawingThreads.Count * 3);
        for (var i = 0; i < count; i++)
            yield return new(area.Left, area.Top + area.Height * i / count, area.Right, area.Top + area.Height * (i + 1) / count);
    }
}
