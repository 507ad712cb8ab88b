using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Turns an object with the finger: sideways about its upright axis, up and down about the other.</summary>
public sealed class ScrollRotation(SceneObject target) : Component, IDrag
{
    const float DegreesPerUnit = 0.4f;

    public void OnDrag(PointerEvent e) =>
        target.Place.LocalRotation += new Vector3(-DegreesPerUnit * e.Delta.Y, DegreesPerUnit * e.Delta.X, 0);
}
