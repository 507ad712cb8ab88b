using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Rotates an object by dragging: sideways about its vertical axis, up and down about its horizontal one.</summary>
public sealed class ScrollRotation(SceneObject target) : Component, IDrag
{
    const float DegreesPerUnit = 0.4f;

    public void OnDrag(PointerEvent e) =>
        target.Place.LocalRotation += new Vector3(-DegreesPerUnit * e.Delta.Y, DegreesPerUnit * e.Delta.X, 0);
}
