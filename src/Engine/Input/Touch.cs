using System.Numerics;

namespace Mirel.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Ended,
}

/// <summary>A finger on the screen; the left mouse button is the first.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
