/*
 * Draws a tower in fixed units, with walls 600 wide on a 720 grid and 220 to a floor, so the
 * canvas has to be scaled to change its size. Whole stacks Top, some Floors and a Foundation into
 * one tower, and Poster and Cleared set that in front of Sky. Of turns the subject's land into the
 * Style from which the pieces take their colors, which keeps stacked pieces matching. Nothing is
 * stored between calls, but the order of drawing matters, since later shapes cover earlier ones.
 */
namespace Tarvo.Art;

/// <summary>A tower in pieces that fit together, and everything around it. Its land determines the stone, the roof and the sky.</summary>
public static class Towers
{
    /// <summary>
    /// The grid for the fixed offsets below. Floor expects one FloorHeight, Top two, and Foundation
    /// its own size. FoundationWidth matches the hill's outline, which runs from -476 to 476, so a
    /// change here must be carried into those paths and offsets.
    /// </summary>
    public const int Width = 720;
    public const int FloorHeight = 220;
    public const int FoundationWidth = 952;
    public const int FoundationHeight = 240;

    /// <summary>Half the width of the walls.</summary>
    const float Half = 300;

    /// <param name="Sky">From top to bottom.</param>
    sealed record Style(SKColor Wall, SKColor Trim, SKColor Roof, SKColor Ground, SKColor[] Sky);

    /// <summary>
    /// Goes by the text of the land, and an unlisted one gets the indigo style at the end. Each sky
    /// needs three colors, since Sky reads the second and third by index for its clouds and distant
    /// towers.
    /// </summary>
    static Style Of(ArtSubject who) =>
        who.Land.ToString() switch
        {
            "meadow" => new(new(0xFFFFEFC2), new(0xFFD9A066), Coral, new(0xFF7CCB7A), [new(0xFF5FB4F2), new(0xFFA8DEFA), new(0xFFFFF3D6)]),
            "meadow dusk" => new(
                new(0xFFF2B49B),
                new(0xFF9A4F66),
                MintDeep,
                new(0xFF8A5A8C),
                [new(0xFF54408F), new(0xFFE07A94), new(0xFFFFD29A)]
            ),
            _ => new(
                new(0xFFB9B8EC),
                new(0xFF554A9C),
                new(0xFF3F62C9),
                new(0xFF3B4C8C),
                [new(0xFF17143A), new(0xFF33307A), new(0xFF8470C4)]
            ),
        };

    /// <summary>
    /// A floor with a balcony, a door in the middle for a figure, and room for a number on the left. Floors stack seamlessly.
    /// </summary>
    public static void Floor(SKCanvas c, SKRect r, ArtSubject who)
    {
        var (style, x) = (Of(who), r.MidX);
        Wall(c, new(x - Half, r.Top, x + Half, r.Bottom), style);
        var door = Arch(x, r.Bottom - 26, 132, 168);
        // The fill that follows covers the inner half of this line, so 8 of its 16 units remain as
        // a frame.
        c.DrawPath(door, Ink.Line(style.Trim, 16));
        c.DrawPath(door, Ink.Down(door.Bounds, style.Trim.Deep(.55f), style.Trim.To(Gold, .45f)));
        c.DrawPath(Shape.Star(x, r.Top + 24, 17), Ink.Fill(Gold));
        foreach (var side in (int[])[-1, 1])
        {
            Window(c, x + side * 196, r.Bottom - 72, style);
            c.DrawCircle(x + side * 100, r.Top + 92, 34, Ink.Glow(new(x + side * 100, r.Top + 92), 34, Gold.Fade(.8f), Gold.Fade(0)));
            c.DrawRoundRect(x + side * 100 - 9, r.Top + 79, 18, 26, 7, 7, Ink.Fill(Gold.Light(.5f)));
            if (who.Land == Land.Meadow)
                for (var i = 0; i < 8; i++)
                    c.DrawPath(
                        Shape.Oval(0, 0, 17, 10).At(x + side * (Half - 12 - i % 2 * 16), r.Top + 14 + i * 24, 1, i % 2 * 70 - 35),
                        Ink.Fill(style.Ground.Deep(i % 3 * .1f))
                    );
            // Posts stand from 100 to 331 units off the middle, which leaves the space before the
            // door open for a figure. Their feet end 22 above the bottom, where the ledge, drawn
            // last and 28 high, hides them.
            for (var post = 0; post < 8; post++)
                c.DrawRoundRect(x + side * (100 + post * 33) - 5, r.Bottom - 58, 10, 36, 4, 4, Ink.Fill(style.Trim.Light(.25f)));
            c.DrawLine(x + side * 96, r.Bottom - 58, x + side * 336, r.Bottom - 58, Ink.Line(style.Trim.Light(.4f), 9));
        }
        var ledge = new SKRect(r.Left + 12, r.Bottom - 28, r.Right - 12, r.Bottom);
        c.DrawPath(Shape.Round(ledge, 12), Ink.Down(ledge, style.Trim.Light(.35f), style.Trim, style.Trim.Deep(.25f)));
    }

