/*
 * Repaints on every frame to keep the stars moving, takes no taps from the buttons around it, and
 * disposes of its stars when it is destroyed.
 */
using SkiaSharp;

namespace Tarvo.View.Title;

/// <summary>The twinkling stars in the title's sky.</summary>
sealed class NightSky : Graphic
{
    readonly TwinklingStars _stars = new();

    public NightSky()
    {
        TakesHits = false;
        Place.Stretch();
    }

    protected override void OnFrame() => Repaint();

    protected override void OnDestroyed() => _stars.Dispose();

    /// <summary>
    /// Wraps the time at 3600, so that 3605.5 becomes 5.5. A float loses its fine fractions as it
    /// grows, which would make the twinkling jerky.
    /// </summary>
    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        _stars.Draw(canvas, box, (float)(Time.UnscaledNow % 3600), alpha);
}
