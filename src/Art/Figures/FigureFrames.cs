namespace Tarvo.Art;

/// <summary>
/// The stances of one loop as finished pictures, for drawing in software: there, turning a dozen parts costs forty times as much as
/// copying one picture. Figures that fill half the screen get none: theirs would fill the memory.
/// </summary>
sealed class FigureFrames : IDisposable
{
    const int MostPixels = 280_000;
    const long MostBytes = 24 << 20;

    readonly Dictionary<Stance, (SKImage Image, SKPointI At)> _frames = [];
    (string Motion, float ScaleX, float ScaleY) _madeFor;
    long _bytes;

    /// <summary>Copies the stance's picture with its feet on the canvas's origin, which is in the units of the parts.</summary>
    /// <returns>False when the parts have to be laid down themselves.</returns>
    public bool TryDraw(SKCanvas canvas, FigureParts parts, string motion, in Stance stance, SKPaint? paint)
    {
        var m = canvas.TotalMatrix;
        if (canvas.Context is not null || m is not { SkewX: 0, SkewY: 0 })
            return false;
        // On whole pixels either way, so that the figure doesn't twitch between a picture and its parts.
        (m.TransX, m.TransY) = (MathF.Round(m.TransX), MathF.Round(m.TransY));
        canvas.SetMatrix(m);
        if (_madeFor != (motion, m.ScaleX, m.ScaleY))
        {
            // Not yet: what is turning over or being zoomed has another size in the next frame.
            Dispose();
            _madeFor = (motion, m.ScaleX, m.ScaleY);
            return false;
        }
        if (!_frames.TryGetValue(stance, out var frame))
        {
            var scale = SKMatrix.CreateScale(m.ScaleX, m.ScaleY);
            var area = SKRectI.Ceiling(scale.MapRect(parts.Reach(stance)), outwards: true);
            if (area.Width * area.Height is <= 0 or > MostPixels || _bytes > MostBytes)
                return false;
            _frames[stance] = frame = (Compose(parts, stance, scale, area), area.Location);
            _bytes += 4 * area.Width * area.Height;
        }
        canvas.SetMatrix(SKMatrix.CreateTranslation(m.TransX, m.TransY));
        canvas.DrawImage(frame.Image, frame.At.X, frame.At.Y, SKSamplingOptions.Default, paint);
        canvas.SetMatrix(m);
        return true;
    }

    static SKImage Compose(FigureParts parts, in Stance stance, SKMatrix scale, SKRectI area)
    {
        using var surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.SetMatrix(SKMatrix.CreateTranslation(-area.Left, -area.Top).PreConcat(scale));
        parts.Draw(surface.Canvas, stance, null);
        return surface.Snapshot();
    }

    /// <summary>Lets go of the pictures; they are made again when they are asked for.</summary>
    public void Dispose()
    {
        foreach (var (image, _) in _frames.Values)
            image.Dispose();
        _frames.Clear();
        _bytes = 0;
    }
}
