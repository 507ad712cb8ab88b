namespace Tarvo.View.Battle;

/// <summary>Scales a layer of the screen, from its pivot, to the size at which a camera sees it.</summary>
/// <param name="mostZoom">The greatest zoom at which everything important stays in the window.</param>
public sealed class CameraLens(Camera camera, float mostZoom = float.PositiveInfinity) : Component
{
    /// <summary>The camera size at which nothing is scaled.</summary>
    public const float PlainSize = 5.4f;

    protected override void OnAfterFrame()
    {
        var zoom = Math.Min(mostZoom, PlainSize / camera.Size * camera.PixelSize.Y / Screen.ReferenceHeight);
        if (zoom != Place.LocalScale.X)
            Place.LocalScale = new(zoom, zoom, 1);
    }
}
