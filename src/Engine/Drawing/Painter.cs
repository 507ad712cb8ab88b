using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Sorts and draws everything visible: the world and its cameras' canvases by sorting layer, order and depth, then the overlay canvases.
/// Hit tests go in the opposite order.
/// </summary>
sealed partial class Painter(Stage stage) : IDisposable
{
    const int FramesBetweenRehearsals = 3;
    const int Ready = -1;

    readonly List<Item> _items = [];
    readonly Stack<List<Item>> _spare = [];
    readonly Changes _changes = new();
    Matrix3x2 _device;
    SKRect _visible;

    /// <summary>Set while several areas are recorded at once, so that renderers between them are left out.</summary>
    IReadOnlyList<SKRectI>? _changed;

    /// <summary>Draws nothing but tracks clips, to find out where each renderer would draw.</summary>
    SKNoDrawCanvas? _survey;
    SKRectI _surveyed;
    bool _isSurvey,
        _hasFilter;

    /// <summary>The object that is being surveyed or painted as a whole. Another one inside it is drawn as a part of it.</summary>
    PaintedAside? _aside;
    float _asideAlpha;

    /// <summary>The index of the item that is being drawn.</summary>
    int _item;

    /// <summary>The number of items, from the back, that are hidden by something opaque that fills the screen.</summary>
    int _hidden;

    /// <summary>The newcomers when everything under the cover was ready (-1 if it wasn't), and the frame of the last attempt.</summary>
    (int Newcomers, int Frame) _rehearsed;
    bool _isLastDone = true;

    /// <summary>Also prepares what is still transparent and will fade in.</summary>
    bool _showsFaded;

    public void Draw(SKCanvas canvas)
    {
        Aim();
        Collect();
        DrawItems(canvas, 0, _items.Count);
    }

    /// <summary>The next call of <see cref="Redraw"/> draws everything.</summary>
    public void Forget() => _changes.Forget();

    /// <summary>Draws only what has changed since the last call, and returns the changed areas.</summary>
    public IReadOnlyList<SKRectI> Redraw(SKCanvas canvas)
    {
        Aim();
        Collect();
        var areas = FindChanges();
        long pixels = 0;
        for (var i = 0; i < areas.Count; i++)
            pixels += (long)areas[i].Width * areas[i].Height;
        var shared = Bands.IsWorthIt(pixels) ? canvas.Surface : null;
        for (var i = 0; i < areas.Count; i++)
        {
            _visible = areas[i];
            var saved = canvas.Save();
            canvas.ResetMatrix();
            canvas.ClipRect(areas[i]);
            canvas.Clear(SKColors.Black);
            if (shared is null)
                DrawSeen(canvas);
            canvas.RestoreToCount(saved);
        }
        if (shared is not null)
        {
            (_visible, _changed) = (areas.Aggregate(SKRectI.Union), areas);
            try
            {
                Bands.Draw(shared, areas, DrawSeen);
            }
            finally
            {
                _changed = null;
            }
        }
        IsRehearsing = stage.IsHurried && _hidden > 0 && !RehearseHidden();
        // Keep drawing until everything is ready, even if nothing moves.
        if (IsRehearsing)
            stage.Touch();
        return areas;
    }

    IReadOnlyList<SKRectI> FindChanges()
    {
        var screen = SKRectI.Truncate(_visible);
        if (_survey is null || _surveyed != screen)
        {
            _survey?.Dispose();
            _survey = new SKNoDrawCanvas(screen.Width, screen.Height);
            _surveyed = screen;
        }
        var (hadFilter, hid) = (_hasFilter, _hidden);
        (_isSurvey, _hasFilter, _hidden) = (true, false, 0);
        try
        {
            _changes.Begin(screen);
            DrawItems(_survey, 0, _items.Count);
        }
        finally
        {
            _isSurvey = false;
        }
        // A filter may change its whole picture at any time. Something that was hidden isn't on the canvas.
        if (_hasFilter || hadFilter || _hidden < hid)
            _changes.Forget();
        return _changes.End();
    }

    void Aim()
    {
        var screen = stage.Screen;
        var scale = screen.PixelsPerUnit;
        _device = new(scale, 0, 0, -scale, 0, screen.Height * scale);
        _visible = new(0, 0, screen.PixelWidth, screen.PixelHeight);
    }

