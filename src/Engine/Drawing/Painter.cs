using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Puts everything that can be seen in order and draws it: the world and the canvases of its cameras by sorting layer, order and depth,
/// then the overlay canvases. Pointers are met in the opposite order.
/// </summary>
sealed class Painter(Stage stage) : IDisposable
{
    struct Item
    {
        public SceneObject Object;
        public Canvas? Canvas;
        public Matrix3x2 View;
        public bool Overlay;
        public int Depth,
            Layer,
            Order,
            Index;
        public float Z;
    }

    const int FramesBetweenRehearsals = 3;

    readonly List<Item> _items = [];
    readonly Stack<List<Item>> _spare = [];
    readonly Changes _changes = new();
    Matrix3x2 _device;
    SKRect _visible;

    /// <summary>While several areas are written down at once: what lies between them is left out.</summary>
    IReadOnlyList<SKRectI>? _changed;

    /// <summary>Draws nothing, but keeps count of clips: what is drawn on it is only met.</summary>
    SKNoDrawCanvas? _survey;
    bool _isSurvey,
        _hasFilter;

    /// <summary>What is being surveyed or painted as a whole; whatever else stands in it comes with it.</summary>
    PaintedAside? _aside;

    public void Draw(SKCanvas canvas)
    {
        Aim();
        Collect();
        DrawItems(canvas, 0, _items.Count);
    }

    /// <summary>The next call of <see cref="Redraw"/> draws everything.</summary>
    public void Forget() => _changes.Forget();

