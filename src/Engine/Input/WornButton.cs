using System.Numerics;

namespace Mirel.Engine;

/// <summary>
/// Debounces worn mouse buttons, which click twice in one place. Between the two clicks are less than <see cref="Bounce"/> seconds, and one
/// of them is just as short. No hand is that quick. Some touchpads report the end of a tap only when the next one begins, but then both are
/// long.
/// </summary>
sealed class WornButton
{
    const double Bounce = .045;

    Vector2 _releasePlace;
    double _pressedAt,
        _bouncesUntil;
    bool _wasBrief,
        _mayBounce;

    public void Press(Vector2 at, bool isTouch)
    {
        _pressedAt = Time.UnscaledNow;
        _mayBounce = !isTouch && _pressedAt < _bouncesUntil && Vector2.Distance(at, _releasePlace) < RepeatedPress.SamePlace;
    }

    /// <returns>Whether the button has bounced, rather than been pressed.</returns>
    public bool IsBounce(Vector2 at)
    {
        var now = Time.UnscaledNow;
        var isBrief = now < _pressedAt + Bounce;
        var isBounce = _mayBounce && (isBrief || _wasBrief);
        // The release may have come at any time since the last frame, so if frames are long, no press counts as a bounce.
        (_wasBrief, _bouncesUntil, _releasePlace) = (isBrief, now - Time.UnscaledDelta + Bounce, at);
        return isBounce;
    }
}
