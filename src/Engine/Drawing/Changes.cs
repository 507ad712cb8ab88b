using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Finds the areas that have changed since the last picture, by comparing what is drawn now with what was drawn then. If only one figure
/// moves on a screen, only that figure costs time, and no component has to report what overlaps it.
/// </summary>
sealed class Changes
{
    /// <summary>Each area is redrawn separately. Beyond this number, neighbouring areas are merged.</summary>
    const int MostAreas = 6;

    readonly List<SKRectI> _areas = [];
    List<(Renderer Renderer, SKRectI Area)> _before = [],
        _now = [];
    int _number,
        _front,
        _hidden,
        _hiddenBefore;
    bool _all = true;
    SKRectI _screen;

    /// <summary>The number of renderers that have newly appeared, over all pictures.</summary>
    public int Newcomers { get; private set; }

    /// <summary>Redraws the whole next picture.</summary>
    public void Forget() => _all = true;

    public void Begin(SKRectI screen)
    {
        _all |= screen != _screen;
        _screen = screen;
        _areas.Clear();
        _now.Clear();
        (_front, _number) = (-1, _number + 1);
        (_hidden, _hiddenBefore) = (0, _hidden);
    }

    /// <summary>Drops all renderers met so far: the next one hides them.</summary>
    public void Hide()
    {
        _areas.Clear();
        _hidden = _now.Count;
    }

    /// <summary>Compares a renderer with the last picture. Call it for each one, in drawing order.</summary>
    public void Meet(Renderer renderer, in SKMatrix matrix, float alpha, SKRectI area)
    {
        ref var seen = ref renderer.Seen;
        var isKnown = seen.Number == _number - 1;
        var isSame = isKnown && !renderer.HasChanged && seen.Alpha == alpha && seen.Area == area && seen.Matrix == matrix;
        if (!isSame || seen.Order < _front)
        {
            Add(area);
            if (isKnown)
                Add(seen.Area);
        }
        if (isKnown)
            _front = Math.Max(_front, seen.Order);
        else
            Newcomers++;
        renderer.HasChanged = false;
        seen = new(_number, _now.Count, alpha, matrix, area);
        _now.Add((renderer, area));
    }

    /// <summary>Returns the areas to redraw. They don't overlap. Empty if nothing has changed.</summary>
    public IReadOnlyList<SKRectI> End()
    {
        foreach (ref readonly var old in CollectionsMarshal.AsSpan(_before)[_hiddenBefore..])
            if (old.Renderer.Seen.Number != _number)
                Add(old.Area);
        (_before, _now) = (_now, _before);
        if (_all)
        {
            _areas.Clear();
            _areas.Add(_screen);
        }
        _all = false;
        return _areas;
    }

    void Add(SKRectI area)
    {
        if (_all || !area.IntersectsWith(_screen))
            return;
        area.Intersect(_screen);
        // Merge overlapping areas. The result may overlap others, so start over.
        for (var i = 0; i < _areas.Count; i++)
            if (_areas[i].IntersectsWith(area))
            {
                area.Union(_areas[i]);
                _areas.RemoveAt(i);
                i = -1;
            }
        _areas.Add(area);
        if (_areas.Count > MostAreas)
            JoinNearest();
    }

    void JoinNearest()
    {
        var (best, first, second) = (long.MaxValue, 0, 1);
        for (var i = 0; i < _areas.Count; i++)
        for (var j = i + 1; j < _areas.Count; j++)
        {
            var more = Size(SKRectI.Union(_areas[i], _areas[j])) - Size(_areas[i]) - Size(_areas[j]);
            if (more < best)
                (best, first, second) = (more, i, j);
        }
        var both = SKRectI.Union(_areas[first], _areas[second]);
        _areas.RemoveAt(second);
        _areas.RemoveAt(first);
        Add(both);
    }

    static long Size(SKRectI area) => (long)area.Width * area.Height;
}

/// <summary>How a renderer was last drawn.</summary>
record struct Seen(int Number, int Order, float Alpha, SKMatrix Matrix, SKRectI Area);
