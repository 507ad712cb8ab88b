/*
 * Paints the scenery behind a draw and puts it together as one layer. Make stacks it from back to
 * front: the painted stage, the hanging stars, the curtains, the valance and a little dust.
 * DrawStage paints whatever stands still and fills the window, in an order where later shapes
 * cover earlier ones. The floor and the podium are measured from the middle of the window, while
 * stars, curtains and valance are pinned to its upper edge, so the two groups move apart in a
 * taller window.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.View.Shared;

namespace Tarvo.Shared;

/// <summary>The paper theatre in which draws are shown: a podium under two spotlights, stars on strings, curtains and footlights.</summary>
static class GachaTheatre
{
    /// <summary>The distance from the centre down to the floor, fixed so that the podium stands on it in any window.</summary>
    const float Horizon = 302;

    static readonly SKColor _light = Palette.Gold.Light(.55f);
    /// <summary>
    /// Shared by the curtains, the valance and the side of the podium, so that they look cut from
    /// one cloth.
    /// </summary>
    static readonly SKColor _cloth = new(0xFFC23458);

    /// <summary>Horizontal distance from the centre, length of the string, size.</summary>
    static readonly (float X, float Length, float Size)[] _stars =
    [
        (-660, 380, 120),
        (-500, 220, 84),
        (-330, 130, 60),
        (340, 170, 72),
        (520, 300, 110),
        (690, 470, 76),
    ];

    public static SceneObject Make()
    {
        var root = Ui.Layer("Theatre", new Sticker("gacha theatre", DrawStage, 0).Placed(static p => p.Stretch()));
        // The second value of the swaying grows with the string, from about 2.8 for the shortest
        // to 4.9 for the longest, so the stars don't swing in step.
        foreach (var (x, length, size) in _stars)
            root.Put(HangingStar(length, size).Placed(p => p.At(x, 0)).Swaying(3, 2 + length / 160));
        return root.Put(Curtain(-1), Curtain(1), Valance(), Glitter.Dust(1500, 700, 5, _light.Fade(.6f)));
    }

    /// <summary>
    /// The drawing takes its measures only from its area, which is as wide as the star and as high
    /// as string and star together. With length 380 and size 120, the area is 120 by 500, and the
    /// star's centre is 440 below the top.
    /// </summary>
    static Sticker HangingStar(float length, float size) => new Sticker("hanging star", static (c, r) =>
        {
            var (x, y, radius) = (r.MidX, r.Bottom - r.Width / 2, r.Width / 2);
            c.DrawLine(x, r.Top, x, y, Ink.Line(_light.Fade(.45f), 3));
            c.DrawCircle(x, y, radius + 26, Ink.Glow(new(x, y), radius + 26, _light.Fade(.5f), _light.Fade(0)));
            c.DrawPath(Shape.Star(x, y, radius), Ink.Down(new(0, y - radius, 0, y + radius), _light, Palette.GoldDeep));
        }).Sized(size, length + size).Placed(static p => p.Pin(.5f, 1));

    /// <param name="side">-1 is the left one.</param>
    static Sticker Curtain(int side) => new Sticker(
            (side, "theatre curtain"),
            (c, r) =>
            {
                // DrawCurtain knows only the left curtain. For side -1 the factor is 1 and nothing
                // changes; for side 1 it is -1, which mirrors the drawing about its own middle.
                c.Scale(-side, 1, r.MidX, 0);
                DrawCurtain(c, r);
            },
            0
        ).Sized(280, 1000).Placed(p => p.Pin(side < 0 ? 0 : 1, 1).At(0, 0));

    /// <summary>
    /// Far wider than common windows and centred, so its ends stay out of sight. The width is 16
    /// swags of 240, so it ends with a whole one on both sides.
    /// </summary>
    static Sticker Valance() => new Sticker("theatre valance", DrawValance, 0).Sized(3840, 110).Placed(static p => p.Pin(.5f, 1).At(0, 0));

    static void DrawStage(SKCanvas c, SKRect r)
    {
        var floor = r.MidY + Horizon;
        c.DrawRect(r, Ink.Down(r, Palette.Night.Deep(.3f), new(0xFF3A2C7A), new(0xFF8A4FA8), new(0xFFC2649C)));
        // The shapes lie inside one another, so their faint light adds up: one layer at the
        // outside, four in the middle, where it covers about a fifth.
        for (var ring = 4; ring >= 1; ring--)
            c.DrawPath(Shape.Scallop(r.MidX, floor - 60, 130 + ring * 150, 130 + ring * 150, 14 + ring * 6), Ink.Fill(_light.Fade(.055f)));
        // Multiples of a fraction, cut to their part below 1, scatter the stars without a random
        // generator, so each repaint gives the same sky. For i = 1, the star is at 75.5% of the
        // width and about 39% of the height. The heights stay between 8% and 63%.
        for (var i = 0; i < 46; i++)
            c.DrawPath(
                Shape.Star(r.Width * (i * .755f % 1), r.Height * (.08f + i * .57f % 1 * .55f), 6 + i % 4 * 3, points: 4, inner: .35f),
                Ink.Fill(_light.Fade(.2f + i % 3 * .15f))
            );
        // The clouds reach below the horizon, so the floor must come after them to cut them off.
        // The spotlights come last, because their light falls on everything else.
        DrawClouds(c, r, floor);
        DrawFloor(c, new(r.Left, floor, r.Right, r.Bottom));
        // Measured from the middle like the floor, so its top is centred 42 below the horizon at
        // any window height.
        DrawPodium(c, r.MidX, r.MidY + 344);
        DrawSpotlight(c, r.MidX - 620, -32, new(0xFFFFB9DA));
        DrawSpotlight(c, r.MidX + 620, 32, new(0xFF9FD2FF));
    }

    /// <summary>Draws cardboard clouds, in two rows that sink towards the middle.</summary>
    static void DrawClouds(SKCanvas c, SKRect r, float floor)
    {
        // The row behind comes first, lifted by 70 and lighter; the front row then covers its
        // lower part.
        foreach (var (lift, hue) in ((float, SKColor)[])[(70, new(0xFFA97CCB)), (0, new(0xFF6A4BAA))])
        foreach (var side in (int[])[-1, 1])
            for (var i = 4; i >= 0; i--)
            {
                // The further out, the higher: in the front row, the innermost cloud is centred 30
                // below the horizon and the outermost 74 above it. As the outer ones are drawn
                // first, each inner one overlaps its neighbour.
                var cloud = Shape.Scallop(r.MidX + side * (400 + i * 190 + lift), floor + 30 - lift - i * 26, 170, 84 + i * 16, 11);
                c.DrawPath(cloud, Ink.Down(cloud.Bounds, hue.Light(.18f), hue.Deep(.2f)));
            }
    }

    static void DrawFloor(SKCanvas c, SKRect r)
    {
        c.DrawRect(r, Ink.Down(r, new(0xFF4A3688), Palette.Night));
        // The lines are 130 apart at the horizon and 220 at the front, which makes the flat floor
        // recede.
        for (var i = -10; i <= 10; i++)
            c.DrawLine(r.MidX + i * 130, r.Top, r.MidX + i * 220, r.Bottom, Ink.Line(Palette.Night.Fade(.35f), 3));
        c.DrawLine(r.Left, r.Top, r.Right, r.Top, Ink.Line(_light.Fade(.25f), 3));
        // The remainder lines the bulbs up with the middle, not with the left edge, so two of them
        // stand 60 to either side of it. With the middle at 960, they start at -60 and pass
        // through 900 and 1020.
        for (var x = r.MidX % 120 - 60; x < r.Right + 60; x += 120)
            DrawBulb(c, x, r.Bottom - 4, 13);
    }

    /// <param name="y">The middle of its top.</param>
    static void DrawPodium(SKCanvas c, float x, float y)
    {
        const float across = 500,
            deep = 66,
            high = 46;
        c.DrawOval(x, y + high + 14, across + 30, deep + 6, Ink.Fill(Palette.Night.Fade(.5f)));
        // The lower oval and the rectangle form the side. The rectangle's straight upper edge is
        // hidden by the top, which is drawn later.
        using var drum = Shape.Oval(x, y + high, across, deep).Plus(Shape.Round(new(x - across, y, x + across, y + high), 0));
        c.DrawPath(drum, Ink.Across(new(x - across, y, x + across, y), _cloth.Deep(.5f), _cloth, _cloth.Deep(.5f)));
        c.DrawOval(x, y, across, deep, Ink.Glow(new(x, y), across, _light.Light(.4f), _light, Palette.GoldDeep));
        c.DrawOval(x, y, across - 26, deep - 10, Ink.Stitch(Palette.GoldDeep.Fade(.7f), 3));
        for (var i = 1; i < 16; i++)
        {
            // Angles between 0 and half a turn have a positive sine, which is downwards here, so
            // the bulbs follow only the front of the rim. Both ends are left out, and the eighth
            // of the 15 is in the middle.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 16);
            DrawBulb(c, x + cos * across, y + high / 2 + sin * deep, 6);
        }
    }

    static void DrawBulb(SKCanvas c, float x, float y, float radius)
    {
        c.DrawCircle(x, y, radius * 4, Ink.Glow(new(x, y), radius * 4, _light.Fade(.55f), _light.Fade(0)));
        c.DrawCircle(x, y, radius, Ink.Fill(_light.Light(.5f)));
    }

    /// <summary>Painted, not animated: moving beams of this size would double the cost of a frame without a graphics card.</summary>
    static void DrawSpotlight(SKCanvas c, float x, float degrees, SKColor hue)
    {
        // Without Save and Restore, the second spotlight would start from the shifted and turned
        // canvas of the first.
        c.Save();
        c.Translate(x, -100);
        // A positive angle turns the beam's lower end to the left. The left lamp therefore needs
        // -32 and the right one 32 for the beams to cross over the podium.
        c.RotateDegrees(degrees);
        var beam = Shape.Svg("M-24 0H24L280 1300H-280Z");
        c.DrawPath(beam, Ink.Down(beam.Bounds, hue.Fade(.42f), hue.Fade(.2f), hue.Fade(0)));
        c.Restore();
    }

    /// <summary>Draws the left curtain, gathered by a golden cord.</summary>
    static void DrawCurtain(SKCanvas c, SKRect r)
    {
        const int folds = 5;
        var cord = r.Height * .64f;
        for (var fold = folds; fold >= 1; fold--)
        {
            // Each fold starts at the left edge, from the full width down to a fifth of it. The
            // widest is drawn first, or it would hide the others.
            var across = r.Width * fold / folds;
            using var drape = Shape.Make(b =>
            {
                b.MoveTo(0, 0);
                b.LineTo(across, 0);
                // Pinches the fold to 24% of its width at the cord; the next curve lets it spread
                // to half. For the widest fold of 280, that is 67 and 140.
                b.QuadTo(across * .9f, cord * .7f, across * .24f, cord);
                b.QuadTo(across * .5f, cord * 1.2f, across * .5f, r.Bottom - 14 - fold * 8);
                b.QuadTo(across * .25f, r.Bottom, 0, r.Bottom);
                b.Close();
            });
            c.DrawPath(drape, Ink.Down(r, _cloth.Deep(.5f - fold * .06f), _cloth.Deep(.42f - fold * .08f), _cloth.Deep(.6f - fold * .06f)));
            // Only the widest fold has a free edge, so only that one gets the golden trim.
            c.DrawPath(drape, Ink.Line(fold == folds ? Palette.Gold : _cloth.Deep(.6f).Fade(.5f), fold == folds ? 6 : 3));
        }
        // Starts left of the edge to keep its round end out of sight, and at 28% of the width
        // reaches past the widest fold, pinched to 24%.
        c.DrawPath(Shape.Round(new(-20, cord - 13, r.Width * .28f, cord + 13), 13), Ink.Fill(Palette.Gold));
        c.DrawPath(Shape.Star(r.Width * .26f, cord, 32), Ink.Fill(_light));
    }

    static void DrawValance(SKCanvas c, SKRect r)
    {
        const float swag = 240;
        for (var x = r.Left + swag / 2; x < r.Right; x += swag)
        {
            // The centre is on the upper edge, so only the lower half hangs into view. The cloth
            // drawn over it is 8 less deep, which leaves a golden hem. With a half width of 134 at
            // a distance of 240, neighbours overlap and leave no gap.
            c.DrawOval(x, 0, swag * .56f, 70, Ink.Fill(Palette.Gold));
            c.DrawOval(x, 0, swag * .54f, 62, Ink.Down(new(0, 0, 0, 62), _cloth.Deep(.5f), _cloth));
            c.DrawOval(x, -6, swag * .42f, 42, Ink.Line(_cloth.Deep(.55f).Fade(.6f), 3));
        }
        // Starts a whole swag in, so that the bulbs sit on the joints between swags, and comes
        // after the loop above so that no swag covers them.
        for (var x = r.Left + swag; x < r.Right; x += swag)
            DrawBulb(c, x, 40, 11);
    }
}
