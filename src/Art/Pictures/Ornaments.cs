namespace Tarvo.Art;

/// <summary>Pictures of what is owned, worn and collected.</summary>
static class Ornaments
{
    public static void Item(SKCanvas c, SKRect r, ArtSubject who) =>
        c.ItemIcon(r.Grow(-r.Width * .05f), who.Good, who.Rarity, tint: who.Element.Hue());

    public static void PlainItem(SKCanvas c, SKRect r, ArtSubject who) =>
        Items.Of(who.Good, who.Element.Hue()).Draw(c, r.MidX, r.MidY, r.Width / 120, rim: 6);

    public static void LockedItem(SKCanvas c, SKRect r, ArtSubject who)
    {
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width * .42f), Ink.Down(r, Paper, Crease), r.Width * .03f);
        Items.Of(who.Good, who.Element.Hue()).Draw(c, r.MidX, r.MidY, r.Width / 176, rim: 6);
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
        c.Sticker(shape, Ink.Down(r, who.Element.Hue().Light(.1f), who.Element.Hue().Deep(.35f)), r.Width * .05f, 3);
        Sign.Draw(c, who.Sign, r.MidX, r.MidY, r.Width * .52f, White);
    }

    public static void BuffIcon(SKCanvas c, SKRect r, ArtSubject who)
    {
        var good = !who.Bad;
        c.Sticker(
            Shape.Round(r.Grow(-r.Width * .08f), r.Width * .26f),
            Ink.Down(r, good ? Mint : Wine, good ? MintDeep : WineDeep),
            r.Width * .05f,
            0
        );
        Sign.Draw(c, who.Sign, r.MidX, r.MidY, r.Width * .6f, White);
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
        c.Text(who.Name(), r.MidX, r.MidY, 34, White, Center, max: body.Width - 130);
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
        Sign.Draw(
            c,
            Lot.Of(who.Seed, "emblem", Sign.Star, Sign.Flag, Sign.Sword, Sign.Heart, Sign.Bolt, Sign.Shield),
            r.MidX,
            r.MidY - r.Height * .08f,
            r.Width * .3f,
            White
        );
    }

    /// <summary>Something to say in a chat: a face and a word.</summary>
    public static void Stamp(SKCanvas c, SKRect r, ArtSubject who)
    {
        var mood = (Mood)Lot.Pick(who.Seed, "stamp", 9);
        var pose = mood is Mood.Joy or Mood.Shout ? Pose.Win : Pose.Idle;
        (who.Figure with { Armed = false, Feels = mood, Pose = pose }).Draw(c, r.MidX, r.Bottom - 62, r.Height * .74f);
        c.Letters(who.Chat(), r.MidX, r.Bottom - 40, Math.Min(56, 280f / who.Chat().Length), 4, who.Element.Hue());
    }

    public static void ProfileBackground(SKCanvas c, SKRect r, ArtSubject who)
    {
        Landscapes.Draw(c, r, who.Land, who.Seed, .84f, .72f, .8f);
        c.DrawRect(r, Ink.Fill(Paper.Fade(.16f)));
    }

    public static void ProfileMask(SKCanvas c, SKRect r, ArtSubject who) => c.DrawPath(Shape.Round(r.Grow(-10), 48), Ink.Fill(White));

    public static void ProfileOutline(SKCanvas c, SKRect r, ArtSubject who) =>
        c.DrawPath(Shape.Round(r.Grow(-10), 48), Ink.Line(who.Rarity.Hue(), 12));

    /// <summary>The bag a card comes in, torn open at the top.</summary>
    public static void ProfilePackage(SKCanvas c, SKRect r, ArtSubject who)
    {
        var teeth = Enumerable.Range(0, 41).Select(i => new SKPoint(r.Left + 30 + i * (r.Width - 60) / 40, r.Top + (i % 2 == 0 ? 40 : 74)));
        var bag = Shape.Make(b => b.AddPoly([.. teeth, new(r.Right - 30, r.Bottom - 30), new(r.Left + 30, r.Bottom - 30)], true));
        c.Sticker(bag, Ink.Across(r, who.Rarity.Foil()), 8, 6);
        c.Letters("シール", r.MidX, r.MidY, 130, 5);
    }
}
