/*
 * Paints items, icons, titles, frames and the parts of a profile, each into a given rectangle. The
 * item pictures go through Thing, which draws the good and then, in the good's own units, whatever
 * tells it apart. Meaning draws the sign for boons, skills and buffs, and Inset a picture behind a
 * window in a good. Lengths taken from the rectangle scale with it, but the plain numbers in
 * pictures such as Title and ProfilePackage do not.
 */
namespace Tarvo.Art;

/// <summary>Pictures of things that players own, wear and collect.</summary>
static class Ornaments
{
    /// <summary>
    /// The divisor is larger than PlainItem's, so the good is smaller and leaves room for the
    /// frame: a lantern in a width of 300 gets scale 2 here and about 2.3 there.
    /// </summary>
    public static void Item(SKCanvas c, SKRect r, ArtSubject who) =>
        c.Frame(r.Grow(-r.Width * .05f), who.Rarity, who.Rarity.Hue().Light(.5f), () =>
            Thing(c, r.MidX, r.MidY - r.Height * .02f, r.Width / 150, who)
        );

    // As large as rim and shadow allow; some goods are larger than others.
    public static void PlainItem(SKCanvas c, SKRect r, ArtSubject who) =>
        Thing(c, r.MidX, r.MidY - r.Height * .02f, r.Width / (who.Good is Good.Bookmark or Good.Piece or Good.Tally ? 138 : 128), who);

    /// <summary>Draws a good. If there are many of its kind, it has a mark that tells them apart.</summary>
    static void Thing(SKCanvas c, float x, float y, float scale, ArtSubject who)
    {
        var mark = RoomForMark(who.Good);
        // A good with room for a mark is a carrier, drawn in its element's hue; other goods, boons
        // and rooms included, are drawn from who.Thing.
        var isCarrier = mark is not null;
        (isCarrier ? Items.Of(who.Good, who.Element.Hue()) : who.Thing).Draw(c, x, y, scale, rim: 6);
        c.Save();
        // The marks below are given in the good's units around its centre, so the canvas takes the
        // same place and scale that Draw just got.
        c.Translate(x, y);
        c.Scale(scale);
        // The first match wins: a lantern with both a motif and a look shows only the motif, and
        // one with neither stays bare.
        if (who.Good is Good.Boon)
            Meaning(c, Box(-36, -36, 72, 72), who);
        else if (who.Good is Good.Room)
            Inset(c, Shape.Svg("M0-38L33-11V37H-33V-11Z"), r => Landscapes.Draw(c, r, who.Land, who.Seed, .5f, .72f, .9f));
        else if (mark is { } room && who.Motif.Length > 0)
            who.Thing.PrintInside(c, room, 4);
        else if (isCarrier && who.Look.Length > 0)
            Inset(c, who.Good is Good.Piece ? Shape.Circle(-4, 2, 28) : Shape.Circle(6, -6, 30), r => who.Figure.Bust(c, r, 1.15f));
        c.Restore();
    }

    /// <summary>
    /// Returns the area for the motif that tells a good from others of its kind, such as its fair's emblem or its seal's motif.
    /// </summary>
    static SKRect? RoomForMark(Good good) =>
        good switch
        {
            Good.Layers or Good.Piece => Box(-24, -36, 60, 60),
            Good.Lantern => Box(-25, -26, 50, 50),
            Good.Tally => Box(-23, -10, 42, 42),
            Good.Diary => Box(-27, -37, 46, 44),
            Good.Bookmark => Box(-26, -22, 42, 42),
            Good.Ribbon => Box(-33, -50, 66, 66),
            _ => null,
        };

    /// <summary>
    /// The callback gets the window's bounds, not its shape; the clip cuts off what sticks out.
    /// </summary>
    static void Inset(SKCanvas c, SKPath window, Action<SKRect> draw)
    {
        c.DrawPath(window, Ink.Fill(Paper));
        c.Save();
        c.ClipPath(window, antialias: true);
        draw(window.Bounds);
        c.Restore();
        // This comes after Restore, because the clip would cut away the outer half of the line.
        c.DrawPath(window, Ink.Line(White, 3));
    }

