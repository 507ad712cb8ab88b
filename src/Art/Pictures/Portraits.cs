/*
 * Paints busts, beasts and cut-in scenes of a subject. The icons clip to round corners with
 * Inside, lay a ground or a landscape, and put a figure's bust or a creature on top. The cut-ins
 * share Band, which works in layers: band, streaks, faint weapons, then the subject, cut off along
 * the lower edge. The order of the calls is the order of the layers, so moving one changes what
 * covers what.
 */
namespace Tarvo.Art;

/// <summary>Pictures of people and creatures.</summary>
static class Portraits
{
    /// <summary>Draws with round corners, so that the picture fits any frame.</summary>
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
                Beast(c, r, who);
            else
                who.Figure.Bust(c, r);
        });

    public static void Item(SKCanvas c, SKRect r, ArtSubject who) => c.Frame(r.Grow(-r.Width * .05f), who.Rarity, who.Element.Hue(), () =>
        {
            Ground(c, r, who.Element.Hue());
            who.Figure.Bust(c, r);
        });

    /// <summary>Closer than the icon and ready to fight.</summary>
    public static void Face(SKCanvas c, SKRect r, ArtSubject who) => Close(c, r, who, who.Element.Hue().Deep(.12f));

    public static void AceFace(SKCanvas c, SKRect r, ArtSubject who)
    {
        Close(c, r, who, Gold);
        // Drawn after Close has dropped its clip, so that the round corners do not trim the line.
        c.DrawPath(Shape.Round(r.Grow(-5), r.Height * .11f), Ink.Line(Gold, 10));
    }

    static void Close(SKCanvas c, SKRect r, ArtSubject who, SKColor ground) => Inside(c, r, () =>
        {
            Ground(c, r, ground, .3f);
            who.Figure.Bust(c, r, 1.2f);
        });

    public static void EnemyIcon(SKCanvas c, SKRect r, ArtSubject who) => Inside(c, r, () =>
        {
            Ground(c, r, who.Element.Hue().Deep(.6f), .08f);
            Beast(c, r, who);
        });

    public static void EnemyThumbnail(SKCanvas c, SKRect r, ArtSubject who) => Inside(c, r, () =>
        {
            Landscapes.Draw(c, r, Land.Dusk, who.Seed, .9f, .66f);
            Beast(c, r, who);
        });

    public static void Beast(SKCanvas c, SKRect r, ArtSubject who) => who.Creature.Cut().DrawInside(c, r.Grow(-r.Height * .04f), 7);

    public static void CutIn(SKCanvas c, SKRect r, ArtSubject who) =>
        Band(c, r, who, [who.Element.Hue().Light(.25f), who.Element.Hue(), who.Element.Hue().To(Wine, .4f).Deep(.2f)]);

    public static void MirroredCutIn(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The mirror axis is the rectangle's own middle, so the picture stays in place and only
        // its sides swap.
        c.Scale(-1, 1, r.MidX, 0);
        CutIn(c, r, who);
    }

    public static void LimitBreak(SKCanvas c, SKRect r, ArtSubject who) => Band(c, r, who, Rarity.UR.Foil());

    /// <summary>A slanted speed band, with the hero bursting out of it.</summary>
    static void Band(SKCanvas c, SKRect r, ArtSubject who, SKColor[] colors)
    {
        // These are the edges at mid-width; the slant lowers the left end and raises the right.
        // With a height of 500 from 0, the upper edge runs from about 160 to 40.
        float top = r.Top + r.Height * .2f,
            bottom = r.Bottom - r.Height * .14f,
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
            // Opacity cycles through four steps, .12 to .36, and width through five, 4 to 20, so a
            // pair repeats only after 20 lines.
            c.DrawLine(x - w, y + slant * .3f, x + w, y - slant * .3f, Ink.Line(White.Fade(.12f + i % 4 * .08f), 4 + i % 5 * 4));
        }
        if (who.Being is not Being.Creature)
            Backing(c, r, who.Figure);
        c.Restore();

        // The figure rises out of the band: its head overlaps the upper edge, and the lower edge covers its feet.
        var sill = Shape.Make(b => b.AddPoly([new(r.Left - 40, bottom + slant), new(r.Right + 40, bottom - slant)], false));
        c.Save();
        // Keeps what is above the sill; the top corners go from right to left to close the shape
        // without crossing.
        c.ClipPath(Shape.Make(b => b.AddPoly([.. sill.Points, new(r.Right + 40, r.Top), new(r.Left - 40, r.Top)], true)), antialias: true);
        var cutout =
            who.Being is Being.Creature
                ? (who.Creature with { Pose = Pose.Flourish }).Cut()
                : (who.Figure with { Pose = Pose.Flourish }).Cut();
        var box = cutout.Bounds.Grow(14);
        // box.Top is negative, as the cutout stands above its origin. With r.Height 500, a top of
        // -400 gives 530 / 400 = 1.325, and one of -200 stops at 2.3 instead of 2.65.
        var scale = Math.Min(2.3f, r.Height * 1.06f / -box.Top);
        // The origin lies .06 of the height below the rectangle, so a scale that uses the full
        // 1.06 puts the top of the box at r.Top. Subtracting the scaled middle centres the box at
        // a quarter of the width.
        cutout.Draw(c, r.Left + r.Width * .25f - box.MidX * scale, r.Bottom + r.Height * .06f, scale, rim: 7);
        c.Restore();
        // Drawn outside the clip, so that its full width covers the cut through the figure.
        c.DrawPath(sill, Ink.Line(White, 14));
    }

    /// <summary>The hero's own weapon, large and faint, flying along the band.</summary>
    static void Backing(SKCanvas c, SKRect r, Figure who)
    {
        var weapon = who.WeaponAlone();
        // The alpha applies to the whole layer on Restore, so overlapping weapons do not add up to
        // brighter patches.
        using var faint = new SKPaint { Color = White.Fade(.4f), BlendMode = SKBlendMode.Screen };
        c.SaveLayer(new SKRect(r.MidX, r.Top, r.Right, r.Bottom), faint);
        foreach (var (x, y, size) in ((float, float, float)[])[(.6f, .4f, .34f), (.72f, .6f, .48f), (.88f, .44f, .72f)])
            weapon.DrawInside(c, SKRect.Create(r.Left + r.Width * x, r.Top + r.Height * y, 0, 0).Grow(r.Height * size / 2), 0);
        c.Restore();
    }
}