    void DrawSeen(SKCanvas canvas) => DrawItems(canvas, _hidden, _items.Count);

    void DrawItems(SKCanvas canvas, int from, int to)
    {
        var saved = canvas.Save();
        for (_item = from; _item < to; _item++)
            DrawItem(canvas, _items[_item]);
        canvas.RestoreToCount(saved);
    }

    void DrawItem(SKCanvas canvas, in Item item)
    {
        var view = item.View * _device;
        var alpha = Shown(CanvasGroup.AlphaAt(item.Object.Parent));
        if (alpha <= 0)
            return;
        if (item.Canvas is not null)
        {
            var clips = ClipOuter(canvas, item.Object.Parent, view);
            DrawTree(canvas, item.Object, view, alpha, true);
            if (clips >= 0)
                canvas.RestoreToCount(clips);
        }
        else if (item.Object.Sorting is { IsLive: true })
            DrawGroup(canvas, item.Object, view);
        else
            DrawOne(canvas, item.Object, view, CanvasGroup.AlphaAt(item.Object));
    }

    /// <summary>A canvas that is sorted on its own is still clipped by the boxes around it.</summary>
    int ClipOuter(SKCanvas canvas, SceneObject? at, in Matrix3x2 view)
    {
        var count = -1;
        for (; at is not null; at = at.Parent)
            if (at.Clip is { Enabled: true } clip)
            {
                var saved = canvas.Save();
                if (count < 0)
                    count = saved;
                Clip(canvas, clip, view);
            }
        return count;
    }

    void DrawGroup(SKCanvas canvas, SceneObject group, in Matrix3x2 view)
    {
        var items = _spare.Count > 0 ? _spare.Pop() : [];
        Gather(group, items, true);
        items.Sort(static (a, b) => Compare(a, b));
        foreach (var item in items)
            if (item.Canvas is not null)
                DrawTree(canvas, item.Object, view, CanvasGroup.AlphaAt(item.Object.Parent), true);
            else if (item.Object != group && item.Object.Sorting is { IsLive: true })
                DrawGroup(canvas, item.Object, view);
            else
                DrawOne(canvas, item.Object, view, CanvasGroup.AlphaAt(item.Object));
        items.Clear();
        _spare.Push(items);
    }

    void DrawTree(SKCanvas canvas, SceneObject at, in Matrix3x2 view, float alpha, bool top)
    {
        if (!at.ActiveInTree || (!top && at.Canvas is { } nested && (nested.OverridesSorting || !nested.Enabled)))
            return;
        if (at.Group is { Enabled: true } group)
        {
            alpha = Shown(group.IgnoresOuter ? group.Alpha : alpha * group.Alpha);
            if (alpha <= 0)
                return;
        }
        if (at.Aside is { IsLive: true } aside && (_isSurvey || stage.IsHurried))
        {
            if (!aside.IsNeeded)
                aside.Rest();
            else if (_aside is null)
            {
                DrawAside(canvas, at, aside, view, alpha);
                return;
            }
            else
                aside.Join();
        }
        if (at.Filter is { IsLive: true, IsActive: true } filter)
        {
            if (_isSurvey)
            {
                _hasFilter = true;
                return;
            }
            var layer = canvas.SaveLayer(filter.Paint);
            DrawBranch(canvas, at, view, alpha);
            canvas.SetMatrix(SKMatrix.Identity);
            filter.DrawOver(canvas, _visible);
            canvas.RestoreToCount(layer);
        }
        else
            DrawBranch(canvas, at, view, alpha);
    }

    void DrawAside(SKCanvas canvas, SceneObject at, PaintedAside aside, in Matrix3x2 view, float alpha)
    {
        _aside = aside;
        try
        {
            if (_isSurvey)
            {
                _asideAlpha = alpha;
                aside.Begin();
                DrawBranch(canvas, at, view, alpha);
            }
            else
                aside.Draw(canvas, view, alpha, DrawParts);
        }
        finally
        {
            _aside = null;
        }

        void DrawParts(SKCanvas parts, Matrix3x2 ownView, SKRectI area)
        {
            var (visible, changed) = (_visible, _changed);
            (_visible, _changed) = (area, null);
            try
            {
                DrawBranch(parts, at, ownView, 1);
            }
            finally
            {
                (_visible, _changed) = (visible, changed);
            }
        }
    }