    /// <summary>The sign of a value, with an arrow if it rises or falls.</summary>
    static void Meaning(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The sign moves up and left to make room for the arrow at the lower right: by 5 in a
        // boon's box of 72.
        var aside = who.Trend == 0 ? 0 : r.Width * .07f;
        Sign.Draw(c, who.Sign, r.MidX - aside, r.MidY - aside, r.Width * .56f, White);
        if (who.Trend == 0)
            return;
        var arrow = Shape.Svg(Sign.Arrow).At(r.MidX + r.Width * .22f, r.MidY + r.Width * .22f, r.Width / 80, who.Trend > 0 ? 0 : 180);
        c.DrawPath(arrow, Ink.Line(Night, r.Width * .08f));
        c.DrawPath(arrow, Ink.Fill(who.Trend > 0 ? Gold : Pigments.Aqua));
    }

    public static void LockedItem(SKCanvas c, SKRect r, ArtSubject who)
    {
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width * .42f), Ink.Down(r, Paper, Crease), r.Width * .03f);
        Thing(c, r.MidX, r.MidY, r.Width / 176, who);
        // The badge's centre lies .28 * 1.41, about .4 of the width, from the middle, so the badge
        // straddles the disc's edge at .42.
        var at = new SKPoint(r.MidX + r.Width * .28f, r.MidY + r.Width * .28f);
        c.Sticker(Shape.Circle(at.X, at.Y, r.Width * .13f), Ink.Fill(Plum), r.Width * .02f, 2);
        Sign.Draw(c, Sign.Lock, at.X, at.Y, r.Width * .15f, White);
    }

    public static void Equipment(SKCanvas c, SKRect r, ArtSubject who)
    {
        c.Frame(r.Grow(-r.Width * .05f), who.Rarity, who.Element.Hue().Light(.35f), () =>
        {
            Seals.Rays(c, r.MidX, r.MidY, r.Width, White.Fade(.3f));
            who.Figure.WeaponAlone().DrawInside(c, r.Grow(-r.Width * .13f), 8);
        });
    }

    public static void SkillIcon(SKCanvas c, SKRect r, ArtSubject who)
    {
        var shape = Shape.Round(r.Grow(-r.Width * .08f), r.Width * .22f);
        // A white sign needs a darker background than the pale elements have.
        var hue = who.Element is Element.White or Element.None ? Haze : who.Element.Hue();
        c.Sticker(shape, Ink.Down(r, hue.Light(.1f), hue.Deep(.35f)), r.Width * .05f, 3);
        Meaning(c, r.Grow(-r.Width * .04f), who);
    }

    public static void BuffIcon(SKCanvas c, SKRect r, ArtSubject who)
    {
        // Bad alone picks the colours, while the arrow follows Trend, so a falling value can still
        // be on mint.
        var good = !who.Bad;
        c.Sticker(
            Shape.Round(r.Grow(-r.Width * .08f), r.Width * .26f),
            Ink.Down(r, good ? Mint : Wine, good ? MintDeep : WineDeep),
            r.Width * .05f,
            0
        );
        Meaning(c, r, who);
    }

    public static void CollectionIcon(SKCanvas c, SKRect r, ArtSubject who)
    {
        var book = Items.Of(Good.Book, who.Rarity.Hue());
        book.Draw(c, r.MidX, r.MidY, r.Width / 116, rim: 6);
    }

    public static void Title(SKCanvas c, SKRect r, ArtSubject who)
    {
        var foil = who.Rarity.Foil();
        var body = r.Grow(-14);
        var ribbon = Shape.Make(b =>
            b.AddPoly(
                [
                    new(body.Left, body.Top),
                    new(body.Right, body.Top),
                    new(body.Right - 22, body.MidY),
                    new(body.Right, body.Bottom),
                    new(body.Left, body.Bottom),
                    new(body.Left + 22, body.MidY),
                ],
                true
            )
        );
        c.Sticker(ribbon, Ink.Across(body, foil), 6, 3);
        c.DrawPath(Shape.Round(new(body.Left + 46, body.Top + 7, body.Right - 46, body.Bottom - 7), 16), Ink.Fill(Night.Fade(.82f)));
        // The motif's size also drives the text: with a height of 96 it is 80, which moves the
        // name 29 to the right and takes 56 from its width. Without a motif, all three are zero.
        var mark = who.Motif.Length > 0 ? r.Height - 16 : 0;
        if (mark > 0)
            who.Thing.DrawInside(c, Box(body.Left + 26, r.Top + 4, mark, mark));
        c.Text(who.Name(), r.MidX + mark * .36f, r.MidY, 42, White, Center, max: body.Width - 130 - mark * .7f);
    }

    public static void SealFrame(SKCanvas c, SKRect r, ArtSubject who)
    {
        using var ring = Shape.Round(r.Grow(-16), 70).Op(Shape.Round(r.Grow(-44), 48), SKPathOp.Difference)!;
        c.Sticker(ring, Ink.Across(r, who.Rarity.Foil()), 8, 4);
        c.DrawPath(Shape.Round(r.Grow(-30), 58), Ink.Line(White.Fade(.6f), 4));
    }

    public static void Emblem(SKCanvas c, SKRect r, ArtSubject who)
    {
        var hue = who.Element.Hue();
        // The tails go first, so that the rosette covers their upper ends.
        c.Sticker(
            Shape.Svg("M-52 20L-66 104L-34 84L-8 108V20ZM52 20L66 104L34 84L8 108V20Z").At(r.MidX, r.MidY, r.Width / 250),
            Ink.Fill(hue.Deep(.15f)),
            5,
            4
        );
        c.Sticker(
            Shape.Scallop(r.MidX, r.MidY - r.Height * .08f, r.Width * .33f, r.Width * .33f, 16),
            Ink.Across(r, who.Rarity.Foil()),
            6,
            4
        );
        c.DrawCircle(r.MidX, r.MidY - r.Height * .08f, r.Width * .25f, Ink.Down(r, hue.Light(.2f), hue.Deep(.3f)));
        Sign.Draw(c, who.Sign, r.MidX, r.MidY - r.Height * .08f, r.Width * .3f, White);
    }

    /// <summary>A chat stamp: a face and a word.</summary>
    public static void Stamp(SKCanvas c, SKRect r, ArtSubject who)
    {
        // Only figures take this pose; a creature keeps its own and changes just its mood.
        var pose = who.Feels is Mood.Joy or Mood.Shout ? Pose.Win : Pose.Idle;
        var figure =
            who.Being == Being.Creature
                ? (who.Creature with { Feels = who.Feels }).Cut()
                : (who.Figure with { Armed = false, Feels = who.Feels, Pose = pose }).Cut();
        figure.DrawInside(c, new(r.Left + 16, r.Top + 10, r.Right - 16, r.Bottom - (who.Label.Length > 0 ? 52 : 18)));
        var ink = who.Element is Element.White ? Quiet : who.Element.Hue().Deep(.12f);
        // Up to five letters get the full 56; seven get 280 / 7 = 40. The check also keeps an
        // empty label from dividing by zero.
        if (who.Label.Length > 0)
            c.Letters(who.Label, r.MidX, r.Bottom - 40, Math.Min(56, 280f / who.Label.Length), 4, ink);
    }

    public static void ProfileBackground(SKCanvas c, SKRect r, ArtSubject who)
    {
        Landscapes.Draw(c, r, who.Land, who.Seed, .84f, .72f, .8f);
        c.DrawRect(r, Ink.Fill(Paper.Fade(.16f)));
    }

    /// <summary>
    /// Mask and outline must keep the same shape: the line of 12 then lies half inside the masked
    /// area and half outside.
    /// </summary>
    public static void ProfileMask(SKCanvas c, SKRect r, ArtSubject who) => c.DrawPath(Shape.Round(r.Grow(-10), 48), Ink.Fill(White));

    public static void ProfileOutline(SKCanvas c, SKRect r, ArtSubject who) =>
        c.DrawPath(Shape.Round(r.Grow(-10), 48), Ink.Line(who.Rarity.Hue(), 12));

    /// <summary>The bag a card comes in, torn open at the top.</summary>
    public static void ProfilePackage(SKCanvas c, SKRect r, ArtSubject who)
    {
        // Points 0 to 40 span 40 steps, so the last lands on r.Right - 30. Both ends have even
        // numbers and so are high, at 40.
        var teeth = Enumerable.Range(0, 41).Select(i => new SKPoint(r.Left + 30 + i * (r.Width - 60) / 40, r.Top + (i % 2 == 0 ? 40 : 74)));
        // The lower corners go from right to left, which carries on round from the last tooth;
        // swapped, the outline would cross itself.
        var bag = Shape.Make(b => b.AddPoly([.. teeth, new(r.Right - 30, r.Bottom - 30), new(r.Left + 30, r.Bottom - 30)], true));
        c.Sticker(bag, Ink.Across(r, who.Rarity.Foil()), 8, 6);
        c.Letters("シール", r.MidX, r.MidY, 130, 5);
    }
}
