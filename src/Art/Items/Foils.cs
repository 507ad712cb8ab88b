/*
 * Paints a seal in layers, from the base up to its outline, with one method for each material.
 * Draw builds the outline at radius 100 and an inner field at 80, then picks the method by rarity;
 * a value other than R, SR or SSR gets the rainbow. The hue counts only for R and SR. Within
 * confines patterns that are larger than the seal.
 */
namespace Tarvo.Art;

/// <summary>The materials of seals. Each rarity has its own, so that it is recognisable without its colour.</summary>
static class Foils
{
    static readonly SKColor[] _rainbow =
    [
        new(0xFFFF6F9C),
        new(0xFFFFA94D),
        new(0xFFFFE95C),
        new(0xFF5FE3A1),
        new(0xFF55BFFF),
        new(0xFFA77BFF),
    ];

    /// <summary>Paints a seal of radius 100 round the origin.</summary>
    public static void Draw(SKCanvas c, SealKind kind, Rarity rarity, SKColor hue)
    {
        var (edge, field) = (Seals.Shape(kind, 0, 0, 100), Seals.Shape(kind, 0, 0, 80));
        switch (rarity)
        {
            case Rarity.R:
                Matt(c, edge, Seals.Shape(kind, 0, 0, 88), hue);
                break;
            case Rarity.SR:
                Gilt(c, edge, field, hue);
                break;
            case Rarity.SSR:
                Prism(c, edge);
                break;
            default:
                Rainbow(c, edge, field);
                break;
        }
    }

    static void Matt(SKCanvas c, SKPath edge, SKPath seam, SKColor hue)
    {
        c.DrawPath(edge, Ink.Fill(hue.To(Rarity.R.Hue(), .5f).Light(.5f)));
        c.DrawPath(seam, Ink.Stitch(White.Fade(.8f), 2.5f));
        c.DrawPath(edge, Ink.Line(Rarity.R.Hue().Deep(.12f), 3));
    }

    static void Gilt(SKCanvas c, SKPath edge, SKPath field, SKColor hue)
    {
        c.DrawPath(edge, Ink.Across(edge.Bounds, Gold.Light(.7f), Gold, GoldDeep, Gold.Light(.6f), GoldDeep));
        c.DrawPath(field, Ink.Glow(default, 90, hue.Light(.6f), hue.Deep(.15f)));
        Within(c, field, () => Seals.Rays(c, 0, 0, 120, White.Fade(.22f)));
        c.DrawPath(field, Ink.Line(GoldDeep.Deep(.25f), 3));
        c.DrawPath(edge, Ink.Line(GoldDeep.Deep(.25f), 3));
    }

    static void Prism(SKCanvas c, SKPath edge)
    {
        const int cell = 28;
        var rose = Rarity.SSR.Hue();
        SKColor[] tints = [rose, rose.Light(.35f), new(0xFFC48BF5), rose.Light(.15f), new(0xFF9ED8FF)];
        var (lit, dark) = (Shape.Svg("M0 0H28L14 14Z"), Shape.Svg("M0 28H28L14 14Z"));
        using SKPaint light = Ink.Fill(White.Fade(.6f)),
            shade = Ink.Fill(Wine.Fade(.3f));
        // The 8 by 8 cells of 28 cover -112 to 112, enough for radius 100. Tints run along
        // diagonals: column 2, row 3 gives 5 % 5, the first tint again. The extra unit on each
        // square covers seams between neighbours. The facet paths contain 28 as text and must
        // change together with cell.
        Within(c, edge, () =>
        {
            for (var i = 0; i < 64; i++)
            {
                var (column, row) = (i % 8, i / 8);
                c.Save();
                c.Translate((column - 4) * cell, (row - 4) * cell);
                c.DrawRect(0, 0, cell + 1, cell + 1, Ink.Fill(tints[(column + row) % tints.Length]));
                c.DrawPath(lit, light);
                c.DrawPath(dark, shade);
                c.Restore();
            }
        });
        c.DrawPath(edge, Ink.Line(Wine, 5));
    }

    static void Rainbow(SKCanvas c, SKPath edge, SKPath field)
    {
        // Two rounds of six colours make steps of 30 degrees, and the repeated first colour closes
        // the circle without a visible edge.
        using var round = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateSweepGradient(default, [.. _rainbow, .. _rainbow, _rainbow[0]]),
        };
        c.DrawPath(edge, Ink.Fill(Night));
        c.DrawPath(field, round);
        c.DrawPath(field, Ink.Glow(default, 70, White.Fade(.9f), White.Fade(0)));
        Within(c, field, () => Seals.Rays(c, 0, 0, 120, White.Fade(.3f), 18));
        c.DrawPath(field, Ink.Line(Gold, 3));
        c.DrawPath(edge, Ink.Line(Gold, 4));
        const int gems = 12;
        using var along = new SKPathMeasure(edge);
        // Gems are spaced by length along the edge, and stopping before 12 avoids a second one at
        // the start. The factor .92 draws them inwards, from 100 to 92 on a circle, onto the dark
        // rim outside the field.
        for (var i = 0; i < gems; i++)
        {
            var at = along.GetPosition(along.Length * i / gems);
            Items.Of(Good.Gem, _rainbow[i % _rainbow.Length]).Draw(c, at.X * .92f, at.Y * .92f, .26f, rim: 0);
        }
    }

    /// <summary>
    /// Restoring the canvas lifts the clip, so outlines drawn afterwards keep their outer half.
    /// </summary>
    static void Within(SKCanvas c, SKPath shape, Action draw)
    {
        c.Save();
        c.ClipPath(shape, antialias: true);
        draw();
        c.Restore();
    }
}
