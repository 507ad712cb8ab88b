using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Drawing in software on all cores: what is to be drawn is written down once, and each core draws bands of it.</summary>
public static class Bands
{
    /// <summary>Below this many pixels, one core is done before the others have begun.</summary>
    const int FewPixels = 120_000;
    const int LeastHeight = 32;

    public static bool IsWorthIt(long pixels) => pixels >= FewPixels && DrawingThreads.Count > 1;

    /// <summary>A new picture, clear where nothing is drawn.</summary>
    public static SKImage Paint(SKSizeI size, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (IsWorthIt((long)size.Width * size.Height))
            Draw(surface, [SKRectI.Create(size)], draw);
        else
            draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Draws within areas that don't overlap, straight into the memory of a surface.</summary>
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

    /// <summary>More bands than cores, as some have little in them.</summary>
    static IEnumerable<SKRectI> Divide(SKRectI area)
    {
        var count = Math.Clamp(area.Height / LeastHeight, 1, DrawingThreads.Count * 3);
        for (var i = 0; i < count; i++)
            yield return new(area.Left, area.Top + area.Height * i / count, area.Right, area.Top + area.Height * (i + 1) / count);
    }
}
