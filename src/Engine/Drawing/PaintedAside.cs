using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Draws its object and all descendants in the background when they appear, and shows them once they are complete, so that no frame waits
/// for them. While the object is being scaled, it scales the finished picture: otherwise every glyph would be rendered again for every
/// size. For objects on canvases, where frames are drawn in software.
/// </summary>
public sealed class PaintedAside : Component
{
    /// <summary>After this many frames the object is drawn normally, whatever is still missing.</summary>
    const int Patience = 60;

    /// <summary>Smaller differences, in units, are rounding errors.</summary>
    const float Slight = .3f;

    const long MostPixels = 6_000_000;

    static readonly HashSet<object> _ordered = [];
    static readonly List<PaintedAside> _waiting = [];
    static Stage? _stage;
    static bool _isPainting,
        _lacksSomething;

    readonly Dictionary<Renderer, (Matrix3x2 Place, float Alpha)> _parts = [];
    Matrix3x2 _back;
    SKRectI _reach;
    int _patience;
    bool _isNew,
        _isStale,
        _isOrdered;

    /// <summary>The last finished picture, in pixels of a screen on which the object is unscaled.</summary>
    SKImage? _image;
    SKPointI _at;
    Matrix3x2 _screen;

    /// <summary>Whether this frame shows the finished picture instead of drawing each renderer.</summary>
    internal bool IsNeeded => _isNew || Place.LocalScale is not { X: 1, Y: 1 };

    /// <summary>
    /// For callers that cache finished pictures. If such a picture is missing in something that is painted in the background, it is painted
    /// there too, and nothing is shown before it is ready.
    /// </summary>
    /// <param name="what">Equal for equal pictures.</param>
    /// <param name="size">In pixels.</param>
    /// <param name="draw">Called at once to record the drawing; other cores fill the pixels.</param>
    /// <param name="take">Gets the picture in a later frame.</param>
    /// <returns>False if the caller needs the picture at once.</returns>
    public static bool TryOrder(object what, SKSizeI size, Action<SKCanvas> draw, Action<SKImage> take)
    {
        if (!IsToOrder(what, out var isNew))
            return false;
        if (isNew)
        {
            var area = SKRectI.Create(size);
            var drawing = Write(area, draw);
            _ordered.Add(what);
            Order(() => Fill(area, drawing), take, () => HasCome(what));
        }
        return true;
    }

    /// <summary>Like <see cref="TryOrder"/>, for callers that have more to prepare than a picture.</summary>
    /// <param name="prepare">Called on another core.</param>
    public static bool TryPrepare(object what, Action prepare)
    {
        if (!IsToOrder(what, out var isNew))
            return false;
        if (isNew)
        {
            _ordered.Add(what);
            Order(Prepare, static _ => { }, () => HasCome(what));
        }
        return true;

        bool Prepare()
        {
            prepare();
            return true;
        }
    }

    static bool IsToOrder(object what, out bool isNew)
    {
        isNew = false;
        if (!_isPainting)
            return false;
        if (_stage != Stage.Current)
        {
            // Orders of an earlier stage never arrive.
            _stage = Stage.Current;
            _ordered.Clear();
            _waiting.Clear();
        }
        isNew = !_ordered.Contains(what);
        _lacksSomething = true;
        return true;
    }

    /// <summary>Records a drawing that isn't visible yet. Null if it lacks cached pictures, which other cores then paint.</summary>
    static SKPicture? TryWrite(SKRectI area, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        var (wasPainting, lackedSomething) = (_isPainting, _lacksSomething);
        (_isPainting, _lacksSomething) = (true, false);
        bool isComplete;
        try
        {
            draw(recorder.BeginRecording(area));
        }
        finally
        {
            isComplete = !_lacksSomething;
            (_isPainting, _lacksSomething) = (wasPainting, lackedSomething);
        }
        var drawing = recorder.EndRecording();
        if (isComplete)
            return drawing;
        drawing.Dispose();
        return null;
    }

    /// <summary>
    /// Prepares something that will be visible soon. Other cores paint the cached pictures that it lacks. Once none is missing they draw it
    /// as a trial, so that its glyphs and shapes are cached when it is drawn in earnest.
    /// </summary>
    /// <param name="isLast">False only paints what is missing, since more is still to come.</param>
    /// <returns>Whether nothing is missing and the trial has begun.</returns>
    internal static bool TryRehearse(SKRectI area, Action<SKCanvas> draw, Action end, bool isLast = true)
    {
        var drawing = TryWrite(area, draw);
        if (drawing is not null && isLast)
        {
            DrawOnce(area, drawing, end);
            return true;
        }
        drawing?.Dispose();
        return false;
    }

