using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Scales an object from its design size to the size of its parent. Hidden until that is known.</summary>
public sealed class ScaleWithParentSize(Vector2 defaultSize, CanvasGroup? canvasGroup = null) : Component
{
    protected override void OnCreated()
    {
        if (canvasGroup is not null)
            canvasGroup.Alpha = 0;
    }

    protected override void OnStarted() => Fit().Forget();

    async Task Fit()
    {
        await Wait.NextFrame(Gone);
        if (Object.Parent is { } parent)
            Place.LocalScale = new Vector3(parent.Place.Size / defaultSize, 0);
        if (canvasGroup is not null)
            canvasGroup.Alpha = 1;
    }
}
