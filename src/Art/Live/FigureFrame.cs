namespace Tarvo.Art;

/// <summary>A finished picture of a figure. It may become available only some time after it was requested.</summary>
sealed class FigureFrame : IDisposable
{
    /// <summary>
    /// Uses at most two threads: a battle requests hundreds of pictures at once, which mustn't slow down the frames that will show them.
    /// </summary>
    static readonly TaskScheduler _others = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, 2).ConcurrentScheduler;

    readonly Lock _gate = new();
    SKImage? _image;
    bool _isGone;

    /// <param name="area">In pixels, around the figure's feet.</param>
    /// <param name="parts">Held until the picture is finished.</param>
    /// <param name="layers">In pixels of the area.</param>
    /// <param name="aside">Whether to fill the pixels on another thread.</param>
    public FigureFrame(SKRectI area, FigureParts parts, List<FigureParts.Layer> layers, bool aside)
    {
        At = area.Location;
        parts.Hold();
        if (aside)
            Task.Factory.StartNew(Run, CancellationToken.None, TaskCreationOptions.None, _others);
        else
            Run();

        void Run()
        {
            using (parts)
                Fill(area.Size, layers);
        }
    }

    /// <summary>The position of its upper left corner, relative to the feet.</summary>
    public SKPointI At { get; }

    /// <summary>Null until the picture is finished.</summary>
    public SKImage? Image
    {
        get
        {
            lock (_gate)
                return _image;
        }
    }

    void Fill(SKSizeI size, List<FigureParts.Layer> layers)
    {
        lock (_gate)
            if (_isGone)
                return;
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var pixels = surface.PeekPixels())
            foreach (var layer in layers)
            {
                using var picture = layer.Image.PeekPixels();
                TurnedPicture.Lay(pixels, picture, layer.Place, layer.IsSmooth);
            }
        var image = surface.Snapshot();
        lock (_gate)
            if (_isGone)
                image.Dispose();
            else
                _image = image;
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _isGone = true;
            _image?.Dispose();
            _image = null;
        }
    }
}
