namespace Tarvo.View;

/// <summary>Adds badges to buttons, tabs and cells.</summary>
public static class BadgeSpots
{
    /// <summary>Puts a <see cref="BadgeView"/>, or a presenter that has one, on the upper right corner.</summary>
    public static T Marked<T>(this T part, Component badge)
        where T : Component
    {
        // The badge moves its parent for some pictures, so it needs one of its own.
        var spot = new SceneObject("BadgeSpot").Put(badge);
        spot.Add(new LayoutElement { Ignored = true });
        spot.Place.Pin(1, 1).At(14, 4).Sized(0, 0);
        badge.Place.AnchoredPosition = default;
        // A press on a button's badge counts for the button, even where the badge sticks out.
        if (part.Get<Button>() is not null)
            foreach (var graphic in badge.Object.GetAllInChildren<Graphic>(inactive: true))
                graphic.TakesHits = true;
        return part.Put(spot);
    }
}
