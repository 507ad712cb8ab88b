namespace Tarvo.View.Battle;

/// <summary>Shows a layer of the screen as large as a camera sees it; it grows from its pivot.</summary>
/// <param name="mostZoom">Beyond this, something that must be seen would leave the window.</param>
public sealed class CameraLens(Camera camera, float mostZoom = float.PositiveInfinity) : Component
{
    /// <summary>The size of a camera that leaves everything as large as it is.</summary>
    public const float PlainSize = 5.4f;

    protected override void OnAfterFrame()
    {
        var zoom = Math.Min(mostZoom, PlainSize / camera.Size * camera.PixelSize.Y / Screen.ReferenceHeight);
        if (zoom != Place.LocalScale.X)
            Place.LocalScale = new(zoom, zoom, 1);
    }
}
