using System.Numerics;

namespace Tarvo.Core;

/// <summary>Undoes the scale of the canvas around its object.</summary>
public class ReverseCanvasScale : Mirel.Engine.Component
{
    protected override void OnEnabled()
    {
        if (Object.Parent?.GetInParents<Canvas>() is { } canvas)
            Place.LocalScale = Vector3.One / canvas.Place.LocalScale;
    }
}
