/*
 * Builds the three round handles for the card's decorations; each public method only picks a name,
 * a sign and a colour, and Make does the drawing.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>Round handles for a decoration or a seal on the card.</summary>
static class CardHandle
{
    const string TurnSign = "M12 5A13 13 0 1 1 10-8M12-16V-6H2";
    const string MirrorSign = "M-14 0H14M-7-8L-15 0L-7 8M7-8L15 0L7 8";

    public static Sticker Turn() => Make("Turn", TurnSign, Palette.MintDeep);

    public static Sticker Mirror() => Make("Mirror", MirrorSign, Palette.Dusk);

    public static Sticker Delete() => Make("Delete", Sign.Close, Palette.CoralDeep);

    /// <summary>
    /// A circle of radius 27 in a box 64 wide leaves 32 - 27 = 5 units at each side. Hits are
    /// turned on so that the handle can be pressed and dragged.
    /// </summary>
    static Sticker Make(string name, string sign, SKColor hue) =>
        new Sticker(
            (name, "card-handle"),
            (c, r) =>
            {
                c.Sticker(Shape.Circle(r.MidX, r.MidY, 27), Ink.Fill(hue), 5, 3);
                Sign.Draw(c, sign, r.MidX, r.MidY, 34, SKColors.White);
            },
            12
        )
        {
            TakesHits = true,
        }
            .Named(name)
            .Sized(64, 64);
}
