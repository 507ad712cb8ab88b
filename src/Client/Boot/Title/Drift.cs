using System.Numerics;

namespace Tarvo.View.Title;

/// <summary>Carries its object slowly to the left, out of the picture and in again at the other side.</summary>
sealed class Drift(float speed) : Component
{
    protected override void OnFrame()
    {
        var (place, wide) = (Place, Object.Parent!.Place.Size.X + Place.Size.X * 1.2f);
        var x = place.AnchoredPosition.X - speed * Time.UnscaledDelta;
        // More than once after a night of sleep.
        while (x < -wide / 2)
            x += wide;
        place.AnchoredPosition = new Vector2(x, place.AnchoredPosition.Y);
    }
}
