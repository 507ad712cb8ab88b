using System.Numerics;

namespace Mirel.Engine;

/// <summary>
/// The worn button of a mouse presses twice in one place: less than so many seconds lie between the two presses, and one of them is as
/// short. No hand is that quick. Some touchpads report the end of a tap only when the next begins, but both are long then.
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

    /// <returns>Whether the button has pressed by itself.</returns>
    public bool IsBounce(Vector2 at)
    {
        var now = Time.UnscaledNow;
        var isBrief = now < _pressedAt + Bounce;
        var isBounce = _mayBounce && (isBrief || _wasBrief);
        // The release came at some time since the last frame: where frames are long, each press is taken for the hand's.
        (_wasBrief, _bouncesUntil, _releasePlace) = (isBrief, now - Time.UnscaledDelta + Bounce, at);
        return isBounce;
    }
}
