using System.Numerics;

namespace Mirel.Engine;

/// <summary>What the pointer does, in screen units.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Moved since the event before.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the wheel, positive away from the player.</summary>
    public float Wheel { get; internal set; }

    /// <summary>Notches to the right, of a touchpad or of a wheel that tilts.</summary>
    public float WheelAside { get; internal set; }

    public bool IsWheelAside => Math.Abs(WheelAside) > Math.Abs(Wheel);

    /// <summary>For what moves only sideways: whichever way the wheel is turned, positive towards the start.</summary>
    public float WheelToStart => IsWheelAside ? -WheelAside : Wheel;

    /// <summary>The front thing under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>A handler that is offered a drag may leave it to another one, which then has it to the end.</summary>
    public void LeaveDragTo(SceneObject other) => Dragged = other;

    public bool IsDragging { get; internal set; }

    /// <summary>The window lost the pointer: a press or drag ends, but the player let nothing go.</summary>
    public bool IsCutOff { get; internal set; }
}

// A part that wants an event implements its interface; the first ancestor of what was hit that does so gets it.
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IDrop
{
    void OnDrop(PointerEvent e);
}

public interface IWheel
{
    void OnWheel(PointerEvent e);
}
