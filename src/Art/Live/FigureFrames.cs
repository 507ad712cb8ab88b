namespace Tarvo.Art;

/// <summary>
/// The stances of one loop as finished pictures, for drawing in software: there, turning a dozen parts costs forty times as much as
/// copying one picture. Figures that fill half the screen get none: theirs would fill the memory.
/// </summary>
sealed class FigureFrames : IDisposable
{
    const int MostPixels = 280_000;
    const long MostBytes = 24 << 20;

    readonly Dictionary<Stance, FigureFrame?> _frames = [];
    (string Motion, float ScaleX, float ScaleY) _madeFor;
    long _bytes;

    /// <summary>Copies the stance's picture with its feet on the canvas's origin, which is in the units of the parts.</summary>
    /// <param name="aside">A picture that is missing is made on another core, for later.</param>
    /// <returns>False when the parts have to be laid down themselves.</returns>
    public bool TryDraw(SKCanvas canvas, FigureParts parts, string motion, in Stance stance, SKPaint? paint, bool aside)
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
        if (Order(parts, stance, aside) is not { Image: { } image } frame)
            return false;
        canvas.SetMatrix(SKMatrix.CreateTranslation(m.TransX, m.TransY));
        canvas.DrawImage(image, frame.At.X, frame.At.Y, SKSamplingOptions.Default, paint);
        canvas.SetMatrix(m);
        return true;
    }

    /// <summary>Has the stance's picture made, at the size of the last call of <see cref="TryDraw"/>, unless it is there or on its way.</summary>
    /// <returns>None for what is too large.</returns>
    public FigureFrame? Order(FigureParts parts, in Stance stance, bool aside = true) =>
        _frames.TryGetValue(stance, out var frame) ? frame : _frames[stance] = Make(parts, stance, aside);

    FigureFrame? Make(FigureParts parts, Stance stance, bool aside)
    {
        var scale = SKMatrix.CreateScale(_madeFor.ScaleX, _madeFor.ScaleY);
        var area = SKRectI.Ceiling(scale.MapRect(parts.Reach(stance)), outwards: true);
        if (area.Width * area.Height is <= 0 or > MostPixels || _bytes > MostBytes)
            return null;
        _bytes += 4 * area.Width * area.Height;
        return new(area, Draw, aside);

        void Draw(SKCanvas canvas)
        {
            canvas.Concat(in scale);
            parts.Draw(canvas, stance, null);
        }
    }

    /// <summary>Lets go of the pictures; they are made again when they are asked for.</summary>
    public void Dispose()
    {
        foreach (var frame in _frames.Values)
            frame?.Dispose();
        _frames.Clear();
        _bytes = 0;
    }
}
