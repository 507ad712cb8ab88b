using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>
/// Keeps numbers, balloons and the names of buffs apart and on the screen: who came first stays, who comes later takes the nearest free place.
/// </summary>
public sealed class CalloutSpacer : Component
{
    const float Gap = 2;

    /// <summary>The plates at the upper edge reach down so far.</summary>
    const float Headroom = 150;

    /// <summary>The faces at the lower edge reach up so far.</summary>
    const float Footroom = 212;

    readonly List<Callout> _callouts = [];
    readonly List<Box> _taken = [];

    public void Add(Callout callout) => _callouts.Add(callout);

    public void Remove(Callout callout) => _callouts.Remove(callout);

    protected override void OnAfterFrame()
    {
        _taken.Clear();
        foreach (var callout in _callouts)
        {
            var area = callout.AreaIn(Place);
            // A fighter who leaves the screen takes its words along.
            if (!Overlap(area, Place.Box))
                continue;
            var free = NearestFree(OnScreen(area));
            if (free != area)
                callout.Shift(Place, free.Min - area.Min);
            _taken.Add(free);
        }
    }

    Box NearestFree(Box area) =>
        IsFree(area)
            ? area
            : _taken
                .SelectMany(other => Beside(area, other))
                .Select(OnScreen)
                .Where(IsFree)
                .DefaultIfEmpty(area)
                .MinBy(place => Vector2.DistanceSquared(place.Min, area.Min));

    static Box[] Beside(Box area, Box other) =>
        [
            area with
            {
                Min = new(area.Min.X, other.Max.Y + Gap),
            },
            area with
            {
                Min = new(area.Min.X, other.Min.Y - area.Height - Gap),
            },
            area with
            {
                Min = new(other.Max.X + Gap, area.Min.Y),
            },
            area with
            {
                Min = new(other.Min.X - area.Width - Gap, area.Min.Y),
            },
        ];

    Box OnScreen(Box area) =>
        area with
        {
            Min = Vector2.Clamp(area.Min, Place.Box.Min + new Vector2(0, Footroom), Place.Box.Max - area.Size - new Vector2(0, Headroom)),
        };

    bool IsFree(Box area)
    {
        foreach (var other in _taken)
            if (Overlap(area, other))
                return false;
        return true;
    }

    static bool Overlap(Box one, Box other) =>
        one.Min.X < other.Max.X && other.Min.X < one.Max.X && one.Min.Y < other.Max.Y && other.Min.Y < one.Max.Y;
}
