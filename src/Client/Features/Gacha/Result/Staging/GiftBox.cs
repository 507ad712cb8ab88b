/*
 * Draws a present in two separate pieces, body and lid, and animates the lid against the body.
 * Make hands the pieces and the clip from Opening to GachaBox.Assemble, which puts them below
 * "Box" and adds everything that boxes have in common. The clip moves the lid relative to the box,
 * so its lifts add to the box's own jumps, and it takes its times from GachaBox to stay in step
 * with them. Both drawings use the same Corner and DrawRibbons, which keeps edge and ribbons
 * matching between lid and body.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.View.Shared;

namespace Tarvo.Shared;

/// <summary>The usual box of a draw: a present whose lid lifts at each knock, and in the end flies off.</summary>
static class GiftBox
{
    const float Side = GachaBox.Side;

    /// <summary>The position of the edge between its two sides, as a fraction of its width.</summary>
    const float Corner = .64f;

    /// <param name="isSpecial">Whether it is the night blue and golden box, which is rarely seen.</param>
    public static SceneObject Make(bool isSpecial)
    {
        var (hue, deep, band) = isSpecial ? (Palette.Dusk, Palette.Night, Palette.Gold) : (Palette.Coral, Palette.CoralDeep, Palette.Paper);
        // The two kinds of box differ in hue and band, so their keys differ as well; deep goes
        // with hue and needn't be in the key.
        var body = new Sticker((hue, band, "gacha box"), (c, r) => DrawBody(c, r, hue, deep, band)).Sized(Side, Side * .72f);
        var lid = new Sticker((hue, band, "gacha lid"), (c, r) => DrawLid(c, r, hue, band), 60).Sized(Side * 1.12f, Side * .42f);
        // The order matters: the glow lies over the body but under the lid, so it seems to come
        // out of the gap. "Lid" and "Gap" are the names that Opening's paths look for. The glint
        // is a child of the lid and flies off with it.
        return GachaBox.Assemble(
            isSpecial,
            Opening(),
            new SceneObject("Light"),
            body.Placed(static place => place.At(0, -Side * .14f)),
            Glitter.Glow(Side * 1.7f, 240, SKColors.White).Named("Gap").Placed(static place => place.At(0, Side * .25f)),
            lid.Named("Lid").Put(Glitter.Glint(80).Placed(static place => place.At(44, 56)).Twinkling(1.6f))
        );
    }

    /// <summary>
    /// Also gives the lid its resting place, since Make doesn't set one; Assemble samples the clip
    /// at 0 before anything plays.
    /// </summary>
    static Clip Opening()
    {
        const float open = GachaBox.Open,
            shut = Side * .3f;
        // Each lift is higher than the last: 60, 86 and 112 above the shut position. A lift takes
        // .3 seconds and the knocks are .4 apart, so the frames stay in order; knocks closer than
        // .3 would make them overlap.
        var lifts = GachaBox.Knocks.SelectMany(
            static (time, i) =>
                new Frame<Vector2>[]
                {
                    new(time, new(0, shut), Ease.OutQuad),
                    new(time + .14f, new(0, shut + 60 + 26 * i), Ease.InQuad),
                    new(time + .3f, new(0, shut)),
                }
        );
        return new Clip("Lid", GachaBox.End)
            .Position("Box/Lid", [.. lifts, new(open, new(0, shut), Ease.OutQuad), new(open + .5f, new(420, 1000))])
            .Rotation("Box/Lid", (open, 0), (open + .5f, -150))
            .Active("Box/Lid", (0, true), (open + .5f, false))
            .Alpha(
                "Box/Gap",
                [
                    .. GachaBox.Knocks.SelectMany(static time => new[] { (time, 0f), (time + .14f, 1f), (time + .3f, 0f) }),
                    (open - .05f, 0),
                    (open, 1),
                ]
            );
    }

    /// <summary>Draws the box from a corner: a lit side and a shaded one, each with its ribbon.</summary>
    static void DrawBody(SKCanvas c, SKRect r, SKColor hue, SKColor deep, SKColor band)
    {
        var corner = r.Left + r.Width * Corner;
        // The corner reaches lowest, and both sides rise from it, as if seen from slightly above.
        // The upper edge is 30 above the area, so that it stays hidden behind the lid.
        using var outline = Poly(
            new(r.Left, r.Top - 30),
            new(r.Right, r.Top - 30),
            new(r.Right, r.Bottom - 44),
            new(corner, r.Bottom),
            new(r.Left, r.Bottom - 30)
        );
        c.Sticker(outline, Ink.Down(r, hue, deep), 10, 10);
        c.Save();
        c.ClipPath(outline, antialias: true);
        // Four rows of five, with each second row shifted by 40. For i = 7, that is column 2 of
        // row 1: 254 from the left and 122 from the top.
        for (var i = 0; i < 20; i++)
            c.DrawPath(Shape.Star(r.Left + 30 + i % 5 * 92 + i / 5 % 2 * 40, r.Top + 50 + i / 5 * 72, 17), Ink.Fill(band.Fade(.35f)));
        DrawRibbons(c, r, corner, band);
        // The shadow of the lid, gone 66 below the top. It comes last so that it darkens the
        // ribbons too.
        c.DrawRect(
            new SKRect(r.Left, r.Top - 30, r.Right, r.Top + 66),
            Ink.Down(new(0, r.Top, 0, r.Top + 66), Palette.Night.Fade(.5f), Palette.Night.Fade(0))
        );
        c.Restore();
    }

    static void DrawLid(SKCanvas c, SKRect r, SKColor hue, SKColor band)
    {
        var (corner, edge) = (r.Left + r.Width * Corner, r.Bottom - 76);
        // In the order left, back, right, front corner, which the calls of Between rely on. The
        // back point mirrors the front corner, so opposite edges are nearly parallel.
        SKPoint[] top = [new(r.Left, edge), new(r.Right - r.Width * Corner, edge - 44), new(r.Right, edge - 10), new(corner, edge + 32)];
        // Leaves out the front corner of the top, which lies inside the silhouette. The three
        // lower points are each 76 below their upper ones, so the rim is equally high all round.
        using var outline = Poly(top[0], top[1], top[2], new(r.Right, r.Bottom - 10), new(corner, r.Bottom + 32), new(r.Left, r.Bottom));
        c.Sticker(outline, Ink.Fill(hue.Light(.12f)), 10, 8);
        c.Save();
        c.ClipPath(outline, antialias: true);
        DrawRibbons(c, r, corner, band);
        // Covers the upper part of the upright ribbons, which then remain only on the rim. The two
        // lines below continue them across the top, from the middle of each front edge to the
        // middle of the edge opposite.
        c.DrawPath(Poly(top), Ink.Fill(hue.Light(.38f)));
        c.DrawLine(Between(0, 3), Between(1, 2), Ink.Line(band, 24));
        c.DrawLine(Between(0, 1), Between(3, 2), Ink.Line(band, 18));
        c.Restore();
        // Drawn after Restore, because the bow rises above the lid's outline and would be cut off
        // by the clip.
        foreach (var side in (int[])[-1, 1])
        {
            var loop = Shape.Oval(0, 0, 76, 42).At(r.MidX + side * 72, edge - 58, 1, side * -24);
            c.Sticker(loop, Ink.Down(loop.Bounds, band, band.Deep(.12f)), 6, 4);
            c.DrawPath(Shape.Oval(0, 0, 40, 13).At(r.MidX + side * 62, edge - 50, 1, side * -24), Ink.Fill(band.Deep(.3f)));
        }
        // Comes last to hide the place where the two loops meet.
        c.Sticker(Shape.Star(r.MidX, edge - 30, 44), Ink.Fill(Palette.Gold), 6, 3);

        SKPoint Between(int a, int b) => new((top[a].X + top[b].X) / 2, (top[a].Y + top[b].Y) / 2);
    }

    /// <summary>Draws a ribbon down the middle of each side, and the shade on the right one.</summary>
    static void DrawRibbons(SKCanvas c, SKRect r, float corner, SKColor band)
    {
        var (front, side) = ((r.Left + corner) / 2, (corner + r.Right) / 2);
        // Reaches 40 beyond the area at both ends, enough for the body's 30 above and the lid's 32
        // below. The caller must have clipped to its outline, or the ribbons would stick out.
        c.DrawRect(new SKRect(front - 32, r.Top - 40, front + 32, r.Bottom + 40), Ink.Fill(band));
        c.DrawRect(new SKRect(side - 20, r.Top - 40, side + 20, r.Bottom + 40), Ink.Fill(band));
        // Lies over the ribbon as well, so that the whole right side looks turned away from the
        // light.
        c.DrawRect(new SKRect(corner, r.Top - 40, r.Right, r.Bottom + 40), Ink.Fill(Palette.Night.Fade(.24f)));
    }

    static SKPath Poly(params SKPoint[] points) => Shape.Make(b => b.AddPoly(points, true));
}
