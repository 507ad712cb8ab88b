using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>
/// Keeps numbers and balloons apart and on the screen. Balloons stay, numbers take the nearest free place. Among their own kind, older ones
/// stay.
/// </summary>
public sealed class CalloutSpacer : Component
{
    const float Gap = 2;

    /// <summary>The height of the plates at the top of the screen.</summary>
    const float Headroom = 150;

    /// <summary>The height of the faces at the bottom of the screen.</summary>
    const float Footroom = 212;

    /// <summary>
    /// The most places to try in one frame. When a battle catches up, more than a hundred numbers appear at once, and the last of them find
    /// their places in later frames.
    /// </summary>
    const int MostTries = 4000;

    readonly List<Callout> _callouts = [];
    readonly List<Box> _taken = [];
    Box _screen;

    /// <summary>How many of the taken places have opaque text. They come first.</summary>
    int _opaque;
    int _tries;

    public void Add(Callout callout) => _callouts.Add(callout);

    public void Remove(Callout callout) => _callouts.Remove(callout);

    protected override void OnAfterFrame()
    {
        _taken.Clear();
        (_tries, _screen) = (MostTries, Place.Box);
        // A number lasts only a moment: it mustn't push a balloon away from the one who speaks, and onto a face.
        Spread(areOpaque: true);
        _opaque = _taken.Count;
        Spread(areOpaque: false);
    }

    void Spread(bool areOpaque)
    {
        foreach (var callout in _callouts)
        {
            if (callout.IsOpaque != areOpaque)
                continue;
            var area = callout.AreaIn(Place);
            // A unit that leaves the screen takes its text along.
            if (!Overlap(area, _screen))
                continue;
            if (callout.Stays)
            {
                callout.IsCovered = !areOpaque && IsCovered(area);
                if (areOpaque)
                    _taken.Add(area);
                continue;
            }
            var free = NearestFree(OnScreen(area));
            if (free != area)
                callout.Shift(Place, free.Min - area.Min);
            _taken.Add(free);
        }
    }

    Box NearestFree(Box area)
    {
        if (_tries <= 0 || IsFree(area))
            return area;
        var (best, nearest) = (area, float.MaxValue);
        foreach (var other in _taken)
            for (var side = 0; side < 4 && _tries > 0; side++)
            {
                var place = OnScreen(area with { Min = Beside(area, other, side) });
                var way = Vector2.DistanceSquared(place.Min, area.Min);
                if (way < nearest && IsFree(place))
                    (best, nearest) = (place, way);
            }
        // Out of tries: the best place so far may be far away.
        return _tries > 0 ? best : area;
    }

    static Vector2 Beside(Box area, Box other, int side) =>
        side switch
        {
            0 => new(area.Min.X, other.Max.Y + Gap),
            1 => new(area.Min.X, other.Min.Y - area.Height - Gap),
            2 => new(other.Max.X + Gap, area.Min.Y),
            _ => new(other.Min.X - area.Width - Gap, area.Min.Y),
        };

    Box OnScreen(Box area) =>
        area with
        {
            Min = Vector2.Clamp(area.Min, _screen.Min + new Vector2(0, Footroom), _screen.Max - area.Size - new Vector2(0, Headroom)),
        };

    bool IsFree(Box area)
    {
        _tries--;
        foreach (var other in _taken)
            if (Overlap(area, other))
                return false;
        return true;
    }

    bool IsCovered(Box area)
    {
        for (var i = 0; i < _opaque; i++)
            if (Overlap(area, _taken[i]))
                return true;
        return false;
    }

    static bool Overlap(Box one, Box other) =>
        one.Min.X < other.Max.X && other.Min.X < one.Max.X && one.Min.Y < other.Max.Y && other.Min.Y < one.Max.Y;
}
