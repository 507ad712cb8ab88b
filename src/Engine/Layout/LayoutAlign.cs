using System.Numerics;

namespace Mirel.Engine;

/// <summary>How a group aligns its children when there is room to spare.</summary>
public enum LayoutAlign
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

static class LayoutAligns
{
    /// <summary>0 left or top, 1 right or bottom.</summary>
    public static Vector2 Share(this LayoutAlign align) => new((int)align % 3 / 2f, (int)align / 3 / 2f);
}
