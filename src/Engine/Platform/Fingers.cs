using System.Numerics;

namespace Mirel.Engine;

/// <summary>
/// Makes one of the fingers on the screen the pointer: the newest, so that a thumb at the edge of the screen doesn't get in the way. A
/// finger that is dragging stays the pointer, whatever else touches the screen.
/// </summary>
public sealed class Fingers
{
    /// <summary>A resting finger moves up to this many pixels.</summary>
    const float Rest = 24;

    ulong? _pointer;
    Vector2 _pressedAt;
    bool _isDragging;

    public WindowEvent? Down(ulong finger, Vector2 at)
    {
        if (_pointer is not null && _isDragging)
            return null;
        (_pointer, _pressedAt, _isDragging) = (finger, at, false);
        return new(WindowEventKind.PointerDown, at.X, at.Y, IsTouch: true);
    }

    public WindowEvent? Move(ulong finger, Vector2 at)
    {
        if (finger != _pointer)
            return null;
        _isDragging |= Vector2.Distance(at, _pressedAt) > Rest;
        return new(WindowEventKind.PointerMoved, at.X, at.Y);
    }

    public WindowEvent? Up(ulong finger, Vector2 at)
    {
        if (finger != _pointer)
            return null;
        _pointer = null;
        return new(WindowEventKind.PointerUp, at.X, at.Y, IsTouch: true);
    }

    public WindowEvent? Lose(ulong finger) => Up(finger, default) is null ? null : new(WindowEventKind.PointerLost);

    /// <summary>A finger may be lifted without an event while another window is in front. It mustn't block the next one.</summary>
    public void LoseFocus() => _isDragging = false;
}
