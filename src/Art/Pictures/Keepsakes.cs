/*
 * Paints a beaded ring for a portrait, and a tilted landscape card. For the ring, the seed picks a
 * material once, and that value decides the hue, the beads and the two crests. The card only
 * borrows a crest, with a fixed material. The switches draw wood in their default arm, so a new
 * material without arms of its own looks like wood.
 */
namespace Tarvo.Art;

/// <summary>Decorations for players' icons and cards.</summary>
static class Keepsakes
{
    /// <summary>
    /// The order counts, because IconFrame casts a number from the seed to this type; its divisor
    /// must equal the number of materials.
    /// </summary>
    enum Stuff
    {
        Wood,
        Waves,
        Leaves,
        Wax,
        Snow,
        Stardust,
    }

    const string Leaf = "M0 0C8-16 26-16 36 0C26 16 8 16 0 0Z";
    const string Drop = "M0-18C8-6 14 0 14 8A14 14 0 0 1-14 8C-14 0-8-6 0-18Z";

    /// <summary>A frame for a portrait. The seed selects its material.</summary>
    public static void IconFrame(SKCanvas c, SKRect r, ArtSubject who)
    {
        // Seed 0 gives 5, Stardust, and seed 1 wraps round to 0, Wood.
        var stuff = (Stuff)((who.Seed + 5) % 6);
        var hue = HueOf(stuff);
        using var ring = Shape.Round(r.Grow(-12), 44).Op(Shape.Round(r.Grow(-36), 26), SKPathOp.Difference)!;
        c.Sticker(ring, Ink.Down(r, hue.Light(.25f), hue.Deep(.15f)), 5, 3);
        // An inset of 24 lies halfway between the ring's edges at 12 and 36, so the beads run
        // along its centre.
        var middle = Shape.Round(r.Grow(-24), 34);
        using var along = new SKPathMeasure(middle);
        const int beads = 24;
        // The path is closed, so dividing by the count keeps the last bead, at 23/24, off the
        // first. An even count keeps even and odd beads alternating across the join.
        for (var i = 0; i < beads; i++)
            if (along.GetPositionAndTangent(along.Length * i / beads, out var at, out var way))
                Bead(c, stuff, at, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), i);
        Crest(c, stuff, r.Left + 32, r.Top + 32);
        Crest(c, stuff, r.Right - 32, r.Bottom - 32);
    }

    /// <summary>A card's background as an item icon.</summary>
    public static void CardIcon(SKCanvas c, SKRect r, ArtSubject who)
    {
        var card = Box(r.Left + 16, r.MidY - 84, r.Width - 32, 168);
        // The turn comes first, so that card and crest tilt as one.
        c.RotateDegrees(-6, r.MidX, r.MidY);
        c.Window(card, () => Landscapes.Draw(c, card, who.Land, who.Seed, .84f, .72f, .8f), 20);
        Crest(c, Stuff.Stardust, card.Right - 26, card.Bottom - 14);
    }

    static SKColor HueOf(Stuff stuff) =>
        stuff switch
        {
            Stuff.Leaves => Element.Green.Hue(),
            Stuff.Waves => Element.Blue.Hue(),
            Stuff.Wax => Gold,
            Stuff.Snow => new(0xFFB9D8F5),
            Stuff.Stardust => Dusk,
            _ => new(0xFFC08A57),
        };

    static void Bead(SKCanvas c, Stuff stuff, SKPoint at, float degrees, int number)
    {
        // Leaves splay 28 degrees to either side of the path: on a stretch at 90, beads 0 and 1
        // point to 118 and 62.
        var (shape, ink) = stuff switch
        {
            Stuff.Leaves => (
                Shape.Svg(Leaf).At(at.X, at.Y, .72f, degrees + (number % 2 == 0 ? 28 : -28)),
                Ink.Fill(HueOf(stuff).Light(.6f))
            ),
            Stuff.Waves => (Shape.Svg("M-15 4Q-7-10 0-2Q-3 5 15 4").At(at.X, at.Y, 1, degrees), Ink.Line(White, 4)),
            Stuff.Wax => (Shape.Star(at.X, at.Y, 9, 3, 1, 0), Ink.Fill(GoldDeep)),
            Stuff.Snow => (Shape.Circle(at.X, at.Y, number % 2 == 0 ? 9 : 5), Ink.Fill(White)),
            Stuff.Stardust => (Shape.Star(at.X, at.Y, number % 2 == 0 ? 10 : 5), Ink.Fill(Gold.Light(.3f))),
            _ => (Shape.Svg(number % 2 == 0 ? "M-16-4H12" : "M-10 4H14").At(at.X, at.Y, 1, degrees), Ink.Line(HueOf(stuff).Deep(.35f), 3)),
        };
        c.DrawPath(shape, ink);
    }

    static void Crest(SKCanvas c, Stuff stuff, float x, float y)
    {
        var (shape, hue) = stuff switch
        {
            Stuff.Leaves => (Shape.Scallop(x, y, 19, 19, 5), Coral),
            Stuff.Waves => (Shape.Svg(Drop).At(x, y, 1.2f), Mint),
            Stuff.Wax => (Shape.Svg(Drop).At(x, y, 1.2f), Coral),
            Stuff.Snow => (Shape.Star(x, y, 26, 6, .45f), Element.Blue.Hue()),
            Stuff.Stardust => (Shape.Star(x, y, 26), Gold),
            _ => (Shape.Circle(x, y, 13), Gold),
        };
        c.Sticker(shape, Ink.Fill(hue), 4, 2);
    }
}
