/*
 * Divides the scale an object had at creation by its parent's world scale, at creation, each frame
 * or when Scale is called.
 */
using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Keeps an object's original size, however its parent is scaled.</summary>
public sealed class FixLocalScaler(bool fixOnAwake = true, bool scaleOnUpdate = false) : Component
{
    Vector3 _defaultScale,
        _preLossyScale;

    protected override void OnCreated()
    {
        _defaultScale = Place.LocalScale;
        if (fixOnAwake)
            Scale();
    }

    protected override void OnFrame()
    {
        if (scaleOnUpdate)
            Scale();
    }

    public void Scale()
    {
        // Does nothing without a parent, or while the parent's scale is practically unchanged
        // since the last time.
        if (Object.Parent?.Place.WorldScale is not { } outer || Vector3.DistanceSquared(outer, _preLossyScale) < 1e-10f)
            return;
        _preLossyScale = outer;
        Place.LocalScale = new Vector3(Over(_defaultScale.X, outer.X), Over(_defaultScale.Y, outer.Y), Over(_defaultScale.Z, outer.Z));
    }

    /// <summary>
    /// A size of 1 under a parent scaled to 2 becomes 0.5. A parent scale near or below zero leaves
    /// the size as it is, which avoids dividing by zero.
    /// </summary>
    static float Over(float size, float outer) => outer > 1e-5f ? size / outer : size;
}
