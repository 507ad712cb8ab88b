using System.Numerics;

namespace Mirel.Engine;

/// <summary>Detects presses that only repeat the last one, and so are meant for what was in front at that time.</summary>
sealed class RepeatedPress
{
    /// <summary>Presses within this distance count as being in the same place.</summary>
    public const float SamePlace = 48;

    /// <summary>Seconds in which no player can notice something new and decide to click it.</summary>
    const double Glance = .35;

    /// <summary>
    /// The longest time between the presses of a double click, and the shortest pause before it, in seconds. Without that pause, the player
    /// is clicking steadily and means each click.
    /// </summary>
    const double DoubleClick = .6,
        Pause = .8;

    /// <summary>
    /// Seconds until players who keep clicking something that doesn't respond notice a change, and the longest time between their clicks.
    /// </summary>
    const double Notice = 1,
        Rhythm = .4;

    Vector2 _place;
    double _pressedAt,
        _pause,
        _doubleUntil,
        _newUntil,
        _noticedAt;
    bool _wasInVain,
        _isUnseen,
        _isClosedUp;

    /// <param name="isInVain">Whether nothing there takes clicks.</param>
    public void Press(Vector2 at, bool isInVain)
    {
        var now = Time.UnscaledNow;
        _pause = now - _pressedAt;
        _doubleUntil = _pause > Pause ? now + DoubleClick : 0;
        (_place, _pressedAt, _wasInVain) = (at, now, isInVain);
        (_newUntil, _noticedAt, _isUnseen, _isClosedUp) = (0, 0, false, false);
    }

    /// <summary>Called for a press that is ignored. It still counts for the rhythm of the clicks, and completes a double click.</summary>
    public void Repeat() => (_pressedAt, _isClosedUp) = (Time.UnscaledNow, false);

    public bool Is(Vector2 at)
    {
        var now = Time.UnscaledNow;
        var pause = now - _pressedAt;
        // The halves of a double click follow each other much faster than it follows the last click. Steady clicks don't.
        var isSecondHalf = pause < Glance && pause * 2 < _pause;
        return Vector2.Distance(at, _place) < SamePlace
            && (now < _newUntil || (_isClosedUp && isSecondHalf) || (now < _noticedAt && pause < Rhythm));
    }

    public void RenewFront()
    {
        _isUnseen = true;
        Guard();
    }

    /// <summary>Ignores only the second half of a quick double click.</summary>
    public void CloseUp() => (_isClosedUp, _newUntil) = (true, 0);

    /// <summary>Restarts the times for a change in the last frame, which only becomes visible now, however long the frame took.</summary>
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