    void DrawBranch(SKCanvas canvas, SceneObject at, in Matrix3x2 view, float alpha)
    {
        DrawOne(canvas, at, view, alpha);
        if (at.ChildList.Count == 0)
            return;
        var clip = at.Clip is { Enabled: true } box ? box : null;
        var saved = clip is null ? 0 : canvas.Save();
        if (clip is not null)
            Clip(canvas, clip, view);
        var isSoft = clip is { IsSoft: true } && !_isSurvey;
        if (isSoft)
            canvas.SaveLayer(null);
        for (var i = 0; i < at.ChildList.Count; i++)
            DrawTree(canvas, at.ChildList[i], view, alpha, false);
        if (isSoft)
        {
            canvas.SetMatrix(Matrix(at.Place.World, view));
            clip!.Fade(canvas, at.Place.Box.ToDrawing());
        }
        if (clip is not null)
            canvas.RestoreToCount(saved);
    }

    void DrawOne(SKCanvas canvas, SceneObject at, in Matrix3x2 view, float alpha)
    {
        if (at.Renderer is not { IsLive: true } renderer)
            return;
        var matrix = Matrix(at.Place.World, view);
        var box = at.Place.Box.ToDrawing();
        var reach = matrix.MapRect(renderer.Covered(box));
        if (!reach.IntersectsWithInclusive(_visible) || (_changed is { Count: > 1 } areas && !IsIn(areas, reach)))
            return;
        if (_isSurvey)
        {
            Meet(canvas, renderer, matrix, alpha, reach);
            return;
        }
        canvas.SetMatrix(matrix);
        FrameCosts.Begin();
        try
        {
            renderer.OnDraw(canvas, box, alpha);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        FrameCosts.End(renderer);
    }

    static bool IsIn(IReadOnlyList<SKRectI> areas, SKRect reach)
    {
        for (var i = 0; i < areas.Count; i++)
            if (reach.IntersectsWithInclusive(areas[i]))
                return true;
        return false;
    }

    /// <summary>Reports where a renderer is visible. An opaque one that fills the screen hides everything drawn before it.</summary>
    void Meet(SKCanvas canvas, Renderer renderer, in SKMatrix matrix, float alpha, SKRect reach)
    {
        // One more pixel, for antialiased edges.
        var area = SKRectI.Ceiling(SKRect.Inflate(reach, 1, 1), outwards: true);
        if (!canvas.GetDeviceClipBounds(out var clip) || !clip.IntersectsWith(area))
            return;
        area = SKRectI.Intersect(clip, area);
        _aside?.Meet(renderer, alpha / _asideAlpha, area);
        // A picture painted in the background hides nothing yet: it may not be finished.
        if (_aside is null && alpha >= 1 && renderer.IsOpaque && canvas.IsClipRect && area == _surveyed && Covers(renderer, matrix))
        {
            (_hidden, _hasFilter) = (_item, false);
            _changes.Hide();
        }
        _changes.Meet(renderer, matrix, alpha, area);
    }

    bool Covers(Renderer renderer, in SKMatrix matrix)
    {
        const float edge = .01f;
        var box = matrix.MapRect(renderer.Place.Box.ToDrawing());
        return matrix is { SkewX: 0, SkewY: 0 }
            && box.Left < edge
            && box.Top < edge
            && box.Right > _surveyed.Right - edge
            && box.Bottom > _surveyed.Bottom - edge;
    }

    static void Clip(SKCanvas canvas, ClipBox clip, in Matrix3x2 view)
    {
        canvas.SetMatrix(Matrix(clip.Place.World, view));
        var box = clip.Place.Box.ToDrawing();
        if (clip.Radius > 0)
        {
            using var round = new SKRoundRect(box, clip.Radius);
            canvas.ClipRoundRect(round, antialias: true);
        }
        else
            canvas.ClipRect(box);
    }

    /// <summary>Transforms an object's own space, with y down, to pixels.</summary>
    static SKMatrix Matrix(in Matrix3x2 world, in Matrix3x2 view)
    {
        var m = world * view;
        return new(m.M11, -m.M21, m.M31, m.M12, -m.M22, m.M32, 0, 0, 1);
    }

    public void Dispose()
    {
        _items.Clear();
        _survey?.Dispose();
        _survey = null;
    }
}