    /// <summary>Twice as high as a floor: the last room, and the roof with the tower's sign.</summary>
    public static void Top(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The eaves lie 8 units below the top of the last room, so the roof overlaps its wall. The
        // roof rises about 150 from there, and the rest of the upper half is for the sign.
        var (style, eaves) = (Of(who), r.Bottom - FloorHeight + 8);
        Floor(c, new(r.Left, r.Bottom - FloorHeight, r.Right, r.Bottom), who);
        var outline =
            who.Land == Land.Night ? "M-345 0Q-300-10-280-40C-220-170 220-170 280-40Q300-10 345 0Z" : "M-350 0Q-110-40 0-150Q110-40 350 0Z";
        var roof = Shape.Svg(outline).At(r.MidX, eaves);
        c.DrawPath(roof, Ink.Down(roof.TightBounds, style.Roof.Light(.25f), style.Roof.Deep(.2f)));
        c.Save();
        c.ClipPath(roof, antialias: true);
        // Four rows of 16 tiles, with odd rows moved left by half a tile. Tile 17 is column 1 of
        // row 1: 48 - 24 = 24 from the left and 78 above the eaves. Only the lower half of each
        // oval is drawn.
        for (var i = 0; i < 64; i++)
            c.DrawArc(
                SKRect.Create(r.Left + i % 16 * 48 - i / 16 % 2 * 24, eaves - 46 - i / 16 * 32, 48, 40),
                0,
                180,
                false,
                Ink.Line(style.Roof.Deep(.3f).Fade(.5f), 3)
            );
        c.Restore();
        // Must follow Restore, as the clip to the roof would cut off the line's lower half.
        c.DrawLine(r.MidX - 346, eaves, r.MidX + 346, eaves, Ink.Line(Gold, 12));
        var y = eaves - 174;
        if (who.Land != Land.Meadow)
        {
            c.Sticker(who.Land == Land.Night ? Shape.Star(r.MidX, y, 44) : Shape.Star(r.MidX, y, 40, 10, .75f), Ink.Fill(Gold), 5, 0);
            return;
        }
        c.Sticker(Shape.Circle(r.MidX, y + 4, 36), Ink.Fill(Gold.Light(.2f)), 5, 0);
        c.DrawPath(Shape.Svg("M-9 0L9 0L0 11Z").At(r.MidX, y + 5), Ink.Fill(GoldDeep));
        c.DrawPath(Shape.Both(Shape.Circle(14, 0, 4.5f)).At(r.MidX, y - 4), Ink.Fill(Night));
    }

    /// <summary>The hill, the plinth and the steps below the first floor.</summary>
    public static void Foundation(SKCanvas c, SKRect r, ArtSubject who)
    {
        var (style, x) = (Of(who), r.MidX);
        var hill = Shape.Svg("M-476 240Q-440 96-300 90L300 90Q440 96 476 240Z").At(x, r.Top);
        c.DrawPath(hill, Ink.Down(hill.Bounds, style.Ground.Light(.15f), style.Ground.Deep(.2f)));
        Wall(c, new(x - Half - 30, r.Top, x + Half + 30, r.Top + 132), style with { Wall = style.Wall.Deep(.22f) });
        // Each step is 15 wider on both sides than the one above, and 32 high at a distance of 30,
        // so that they overlap by 2. The first is 152 wide, just enough for the door and its
        // frame.
        for (var i = 0; i < 7; i++)
        {
            var step = new SKRect(x - 76 - i * 15, r.Top + i * 30, x + 76 + i * 15, r.Top + i * 30 + 32);
            c.DrawPath(Shape.Round(step, 7), Ink.Down(step, style.Wall.Light(.5f), style.Wall.Deep(.15f)));
        }
        foreach (var at in (float[])[-340, -262, 250, 336])
            c.DrawPath(Shape.Scallop(x + at, r.Top + 128, 46, 24, 8), Ink.Fill(style.Ground.Deep(MathF.Abs(at) > 300 ? .12f : .28f)));
    }

