using System.Numerics;

namespace Tarvo.View.Title;

/// <summary>Moves its object slowly to the left, out of the picture and in again on the other side.</summary>
sealed class Drift(float speed) : Component
{
    protected override void OnFrame()
    {
        var (place, wide) = (Place, Object.Parent!.Place.Size.X + Place.Size.X * 1.2f);
        var x = place.AnchoredPosition.X - speed * Time.UnscaledDelta;
        // More than once if the computer has slept for a night.
        while (x < -wide / 2)
            x += wide;
        place.AnchoredPosition = new Vector2(x, place.AnchoredPosition.Y);
    }
}
