using System.Numerics;

namespace Mirel.Engine;

/// <summary>Knows the press that only repeats the last one, which was meant for what was in front then.</summary>
sealed class RepeatedPress
{
    /// <summary>So far from its last press a hand still presses the same place.</summary>
    public const float SamePlace = 48;

    /// <summary>Seconds in which nobody sees what is new and decides to press it.</summary>
    const double Glance = .35;

    /// <summary>
    /// Seconds between the presses of a slow double click, and the pause before it. Who clicks on and on means each of the clicks.
    /// </summary>
    const double DoubleClick = .6,
        Pause = .8;

    /// <summary>Seconds until even those see it who go on clicking at what doesn't answer, and how fast they click.</summary>
    const double Notice = 1,
        Rhythm = .4;

    Vector2 _place;
    double _pressedAt,
        _doubleUntil,
        _newUntil,
        _noticedAt;
    bool _wasInVain,
        _isUnseen;

    /// <param name="isInVain">Nothing there takes a click.</param>
    public void Press(Vector2 at, bool isInVain)
    {
        var now = Time.UnscaledNow;
        _doubleUntil = now > _pressedAt + Pause ? now + DoubleClick : 0;
        (_place, _pressedAt, _wasInVain) = (at, now, isInVain);
        (_newUntil, _noticedAt, _isUnseen) = (0, 0, false);
    }

    /// <summary>It does nothing, but the hand goes on.</summary>
    public void Repeat() => _pressedAt = Time.UnscaledNow;

    public bool Is(Vector2 at)
    {
        var now = Time.UnscaledNow;
        return Vector2.Distance(at, _place) < SamePlace && (now < _newUntil || (now < _noticedAt && now < _pressedAt + Rhythm));
    }

    public void RenewFront()
    {
        _isUnseen = true;
        Guard();
    }

    /// <summary>Only the second click of a hand that has paused before is the rest of a double click.</summary>
    public void CloseUp() => _newUntil = _doubleUntil > 0 ? _pressedAt + Glance : 0;

    /// <summary>What came in the last frame is seen only now, however long that took.</summary>
    public void BeginFrame()
    {
        if (_isUnseen)
            Guard();
        _isUnseen = false;
    }

    void Guard()
    {
        var now = Time.UnscaledNow;
        (_newUntil, _noticedAt) = (Math.Max(now + Glance, _doubleUntil), _wasInVain ? now + Notice : 0);
    }
}
