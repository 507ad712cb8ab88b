using System.Numerics;

namespace Mirel.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Ended,
}

/// <summary>A finger on the screen. The left mouse button counts as one.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
