namespace Tarvo.Art;

/// <summary>Pictures of persons and creatures.</summary>
static class Portraits
{
    /// <summary>Round corners, so that a picture sits well in any frame.</summary>
    static void Inside(SKCanvas c, SKRect r, Action draw)
    {
        c.Save();
        c.ClipPath(Shape.Round(r, r.Height * .13f), antialias: true);
        draw();
        c.Restore();
    }

    static void Ground(SKCanvas c, SKRect r, SKColor hue, float rays = .22f)
    {
        c.DrawRect(r, Ink.Down(r, hue.Light(.55f), hue));
        Seals.Rays(c, r.MidX, r.Top + r.Height * .62f, r.Width, White.Fade(rays));
    }

    public static void Icon(SKCanvas c, SKRect r, ArtSubject who) => Inside(c, r, () =>
        {
            Ground(c, r, who.Element.Hue());
            if (who.Being is Being.Creature)
                who.Creature.Draw(c, r.MidX, r.Bottom - r.Height * .1f, r.Height * .84f, rim: 7);
            else
                who.Figure.Bust(c, r);
        });

    /// <summary>Closer than the icon and ready to fight.</summary>
    public static void Face(SKCanvas c, SKRect r, ArtSubject who) => Close(c, r, who, who.Element.Hue().Deep(.12f));

    public static void AceFace(SKCanvas c, SKRect r, ArtSubject who)
    {
        Close(c, r, who, Gold);
        c.DrawPath(Shape.Round(r.Grow(-5), r.Height * .11f), Ink.Line(Gold, 10));
    }

    static void Close(SKCanvas c, SKRect r, ArtSubject who, SKColor ground) => Inside(c, r, () =>
        {
            Ground(c, r, ground, .3f);
            var mood = Lot.Of(who.Seed, "battle face", Mood.Cool, Mood.Smile, Mood.Shout);
            (who.Figure with { Armed = false, Feels = mood }).Cut().Draw(c, r.MidX, r.Bottom + r.Width * .42f, r.Width / 190, rim: 5);
        });

    public static void EnemyIcon(SKCanvas c, SKRect r, ArtSubject who) => Inside(c, r, () =>
        {
            Ground(c, r, who.Element.Hue().Deep(.45f), .08f);
            Beast(c, r, who);
        });

    public static void EnemyThumbnail(SKCanvas c, SKRect r, ArtSubject who) => Inside(c, r, () =>
        {
            Landscapes.Draw(c, r, Land.Dusk, who.Seed, .9f, .66f);
            Beast(c, r, who);
        });

    static void Beast(SKCanvas c, SKRect r, ArtSubject who)
    {
        var beast = who.Creature with { Feels = Mood.Cool };
        var cutout = beast.Cut();
        var box = cutout.Bounds;
        var k = Math.Min(r.Width * .88f / box.Width, r.Height * .8f / box.Height);
        cutout.Draw(c, r.MidX - box.MidX * k, r.MidY - box.MidY * k, k, rim: 7);
    }

    public static void CutIn(SKCanvas c, SKRect r, ArtSubject who) =>
        Band(c, r, who, [who.Element.Hue().Light(.25f), who.Element.Hue(), who.Element.Hue().Deep(.5f)]);

    public static void MirroredCutIn(SKCanvas c, SKRect r, ArtSubject who)
    {
        c.Scale(-1, 1, r.MidX, 0);
        CutIn(c, r, who);
    }

    public static void LimitBreak(SKCanvas c, SKRect r, ArtSubject who) => Band(c, r, who, Rarity.UR.Foil());

    /// <summary>A slanted band of speed with the hero bursting over its edges.</summary>
    static void Band(SKCanvas c, SKRect r, ArtSubject who, SKColor[] colors)
    {
        float top = r.Top + r.Height * .2f,
            bottom = r.Bottom - r.Height * .12f,
            slant = r.Height * .12f;
        var band = Shape.Make(b =>
            b.AddPoly(
                [
                    new(r.Left - 40, top + slant),
                    new(r.Right + 40, top - slant),
                    new(r.Right + 40, bottom - slant),
                    new(r.Left - 40, bottom + slant),
                ],
                true
            )
        );
        c.DrawPath(band, Ink.Line(White, 22));
        c.DrawPath(band, Ink.Across(r, colors));
        c.Save();
        c.ClipPath(band, antialias: true);
        for (var i = 0; i < 26; i++)
        {
            float y = r.Top + Lot.Pick(i, "speed y", 100) / 100f * r.Height,
                x = r.Left + Lot.Pick(i, "speed x", 100) / 100f * r.Width,
                w = 260 + Lot.Pick(i, "speed w", 600);
            c.DrawLine(x - w, y + slant * .3f, x + w, y - slant * .3f, Ink.Line(White.Fade(.12f + i % 4 * .08f), 4 + i % 5 * 4));
        }
        c.Restore();
        c.Save();
        c.ClipRect(new(r.Left, r.Top, r.Right, bottom + slant * .6f));
        if (who.Being is Being.Creature)
            (who.Creature with { Feels = Mood.Shout }).Draw(c, r.Left + r.Width * .3f, bottom + slant, r.Height * .92f, rim: 8);
        else
            (who.Figure with { Pose = Pose.Attack }).Draw(c, r.Left + r.Width * .3f, r.Bottom + r.Height * .08f, r.Height * 1.02f, rim: 8);
        c.Restore();
        for (var i = 0; i < 9; i++)
            c.Sticker(
                Shape.Star(r.Left + r.Width * (.56f + i * .047f), r.MidY + (Lot.Pick(i, "spark", 100) - 50) * 3.6f, 16 + i % 3 * 14),
                Ink.Fill(i % 2 == 0 ? Gold : Paper),
                5,
                3
            );
    }
}