    /// <summary>High above the land: a sea of clouds with distant towers.</summary>
    public static void Sky(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The fixed seed repeats the same sky for the same land and size, so adding or removing a
        // draw from lot shifts everything after it. Lengths are written for a height of 1080 and
        // scaled by k.
        var (style, lot, k) = (Of(who), new Random(3), r.Height / 1080);
        c.DrawRect(r, Ink.Down(r, style.Sky));
        for (var i = 0; who.Land != Land.Meadow && i < r.Width / 16; i++)
        {
            // Squaring y gathers the stars near the top: .5 becomes .25, or 17.5% of the height.
            // Squaring size keeps big stars rare.
            var (size, x, y) = (lot.NextSingle(), lot.NextSingle(), lot.NextSingle());
            var star = Shape
                .Svg(Sign.Of(Element.White))
                .At(r.Left + x * r.Width, r.Top + y * y * r.Height * .7f, (.12f + size * size * .6f) * k);
            c.DrawPath(star, Ink.Fill(Paper.Fade(.3f + size * .6f)));
        }
        var sun = new SKPoint(r.Left + r.Width * .46f, r.Top + r.Height * (who.Land == Land.Dusk ? .7f : .22f));
        c.DrawRect(r, Ink.Glow(sun, 520 * k, Paper.Fade(.4f), Paper.Fade(.12f), Paper.Fade(0)));
        // From back to front, the layers start 210, 125 and 40 above the bottom and get lighter.
        // Distant towers stand in the first two and are drawn before their layer's clouds, which
        // cover their feet.
        for (var layer = 0; layer < 3; layer++)
        {
            var (y, cloud) = (r.Bottom - (210 - layer * 85) * k, style.Sky[2].Light(.12f + layer * .16f));
            for (var x = r.Left + lot.Next(200) * k; layer < 2 && x < r.Right; x += (300 + lot.Next(300)) * k)
            {
                var far = Shape.Svg("M-22 60V-150H-32L0-215L32-150H22V60Z").At(x, y, (.6f + layer * .3f + lot.NextSingle() * .5f) * k);
                c.DrawPath(far, Ink.Fill(style.Sky[2].To(style.Sky[1], .45f + layer * .3f)));
            }
            // Neighbors are 130 apart with radii of at least 90, so the circles overlap without
            // gaps, and the rectangle fills what lies below them.
            for (var x = r.Left; x < r.Right + 100 * k; x += 130 * k)
                c.DrawCircle(x, y + (60 + lot.Next(40)) * k, (90 + lot.Next(30)) * k, Ink.Fill(cloud));
            c.DrawRect(new(r.Left, y + 90 * k, r.Right, r.Bottom), Ink.Fill(cloud));
        }
    }

    /// <summary>The whole tower below its name. The bottom stays plain for the floor's number.</summary>
    public static void Poster(SKCanvas c, SKRect r, ArtSubject who)
    {
        Sky(c, r, who);
        Whole(c, r.MidX, r.Top + 140, .42f, 4, who);
        var foot = new SKRect(r.Left, r.Bottom - 260, r.Right, r.Bottom);
        c.DrawRect(foot, Ink.Down(foot, Night.Fade(0), Night.Fade(.75f)));
        c.Text(who.Label, r.MidX, r.Top + 76, 60, White, SKTextAlign.Center, Night, max: r.Width - 64);
    }

    /// <summary>For players who have reached the top: the roof among fireworks.</summary>
    public static void Cleared(SKCanvas c, SKRect r, ArtSubject who)
    {
        var window = Shape.Round(r.Grow(-8), 26);
        c.Sticker(window, Ink.Fill(White), 6, 0);
        // Comes after the white sticker, whose outline would otherwise be cut, and before the sky,
        // whose clouds reach past the rectangle.
        c.ClipPath(window, antialias: true);
        Sky(c, r, who);
        for (var i = 0; i < 72; i++)
        {
            // Six bursts of 12 rays. For i = 30, burst is 2 and turn is two and a half circles,
            // which points left just as half a circle would. The color depends on the burst alone,
            // so its rays match.
            var (burst, turn) = (i / 12, i * MathF.Tau / 12);
            var (x, y, size) = (r.Left + 70 + burst * 116, r.Top + 70 + burst % 2 * 90, 36 + burst % 3 * 12);
            var (sin, cos) = MathF.SinCos(turn);
            c.DrawLine(
                x + cos * size * .5f,
                y + sin * size * .5f,
                x + cos * size,
                y + sin * size,
                Ink.Line(Lot.Of(burst, "spark", Gold, Coral, Mint, White), 5)
            );
        }
        Whole(c, r.MidX, r.Top + 24, .5f, 1, who);
        c.Letters("完全踏破！", r.MidX, r.Bottom - 72, 84, 5, Of(who).Roof);
    }

