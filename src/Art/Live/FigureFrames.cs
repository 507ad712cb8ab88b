namespace Tarvo.Art;

/// <summary>
/// Caches the stances of a loop as finished pictures, for software rendering: there, turning a dozen parts costs forty times as much as
/// copying one picture. For large figures, only the latest pictures are kept, since a whole loop would fill the memory.
/// </summary>
sealed class FigureFrames : IDisposable
{
    const int ManyPixels = 280_000;
    const int MostPixels = 1_500_000;
    const long MostBytes = 24 << 20;

    /// <summary>The number of pictures that are kept if the loop isn't.</summary>
    const int Few = 4;

    readonly Dictionary<Stance, FigureFrame?> _frames = [];
    readonly Queue<Stance> _passing = [];
    (string Motion, float ScaleX, float ScaleY) _madeFor;
    long _bytes;

    /// <summary>Draws the stance's picture with its feet at the canvas's origin. The canvas must be in the units of the parts.</summary>
    /// <param name="aside">Whether to create a missing picture on another thread, for a later frame.</param>
    /// <returns>False if the caller must draw the parts itself.</returns>
    public bool TryDraw(SKCanvas canvas, FigureParts parts, string motion, in Stance stance, SKPaint? paint, bool aside)
    {
        var m = canvas.TotalMatrix;
        if (canvas.Context is not null || m is not { SkewX: 0, SkewY: 0 })
            return false;
        // Round to whole pixels in both cases, so that the figure doesn't twitch when it changes from its parts to a picture.
        (m.TransX, m.TransY) = (MathF.Round(m.TransX), MathF.Round(m.TransY));
        canvas.SetMatrix(m);
        if (_madeFor != (motion, m.ScaleX, m.ScaleY))
        {
            // Don't create one yet: a figure that is turning over or being zoomed has another size in the next frame.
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

    /// <summary>
    /// Requests the stance's picture, at the size of the last call of <see cref="TryDraw"/>, unless it exists or is being created.
    /// </summary>
    /// <returns>Null if the picture would be too large.</returns>
    public FigureFrame? Order(FigureParts parts, in Stance stance, bool aside = true) =>
        _frames.TryGetValue(stance, out var frame) ? frame : _frames[stance] = Make(parts, stance, aside);

    /// <summary>How many pictures of a loop to request in advance.</summary>
    public int Ahead => _passing.Count > 0 ? Few - 2 : 6;

    FigureFrame? Make(FigureParts parts, Stance stance, bool aside)
    {
        var scale = SKMatrix.CreateScale(_madeFor.ScaleX, _madeFor.ScaleY);
        var area = SKRectI.Ceiling(scale.MapRect(parts.Reach(stance)), outwards: true);
        var pixels = area.Width * area.Height;
        if (pixels is <= 0 or > MostPixels)
            return null;
        if (pixels > ManyPixels || _bytes > MostBytes)
        {
            _passing.Enqueue(stance);
            if (_passing.Count > Few && _frames.Remove(_passing.Dequeue(), out var passed))
                passed?.Dispose();
        }
        else
            _bytes += 4 * pixels;
        return new(area, parts, parts.Layers(stance, SKMatrix.CreateTranslation(-area.Left, -area.Top).PreConcat(scale)), aside);
    }

    /// <summary>Releases the pictures. They are created again when they are needed.</summary>
    public void Dispose()
    {
        foreach (var frame in _frames.Values)
            frame?.Dispose();
        _frames.Clear();
        _passing.Clear();
        _bytes = 0;
    }
}