    /// <summary>Several cores each draw a band, and discard it.</summary>
    static async void DrawOnce(SKRectI area, SKPicture drawing, Action end)
    {
        var count = Math.Max(1, DrawingThreads.Count / 2);
        try
        {
            await Task.WhenAll(Enumerable.Range(0, count).Select(i => Errands.Run(() => Draw(i))));
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        drawing.Dispose();
        end();

        bool Draw(int band)
        {
            var (top, bottom) = (area.Height * band / count, area.Height * (band + 1) / count);
            using var surface = SKSurface.Create(
                new SKImageInfo(area.Width, bottom - top, SKImageInfo.PlatformColorType, SKAlphaType.Premul)
            );
            surface.Canvas.Translate(-area.Left, -area.Top - top);
            surface.Canvas.DrawPicture(drawing);
            return true;
        }
    }

    /// <summary>Records a picture to be cached. Cached pictures inside it are drawn at once, or it would stay incomplete.</summary>
    static SKPicture Write(SKRectI area, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        _isPainting = false;
        try
        {
            draw(recorder.BeginRecording(area));
        }
        finally
        {
            _isPainting = true;
        }
        return recorder.EndRecording();
    }

    static SKImage Fill(SKRectI area, SKPicture drawing)
    {
        using var written = drawing;
        using var surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.DrawPicture(written);
        return surface.Snapshot();
    }

    static async void Order<T>(Func<T> make, Action<T> take, Action? end = null)
    {
        try
        {
            take(await Errands.Run(make));
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        end?.Invoke();
    }

    static void HasCome(object what)
    {
        _ordered.Remove(what);
        if (_ordered.Count > 0)
            return;
        foreach (var waiting in _waiting)
        {
            waiting._isOrdered = false;
            waiting.Reveal();
        }
        _waiting.Clear();
    }

    protected internal override void OnEnabled() => (_isNew, _patience) = (true, Patience);

    protected internal override void OnDisabled() => Rest();

    /// <summary>Called when an ancestor is painted in the background too: this object appears together with it.</summary>
    internal void Join() => _isNew = false;

    // --- detecting changes

    internal void Begin()
    {
        _reach = SKRectI.Empty;
        if (!Matrix3x2.Invert(Place.World, out _back))
            _back = Matrix3x2.Identity;
        if (_isNew && _parts.Count > 0 && --_patience < 0)
            Show();
        foreach (var part in _parts.Keys)
            if (!part.IsLive)
                _isStale |= _parts.Remove(part);
    }

    /// <summary>Checks one of its renderers for changes. Those that have just left the edge of a list may stay in the picture.</summary>
    internal void Meet(Renderer renderer, float alpha, SKRectI area)
    {
        _reach = _reach.IsEmpty ? area : SKRectI.Union(_reach, area);
        var place = renderer.Place.World * _back;
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(_parts, renderer, out var isKnown);
        if (isKnown && !renderer.HasChanged && Math.Abs(known.Alpha - alpha) < .02f && IsSame(known.Place, place))
            return;
        known = (place, alpha);
        _isStale = true;
    }

    static bool IsSame(in Matrix3x2 a, in Matrix3x2 b) =>
        Math.Abs(a.M31 - b.M31) + Math.Abs(a.M32 - b.M32) < Slight
        && Math.Abs(a.M11 - b.M11) + Math.Abs(a.M12 - b.M12) + Math.Abs(a.M21 - b.M21) + Math.Abs(a.M22 - b.M22) < .01f;

    // --- painting

    /// <param name="view">Transforms the world to pixels.</param>
    /// <param name="draw">Draws all renderers that reach into an area, with the view that it is given.</param>
    internal void Draw(SKCanvas canvas, in Matrix3x2 view, float alpha, Action<SKCanvas, Matrix3x2, SKRectI> draw)
    {
        var here = Place.World * view;
        if (!_isOrdered && (_image is null || _isStale))
            Paint(here, draw);
        if (_image is null || !Matrix3x2.Invert(_screen, out var back))
            return;
        var m = back * here;
        canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        canvas.DrawImage(_image, _at.X, _at.Y, PictureInk.Smooth, PictureInk.ForPicture(new SKColorF(1, 1, 1), alpha, GrayOut.Off));
    }

    void Paint(Matrix3x2 here, Action<SKCanvas, Matrix3x2, SKRectI> draw)
    {
        var scale = Place.LocalScale;
        if (scale.X == 0 || scale.Y == 0 || !Matrix3x2.Invert(here, out var back))
            return;
        var screen = Matrix3x2.CreateScale(1 / scale.X, 1 / scale.Y) * here;
        var m = back * screen;
        var area = SKRectI.Ceiling(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(_reach), outwards: true);
        if (area.Width <= 0 || area.Height <= 0)
            return;
        if ((long)area.Width * area.Height > MostPixels)
        {
            Show();
            return;
        }
        var drawing = TryWrite(area, canvas => draw(canvas, _back * screen, area));
        _isOrdered = true;
        if (drawing is null)
        {
            _waiting.Add(this);
            return;
        }
        _isStale = false;
        Order(
            () => Fill(area, drawing),
            image =>
            {
                _isOrdered = false;
                _image?.Dispose();
                (_image, _at, _screen) = (image, area.Location, screen);
                if (IsLive)
                    Show();
                else
                    Rest();
            }
        );
    }

    void Show()
    {
        _isNew = false;
        Reveal();
    }

    /// <summary>Marks the renderers as changed. The painter sees no difference, since they haven't moved since they appeared.</summary>
    void Reveal()
    {
        foreach (var part in _parts.Keys)
            part.HasChanged = true;
        Object.Stage?.Touch();
    }

    /// <summary>Drops the picture: each renderer is drawn separately again.</summary>
    internal void Rest()
    {
        if (_image is null && _parts.Count == 0)
            return;
        _image?.Dispose();
        _image = null;
        _parts.Clear();
    }
}