    /// <summary>Draws only what has changed since the last call, and answers where.</summary>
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
        // Until all is ready, whether anything moves or not.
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
        // A filter changes its whole picture, and only it knows how. What was hidden isn't on the canvas.
        if (_hasFilter || hadFilter || _hidden < hid)
            _changes.Forget();
        return _changes.End();
    }

    SKRectI _surveyed;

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

    // --- what is covered

    int _item;

    /// <summary>So many items, from the back, lie under something that fills the screen and can't be seen through.</summary>
    int _hidden;

    /// <summary>What was new under the cover when all of it was ready, and when that was last tried.</summary>
    (int Newcomers, int Frame) _rehearsed;
    bool _isLastDone = true;

    /// <summary>What comes next isn't ready yet.</summary>
    public bool IsRehearsing { get; private set; }

    /// <summary>While one screen makes way for the next, the next is made ready under the cover.</summary>
    /// <returns>Whether it is.</returns>
    bool RehearseHidden()
    {
        if (!_isLastDone)
            return false;
        if (_changes.Newcomers == _rehearsed.Newcomers)
            return true;
        if (Time.Frame - _rehearsed.Frame < FramesBetweenRehearsals)
            return false;
        Rehearse(_hidden, isLast: true);
        _rehearsed = (_isLastDone ? -1 : _changes.Newcomers, Time.Frame);
        return false;
    }

    /// <summary>Makes everything ready that will be seen next, a step in each frame. Parts that still come are waited for.</summary>
    /// <param name="arrivals">Another number when parts have come.</param>
    /// <returns>Whether it is.</returns>
    public bool Rehearse(ref int arrivals)
    {
        if (!_isLastDone)
            return false;
        var now = stage.Lifecycle.Arrivals;
        if (arrivals == Ready)
            return true;
        Aim();
        Collect();
        Rehearse(_items.Count, isLast: arrivals == now);
        arrivals = _isLastDone ? now : Ready;
        return false;
    }

    const int Ready = -1;

    void Rehearse(int count, bool isLast)
    {
        var screen = SKRectI.Create(stage.Screen.PixelWidth, stage.Screen.PixelHeight);
        (_visible, _showsFaded) = (screen, true);
        try
        {
            _isLastDone = !PaintedAside.TryRehearse(screen, canvas => DrawItems(canvas, 0, count), () => _isLastDone = true, isLast);
        }
        finally
        {
            _showsFaded = false;
        }
    }

    /// <summary>What has yet to fade in is made ready too.</summary>
    bool _showsFaded;

    float Shown(float alpha) => alpha <= 0 && _showsFaded ? 1 : alpha;

    /// <summary>All things under a point of the screen that take hits, the front one first.</summary>
    public void Hits(Vector2 point, List<SceneObject> into)
    {
        into.Clear();
        Collect();
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_items))
            if (item.Canvas is not null && Matrix3x2.Invert(item.View, out var back) && CanvasGroup.HitsAt(item.Object.Parent))
                HitTree(item.Object, Vector2.Transform(point, back), into, true);
        into.Reverse();
    }

    // --- order

    void Collect()
    {
        _items.Clear();
        foreach (var scene in stage.Scenes.Loaded)
            Collect(scene);
        Collect(stage.Scenes.Kept);
        _items.Sort(static (a, b) => Compare(a, b));
    }

    void Collect(Scene scene)
    {
        for (var i = 0; i < scene.Roots.Count; i++)
            Collect(scene.Roots[i], Camera.Main, _items);
    }

    static int Compare(in Item a, in Item b)
    {
        var c = a.Overlay.CompareTo(b.Overlay);
        if (c == 0)
            c = a.Depth.CompareTo(b.Depth);
        if (c == 0)
            c = a.Layer.CompareTo(b.Layer);
        if (c == 0)
            c = a.Order.CompareTo(b.Order);
        if (c == 0)
            c = b.Z.CompareTo(a.Z);
        return c == 0 ? a.Index.CompareTo(b.Index) : c;
    }

    void Collect(SceneObject at, Camera? camera, List<Item> into)
    {
        if (!at.ActiveInTree)
            return;
        if (at.Get<Camera>() is { IsLive: true } own)
            camera = own;
        if (at.Canvas is { } canvas)
        {
            if (canvas.Enabled)
                Collect(canvas, camera, into);
            return;
        }
        if (at.Sorting is { IsLive: true } group)
        {
            Add(into, at, null, camera, group.SortingLayer, group.SortingOrder);
            return;
        }
        if (at.Renderer is { IsLive: true } renderer)
            Add(into, at, null, camera, renderer.SortingLayer, renderer.SortingOrder);
        for (var i = 0; i < at.ChildList.Count; i++)
            Collect(at.ChildList[i], camera, into);
    }

    void Collect(Canvas canvas, Camera? camera, List<Item> into)
    {
        Add(into, canvas.Object, canvas, canvas.Camera ?? camera, canvas.SortingLayer, canvas.SortingOrder);
        Nested(canvas.Object, canvas.Mode == CanvasMode.Overlay, into, into.Count - 1);
    }

    /// <summary>Canvases with an order of their own leave the tree that they stand in.</summary>
    static void Nested(SceneObject at, bool overlay, List<Item> into, int root)
    {
        for (var i = 0; i < at.ChildList.Count; i++)
        {
            var child = at.ChildList[i];
            if (!child.ActiveInTree)
                continue;
            if (child.Canvas is { } canvas)
            {
                if (!canvas.Enabled)
                    continue;
                if (canvas.OverridesSorting)
                {
                    var item = into[root];
                    (item.Object, item.Canvas, item.Index) = (child, canvas, into.Count);
                    (item.Layer, item.Order) = (canvas.SortingLayer, canvas.SortingOrder);
                    into.Add(item);
                }
            }
            Nested(child, overlay, into, root);
        }
    }

    void Add(List<Item> into, SceneObject at, Canvas? canvas, Camera? camera, int layer, int order)
    {
        var overlay = canvas?.Mode == CanvasMode.Overlay;
        if (!overlay && camera is null)
            return;
        into.Add(
            new()
            {
                Object = at,
                Canvas = canvas,
                View = overlay ? Matrix3x2.Identity : camera!.View,
                Overlay = overlay,
                Depth = overlay ? 0 : camera!.Depth,
                Layer = layer,
                Order = order,
                Z = at.Place.Position.Z,
                Index = into.Count,
            }
        );
    }

    // --- drawing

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

    /// <summary>A canvas that left its tree is still cut by the boxes around it.</summary>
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

    static void Gather(SceneObject at, List<Item> into, bool top)
    {
        if (!at.ActiveInTree)
            return;
        var (layer, order, whole) = (0, 0, false);
        if (at.Canvas is { } canvas)
        {
            if (!canvas.Enabled)
                return;
            (layer, order, whole) = (canvas.SortingLayer, canvas.SortingOrder, true);
        }
        else if (!top && at.Sorting is { IsLive: true } group)
            (layer, order, whole) = (group.SortingLayer, group.SortingOrder, true);
        else if (at.Renderer is { IsLive: true } renderer)
            (layer, order) = (renderer.SortingLayer, renderer.SortingOrder);
        if (whole || at.Renderer is { IsLive: true })
            into.Add(
                new()
                {
                    Object = at,
                    Canvas = at.Canvas,
                    Layer = layer,
                    Order = order,
                    Z = at.Place.Position.Z,
                    Index = into.Count,
                }
            );
        if (whole)
            return;
        for (var i = 0; i < at.ChildList.Count; i++)
            Gather(at.ChildList[i], into, false);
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

    float _asideAlpha;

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

    /// <summary>What is cut off at an edge, or can't be seen through, changes nothing there.</summary>
    void Meet(SKCanvas canvas, Renderer renderer, in SKMatrix matrix, float alpha, SKRect reach)
    {
        // One more pixel, for edges that are smoothed into it.
        var area = SKRectI.Ceiling(SKRect.Inflate(reach, 1, 1), outwards: true);
        if (!canvas.GetDeviceClipBounds(out var clip) || !clip.IntersectsWith(area))
            return;
        area = SKRectI.Intersect(clip, area);
        _aside?.Meet(renderer, alpha / _asideAlpha, area);
        // What is painted aside hides nothing yet: it may not be finished.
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

    /// <summary>Own space with y down, to pixels.</summary>
    static SKMatrix Matrix(in Matrix3x2 world, in Matrix3x2 view)
    {
        var m = world * view;
        return new(m.M11, -m.M21, m.M31, m.M12, -m.M22, m.M32, 0, 0, 1);
    }

    // --- hits

    static void HitTree(SceneObject at, Vector2 point, List<SceneObject> into, bool top)
    {
        if (!at.ActiveInTree || (!top && at.Canvas is { } nested && (nested.OverridesSorting || !nested.Enabled)))
            return;
        if (at.Group is { Enabled: true, BlocksHits: false })
            return;
        if (at.Renderer is { IsLive: true, TakesHits: true } renderer && at.Place.CanBeHit)
            if (renderer.IsHit(at.Place.ToLocal(point)) && renderer.HitFilter?.Invoke(point) != false)
                into.Add(at);
        if (at.ChildList.Count == 0 || (at.Clip is { Enabled: true } clip && !clip.Place.Box.Contains(at.Place.ToLocal(point))))
            return;
        for (var i = 0; i < at.ChildList.Count; i++)
            HitTree(at.ChildList[i], point, into, false);
    }

    public void Dispose()
    {
        _items.Clear();
        _survey?.Dispose();
        _survey = null;
    }
}
