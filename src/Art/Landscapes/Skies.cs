/*
 * Paints the sky in the colours of the Easel's current light and, if the place is open, adds stars
 * and a sun or moon. Clouds is a separate call, so that a caller can put other things between sky
 * and clouds. Cloud and Twinkle paint a single piece around (0, 0) and can be used on their own.
 */
namespace Tarvo.Art;

/// <summary>The sky of a light, with its stars, its sun or moon and its clouds.</summary>
static class Skies
{
    const string Puff = "M-88 0A12 12 0 0 1-88-24H-74A22 22 0 0 1-42-42A34 34 0 0 1 22-44A26 26 0 0 1 66-24H88A12 12 0 0 1 88 0Z";

    public static void Paint(Easel e, bool isOpen) =>
        e.Shining(() =>
        {
            var sky = e.Light.Sky;
            e.Wash(-2, e.Horizon, sky);
            // Below the horizon the third sky colour continues flat, so nothing is left unpainted
            // there. The light needs at least three sky colours, as Cloud and Sun read the third
            // one too.
            e.Wash(e.Horizon, Easel.Height + 2, sky[2], sky[2]);
            if (!isOpen)
                return;
            if (e.Light.HasStars)
                e.Strew(60, 10, e.Horizon * .86f, 1, .6f, () => Twinkle(e, e.Any(3, 11), Paper.Fade(e.Any(.35f, .95f))));
            // A null height means no sun. It stands on the side away from the focus: near the left
            // edge if the focus is in the right half, otherwise near the right.
            if (e.Light.Sun is { } height)
                e.At(e.Width * (e.Focus >= e.Width / 2 ? .085f : .915f), e.Horizon * height, 1, () => Sun(e));
        });

    public static void Clouds(Easel e)
    {
        // The same number serves as the switch and, in Cloud, as the opacity.
        if (e.Light.Clouds > 0)
            e.Strew(5, e.Horizon * .2f, e.Horizon * .8f, 1.5f, .8f, () => Cloud(e));
    }

    /// <summary>Paints a cloud on (0, 0), 200 units wide.</summary>
    public static void Cloud(Easel e) => e.Shining(() => e.Fill(Puff, e.Light.Sky[2].Light(.7f).Fade(e.Light.Clouds)));

    public static void Twinkle(Easel e, float size, SKColor color) =>
        e.At(0, 0, size / 10, () => e.Fill("M0-10Q1-1 10 0Q1 1 0 10Q-1 1-10 0Q-1-1 0-10Z", color));

    static void Sun(Easel e)
    {
        e.Glow(0, 0, 240, e.Light.Sky[2].Light(.5f).Fade(e.Light.HasStars ? .35f : .7f));
        // A light with stars gets a crescent instead of a disc, and a weaker glow.
        if (e.Light.HasStars)
            e.Fill("M14-54A56 56 0 1 0 52 22A46 46 0 0 1 14-54Z", Paper);
        else
            e.Dot(0, 0, e.Light.IsDark ? 76 : 56, e.Light.IsDark ? 0xFFFFEBB8 : Paper);
    }
}
