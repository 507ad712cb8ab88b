using System.Numerics;

namespace Mirel.Engine;

/// <summary>The state of the pointer during an event, in screen units.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the wheel, positive away from the player.</summary>
    public float Wheel { get; internal set; }

    /// <summary>Horizontal notches of a touchpad or a tilting wheel, positive to the right.</summary>
    public float WheelAside { get; internal set; }

    public bool IsWheelAside => Math.Abs(WheelAside) > Math.Abs(Wheel);

    /// <summary>For something that scrolls only horizontally: the notches of either axis, positive towards the start.</summary>
    public float WheelToStart => IsWheelAside ? -WheelAside : Wheel;

    /// <summary>The frontmost object under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    public SceneObject? Dragged { get; internal set; }

    /// <summary>Passes a drag on to another object, which keeps it to the end. Call it from OnBeginDrag.</summary>
    public void LeaveDragTo(SceneObject other) => Dragged = other;

    public bool IsDragging { get; internal set; }

    /// <summary>Whether a press or drag was interrupted, because the window lost the pointer, rather than released.</summary>
    public bool IsCutOff { get; internal set; }
}

// An event goes to the hit object, or to its nearest ancestor with a component that implements the interface.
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