    /// <summary>A banner with swallow tails. The screen writes the text on it.</summary>
    public static void NamePlate(SKCanvas c, SKRect r, ArtSubject who)
    {
        var style = Of(who);
        c.Sticker(Shape.Svg("M-346-26H346L320 6L346 38H-346L-320 6Z").At(r.MidX, r.MidY), Ink.Fill(style.Roof.Deep(.35f)), 5, 3);
        var plate = new SKRect(r.MidX - 290, r.Top + 10, r.MidX + 290, r.Bottom - 14);
        c.Sticker(Shape.Round(plate, 24), Ink.Down(plate, style.Roof.Light(.15f), style.Roof.Deep(.25f)), 6, 3);
        c.DrawPath(Shape.Round(plate.Grow(-8), 17), Ink.Line(Gold, 3));
    }

    /// <summary>A row of the tower's stones, as the border of a panel.</summary>
    public static void Border(SKCanvas c, SKRect r, ArtSubject who)
    {
        var (style, band) = (Of(who), r.Grow(-5));
        c.Sticker(Shape.Round(band, 12), Ink.Fill(style.Trim), 4, 0);
        // Gives equal margins of 6 at both ends. In a band 648 wide, a stone takes 40 with its
        // joint of 4, so the last runs from 606 to 642.
        var width = (band.Width - 8) / 16;
        for (var i = 0; i < 16; i++)
            c.DrawRoundRect(
                band.Left + 6 + i * width,
                band.Top + 4,
                width - 4,
                band.Height - 8,
                6,
                6,
                Ink.Fill(style.Wall.Deep(i % 2 * .12f))
            );
    }

    /// <summary>
    /// Here x is the middle of the tower and top the upper edge of its roof section, both in the
    /// caller's units. Everything after Scale is in tower units.
    /// </summary>
    static void Whole(SKCanvas c, float x, float top, float scale, int floors, ArtSubject who)
    {
        c.Save();
        c.Translate(x, top);
        c.Scale(scale);
        c.Translate(-Width / 2, 0);
        // Floors begin below the two heights of Top. Each is 2 units taller and starts 2 higher,
        // so that no sky shows through the joints once the tower is scaled.
        for (var i = 0; i < floors; i++)
            Floor(c, SKRect.Create(0, (2 + i) * FloorHeight - 2, Width, FloorHeight + 2), who);
        Top(c, SKRect.Create(Width, 2 * FloorHeight), who);
        Foundation(c, SKRect.Create((Width - FoundationWidth) / 2, (2 + floors) * FloorHeight - 2, FoundationWidth, FoundationHeight), who);
        c.Restore();
    }

    /// <summary>Round masonry: light from the left, and darker towards both edges.</summary>
    static void Wall(SKCanvas c, SKRect r, Style style)
    {
        c.Save();
        c.ClipRect(r);
        c.DrawRect(r, Ink.Fill(style.Wall));
        // Five rows of nine stones, 44 and 84 apart, cover 220 by at least 714, enough for a floor
        // or the wider plinth. A much taller wall would be bare at the bottom.
        for (var i = 0; i < 45; i++)
        {
            var stone = SKRect.Create(r.Left + i % 9 * 84 - i / 9 % 2 * 42, r.Top + i / 9 * 44 + 2, 80, 40);
            c.DrawRoundRect(
                stone,
                8,
                8,
                Ink.Fill(Lot.Of(i, "stone", style.Wall.Light(.22f), style.Wall.Light(.1f), style.Wall.Deep(.07f)))
            );
        }
        c.DrawRect(
            r,
            Ink.Across(new(r.Left, 0, r.Right, 0), Night.Fade(.24f), White.Fade(.1f), White.Fade(0), Night.Fade(.06f), Night.Fade(.38f))
        );
        // A shadow on the top 34 units, as if cast by the ledge above.
        c.DrawRect(r, Ink.Down(new(0, r.Top, 0, r.Top + 34), Night.Fade(.35f), Night.Fade(0)));
        c.Restore();
    }

    static void Window(SKCanvas c, float x, float bottom, Style style)
    {
        var glass = Arch(x, bottom, 58, 92);
        c.DrawPath(glass, Ink.Down(glass.Bounds, Gold.Light(.6f), Gold));
        c.DrawPath(glass, Ink.Line(style.Trim, 8));
        c.DrawLine(x, bottom - 92, x, bottom, Ink.Line(style.Trim, 4));
        c.DrawLine(x - 29, bottom - 48, x + 29, bottom - 48, Ink.Line(style.Trim, 4));
    }

    /// <summary>
    /// The height runs from the sill to the crown and must be at least half the width. For the
    /// door, 132 by 168, the circle has a radius of 66 and its middle is 102 above the bottom.
    /// </summary>
    static SKPath Arch(float x, float bottom, float width, float height) =>
        Shape
            .Circle(x, bottom - height + width / 2, width / 2)
            .Plus(Shape.Round(new(x - width / 2, bottom - height + width / 2, x + width / 2, bottom), 0));
}
