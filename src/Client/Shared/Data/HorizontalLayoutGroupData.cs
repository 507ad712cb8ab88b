/*
 * Bundles layout settings whose defaults centre the children and let them expand without
 * controlling their size.
 */
using System.Numerics;

namespace Tarvo.Data;

/// <summary>The layout of a message's buttons.</summary>
public sealed class HorizontalLayoutGroupData
{
    /// <summary>Left, right, top and bottom.</summary>
    public Vector4 Padding { get; set; } = new(0, 0, 0, 100);
    /// <summary>
    /// A negative gap draws neighbours together: each starts 130 units before the previous one's
    /// end.
    /// </summary>
    public float Spacing { get; set; } = -130;
    public LayoutAlign ChildAlignment { get; set; } = LayoutAlign.MiddleCenter;
    public bool ReverseArrangement { get; set; }
    public bool ChildControlWidth { get; set; }
    public bool ChildControlHeight { get; set; }
    public bool ChildScaleWidth { get; set; }
    public bool ChildScaleHeight { get; set; }
    public bool ChildForceExpandWidth { get; set; } = true;
    public bool ChildForceExpandHeight { get; set; } = true;
}
