using System.Numerics;

namespace Mirel.Engine;

/// <summary>
/// Of all fingers on the screen one is the pointer: the newest, so that a thumb that holds the screen at its rim is in nobody's way. A
/// finger that drags goes on whatever else touches the screen.
/// </summary>
public sealed class Fingers
{
    /// <summary>Pixels that a finger moves while it rests.</summary>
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

    /// <summary>A finger may be lifted unheard while another window is in front, and then mustn't keep the next one away.</summary>
    public void LoseFocus() => _isDragging = false;
}
