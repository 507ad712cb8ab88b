namespace Tarvo.Art;

/// <summary>One finished picture of a figure. It may come a little later than it was asked for.</summary>
sealed class FigureFrame : IDisposable
{
    /// <summary>A battle asks for hundreds at once; they mustn't keep the cores from the frames in which they are to appear.</summary>
    static readonly TaskScheduler _others = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, 2).ConcurrentScheduler;

    readonly Lock _gate = new();
    SKImage? _image;
    bool _isGone;

    /// <param name="area">In pixels, around the figure's feet.</param>
    /// <param name="draw">Called at once.</param>
    /// <param name="aside">The pixels are filled on another core.</param>
    public FigureFrame(SKRectI area, Action<SKCanvas> draw, bool aside)
    {
        At = area.Location;
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(area));
        var drawing = recorder.EndRecording();
        if (aside)
            Task.Factory.StartNew(() => Fill(area, drawing), CancellationToken.None, TaskCreationOptions.None, _others);
        else
            Fill(area, drawing);
    }

    /// <summary>Where its upper left corner lies from the feet.</summary>
    public SKPointI At { get; }

    /// <summary>None as long as it isn't finished.</summary>
    public SKImage? Image
    {
        get
        {
            lock (_gate)
                return _image;
        }
    }

    void Fill(SKRectI area, SKPicture drawing)
    {
        using (drawing)
        {
            lock (_gate)
                if (_isGone)
                    return;
            using var surface = SKSurface.Create(
                new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul)
            );
            surface.Canvas.Translate(-area.Left, -area.Top);
            surface.Canvas.DrawPicture(drawing);
            var image = surface.Snapshot();
            lock (_gate)
                if (_isGone)
                    image.Dispose();
                else
                    _image = image;
        }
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
