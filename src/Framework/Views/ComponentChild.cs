using System.Numerics;
using Mirel.Engine;

namespace Mirel.MVRP.View;

/// <summary>A part of a screen, and how it appears and disappears.</summary>
public sealed class ComponentChild(SceneObject child)
{
    public enum FadeMode
    {
        Fade,
        None,
    }

    public enum MoveTo
    {
        Up,
        UpRight,
        Right,
        DownRight,
        Down,
        DownLeft,
        Left,
        UpLeft,
        None,
    }

    public enum ScaleTo
    {
        Up,
        Down,
        None,
    }

    /// <summary>Its name identifies the part.</summary>
    public SceneObject Child { get; } = child;
    public FadeMode InFade { get; init; }
    public MoveTo InMove { get; init; }
    public ScaleTo InScale { get; init; }
    public Func<float, float> InAnimationCurve { get; init; } = static t => t;
    public FadeMode OutFade { get; init; }
    public MoveTo OutMove { get; init; }
    public ScaleTo OutScale { get; init; }
    public Func<float, float> OutAnimationCurve { get; init; } = static t => t;

    /// <summary>How far it moves.</summary>
    public float MoveDelta { get; init; } = 10;

    /// <summary>Seconds.</summary>
    public float Duration { get; init; } = 0.3f;

    /// <summary>Doesn't appear with the screen but on demand, and is deactivated when it is hidden.</summary>
    public bool Silent { get; init; }

    /// <summary>Its resting position, stored when it first moves.</summary>
    internal Vector2? BasePosition;
    internal bool IsIn;
    internal int Turn;
    internal List<Tween> Moving = [];

    internal static Vector2 Direction(MoveTo move) =>
        move switch
        {
            MoveTo.Up => new(0, 1),
            MoveTo.UpRight => new(1, 1),
            MoveTo.Right => new(1, 0),
            MoveTo.DownRight => new(1, -1),
            MoveTo.Down => new(0, -1),
            MoveTo.DownLeft => new(-1, -1),
            MoveTo.Left => new(-1, 0),
            MoveTo.UpLeft => new(-1, 1),
            _ => Vector2.Zero,
        };
}
