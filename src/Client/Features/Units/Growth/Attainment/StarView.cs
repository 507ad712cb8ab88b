/*
 * Stacks a gold star on a pale socket of the same outline, so that fading the star through Shown
 * uncovers the socket.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A unit's star, over its empty socket.</summary>
public sealed class StarView : BaseView
{
    public StarView(float size)
    {
        var socket = new Sticker("star-socket", static (c, r) => c.DrawPath(Outline(r), Ink.Fill(Palette.Haze.Fade(.3f))), 0);
        var star = new Sticker("star", static (c, r) =>
            c.Sticker(Outline(r), Ink.Down(r, Palette.Gold.Light(.35f), Palette.Gold, Palette.GoldDeep), r.Width / 18, r.Width / 30)
        );
        socket.Place.Stretch();
        star.Place.Stretch();
        // Shown is attached to the star alone, which keeps the socket visible at opacity 0. The
        // name Star is the last part of the path in AttainmentUpAnimationView's clip.
        this.Put(socket, star.With(Shown).Named("Star")).Sized(size, size);
    }

    /// <summary>Sets the opacity of the star.</summary>
    public CanvasGroup Shown { get; } = new();

    /// <summary>
    /// The centre sits 4% of the height below the middle: 6 units for a square of 150, with 75 as
    /// the radius.
    /// </summary>
    static SKPath Outline(SKRect r) => Shape.Star(r.MidX, r.MidY + r.Height * .04f, r.Width / 2);
}
