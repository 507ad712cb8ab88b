/*
 * Paints houses, walls, floors and edge pieces for towns and rooms, as actions that fit the three
 * layers of a Setting. Painting runs these in the order back, floor, front, so a back may reach
 * below Ground, where the washes of the floors begin and cover it. Rooms with windows go through
 * Wall, which cuts the openings and calls back for the frame and furniture of each section. Wall
 * and Screens use a design 600 units high, scaled by Ground / 600. Many shapes overshoot the
 * picture by a few units, so that no edge shows.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

static partial class Settings
{
    static void Stalls(Easel e)
    {
        // Steps and scales share the factor Size, so the overlap of the houses stays the same at
        // any size. The wash below starts 2 higher than the feet of these houses and hides them.
        e.Far(.35f, () => e.Row(150 * e.Size, (x, _) => e.At(x, e.Ground - 110 * e.Size, 1.4f * e.Size, () => House(e))));
        e.Wash(e.Ground - 112 * e.Size, e.Ground + 10, 0xFF6C5484, 0xFF584470);
        e.Row(300 * e.Size, (x, _) => e.At(x, e.Ground + 6, 2 * e.Size, () => Stall(e)));
    }

    static void Houses(Easel e)
    {
        // The rear houses are larger than the front ones and shifted by 60, so their roofs show
        // above and between them. Even the narrowest is 108 * 1.9 = 205 wide on a step of 150,
        // which closes the row.
        e.Far(.45f, () => e.Row(150 * e.Size, (x, _) => e.At(x + 60, e.Ground, e.Any(1.9f, 2.4f) * e.Size, () => House(e))));
        e.Row(215 * e.Size, (x, _) => e.At(x, e.Ground + 6, e.Any(1.7f, 2) * e.Size, () => House(e)));
    }

    static void Paving(Easel e)
    {
        e.Wash(e.Ground, Easel.Height + 2, 0xFFE4CCC0, 0xFFA48C9C);
        Vanishing(e, 130, Night.Fade(.09f), 3);
        Courses(e, 7, Night.Fade(.09f), 3);
        // The pools of light use the same step as the row in Stalls, so change the two together.
        if (e.Light.IsDark)
            e.Row(300 * e.Size, (x, _) => e.Shining(() => e.Oval(x, e.Ground + 40, 130 * e.Size, 30, 0x30FFC878)));
    }

    /// <summary>A paved square on a map, with the town behind it.</summary>
    static void Square(Easel e)
    {
        e.Far(.3f, () => e.Row(84, (x, _) => e.At(x, e.Horizon + 8, e.Any(.7f, 1), () => House(e))));
        var stone = Night.Fade(.1f);
        // The tuple moves y by the old height before that height grows by 5 %: from 198 the lines
        // lie at 198, 220 and 243.1. This makes the courses deeper towards the viewer.
        for (var (y, high, row) = (e.Horizon + 8, 22f, 0); y < e.Ground; (y, high, row) = (y + high, high * 1.05f, row + 1))
        {
            e.Line(0, y, e.Width, y, stone, 3);
            var (top, wide) = (y, high * 2.6f);
            // Odd rows are shifted by half a stone, so joints never line up with those of the next
            // row.
            e.Row(wide, (x, _) => e.Line(x + row % 2 * wide / 2, top, x + row % 2 * wide / 2, top + high, stone, 3));
        }
    }

    static void LitStall(Easel e)
    {
        if (e.Light.IsDark)
            e.Shining(() => e.Oval(0, 4, 88, 20, 0x34FFCC98));
        Stall(e);
    }

    static void Crates(Easel e) => e.AtEdges(Easel.Height + 10, () =>
        {
            // The stars come first, centred 132 above the base, and the crate's top at 120 then
            // hides their lower parts, so they seem to lie inside.
            for (var i = 0; i < 4; i++)
                e.At(20 + i * 46, -110, 1, () => FallenStar(e));
            e.Rect(-20, -120, 220, 120, Wood, 8);
            e.Line("M-20-80H196M-20-42H196M170-116V0", Bark, 5);
        });

    static void StreetLamps(Easel e) => e.AtEdges(Easel.Height, () =>
        {
            e.Rect(62, -620, 16, 620, Iron);
            e.Rect(46, -120, 48, 130, Iron, 12);
            e.Halo(70, -660, 150);
            e.Window(42, -700, 56, 76, 10);
            // The second outline is a collar from -628 to -606. It covers the gap of 4 between the
            // window, which ends at -624, and the post, which starts at -620.
            e.Fill("M26-694L70-740L114-694ZM40-628H100L84-606H56Z", Iron);
        });

    static void Skyline(Easel e)
    {
        e.Far(.5f, () => e.Row(84, (x, _) => e.At(x, e.Ground + 10, e.Any(.8f, 1.1f), () => House(e))));
        // The nearer row stands 90 below the ground line, so a floor painted afterwards leaves
        // only its upper part: between 118 * 1.1 - 90 = 40 and 168 * 1.4 - 90 = 145 units.
        e.Far(.15f, () => e.Row(190, (x, _) => e.At(x, e.Ground + 90, e.Any(1.1f, 1.4f), () => House(e))));
    }

    static void Tiles(Easel e)
    {
        e.Wash(e.Ground, Easel.Height + 2, 0xFFE09C94, 0xFFA86470);
        // Each row is 1.16 times larger than the last and starts .55 of a tile lower. A tile
        // reaches down to .54 of its size, so rows nearly touch; change these numbers together.
        // Odd rows shift by half a tile.
        for (var (y, size, row) = (e.Ground + 12, 70f, 0); y < Easel.Height; (y, size, row) = (y + size * .55f, size * 1.16f, row + 1))
            e.Row(size, (x, _) =>
                e.At(x + row % 2 * size / 2, y, size / 100, () => e.Line("M-50 6Q-48 52 0 54Q48 52 50 6", Night.Fade(.16f), 4))
            );
        e.Rect(-9, e.Ground - 12, e.Width + 18, 30, 0xFFB87078);
    }

    static void Chimney(Easel e) => e.At(e.Width - 130, Easel.Height, 1, () =>
        {
            e.Solid("M-90 10V-300H90V10Z", 0xFFFFC8A0);
            e.Line("M-86-240H86M-86-170H86M-86-100H86M-20-296V-240M30-240V-170M-30-170V-100", Shade, 5);
            e.Rect(-108, -336, 216, 44, 0xFFFFF0DC, 8);
        });

    static void Alley(Easel e)
    {
        e.Far(.3f, () => e.Row(170 * e.Size, (x, _) => e.At(x, e.Ground, e.Any(1.7f, 2.3f) * e.Size, () => House(e))));
        // The stalls stand 60 below the ground line. At 1.6 their counters are about 62 high, so
        // the floor hides them and leaves the goods and awnings.
        e.Row(240, (x, _) => e.At(x, e.Ground + 60, 1.6f, () => Stall(e)));
    }

    static void Veranda(Easel e)
    {
        Boards(e, Wood);
        // Every fifth post is thicker and rises above the rail. The others end at 110, behind the
        // upper rail, which spans 102 to 122 and must therefore be drawn after them. All of it
        // stands above Ground, over the back layer.
        e.Row(64, (x, i) =>
            e.Rect(x - 8, e.Ground - (i % 5 == 0 ? 150 : 110), i % 5 == 0 ? 24 : 12, i % 5 == 0 ? 156 : 110, 0xFFB84C48, 4)
        );
        e.Rect(-9, e.Ground - 122, e.Width + 18, 20, Red);
        e.Rect(-9, e.Ground - 26, e.Width + 18, 16, Red);
    }

    static void Blinds(Easel e)
    {
        e.AtEdges(0, () => Screen(e, -10, 0, 250, Easel.Height));
        e.Rect(-9, -9, e.Width + 18, 60, Bark);
    }

    /// <summary>A wall with a row of windows that show the sky.</summary>
    static void Wall(Easel e, SKColor color, float step, string window, Action frame)
    {
        // Step, window and frame are given in units of a wall 600 high. With Ground at 900 the
        // size is 1.5, and a step of 760 becomes 1140.
        var size = e.Ground / 600;
        using var wall = Shape.Make(b =>
        {
            // With this rule, a window inside the rectangle becomes a hole that leaves the sky
            // visible. Windows must not overlap, since a doubly covered area would be filled
            // again.
            b.FillType = SKPathFillType.EvenOdd;
            b.AddRect(new(-9, -9, e.Width + 9, e.Ground + 9));
            e.Row(step * size, (x, _) => b.AddPath(Shape.Svg(window).At(x, 0, size)));
        });
        e.Fill(wall, color);
        // The step must equal the one used for the holes, or the frames would miss them.
        e.Row(step * size, (x, _) => e.At(x, 0, size, frame));
    }

    static void Shelves(Easel e)
    {
        const string Pane = "M-100 470V190A100 100 0 0 1 100 190V470Z";
        // A section is 760 wide: the pane covers -100 to 100 and the case 140 to 620, which leaves
        // 40 of wall before the next pane at 660.
        Wall(e, 0xFF7C5450, 760, Pane, () =>
        {
            e.Line(Pane, Wood, 18);
            e.Line("M0 92V470M-100 210H100M-100 340H100", Wood, 8);
            e.Rect(140, -10, 480, 620, 0xFF4C3040);
            for (var row = 1; row <= 5; row++)
                e.At(0, row * 118, 1, () => Shelf(e));
            // The uprights come last, to cover the ends of boards and books.
            e.Line("M140 0V600M620 0V600", Wood.Deep(.1f), 20);
        });
    }

    static void Shelf(Easel e)
    {
        // The last book starts before 586 and is at most 36 wide, so it ends under the upright at
        // 620. Books stand on the board at -8 and reach at most -106, which leaves 4 below the
        // next board at -110.
        for (var x = 152f; x < 586; )
        {
            var (wide, high) = (e.Any(20, 36), e.Any(68, 98));
            e.Rect(x, -high - 8, wide - 2, high, e.OneOf(Bindings).Light(.14f));
            e.Rect(x, -high + 6, wide - 2, 6, 0xB0ECC878);
            // About one book in twelve is followed by a gap of 26.
            x += wide + (e.Any(0, 1) < .08f ? 26 : 0);
        }
        e.Rect(140, -8, 480, 16, Wood.Deep(.1f));
    }

    static void Boards(Easel e, SKColor wood)
    {
        e.Wash(e.Ground, Easel.Height + 2, wood.Light(.25f), wood.Deep(.12f));
        Vanishing(e, 90, Bark.Fade(.25f), 3);
        e.Rect(-9, e.Ground, e.Width + 18, 16, Shade);
    }

    static void Carpet(Easel e)
    {
        Boards(e, Wood);
        var (wide, high) = (e.Width * .42f, (Easel.Height - e.Ground) * .38f);
        e.Oval(e.Width / 2, e.Down(.54f), wide, high, 0xFF9C5468);
        // The trim is inset by 7 % across but 14 % in height, because the oval is much wider than
        // it is high.
        e.Line(Shape.Oval(e.Width / 2, e.Down(.54f), wide * .93f, high * .86f), 0x90ECC878, 6);
    }

    /// <summary>
    /// The pile is looked up by word at each painting, so the key "books" must stay in
    /// Landmarks.All.
    /// </summary>
    static void BookPiles(Easel e) => e.AtEdges(Easel.Height + 30, () => e.At(60, 0, 1, () => Landmarks.All["books"].Paint(e)));

    static void Plaster(Easel e)
    {
        const string Pane = "M-150 150H150V400H-150Z";
        Wall(e, 0xFFF4DCB8, 700, Pane, () =>
        {
            // The outline of the hole is reused for the frame, with the glazing bars appended, so
            // the two cannot drift apart.
            e.Line(Pane + "M0 150V400M-150 275H150", Bark, 12);
            e.Mirrored(() => e.Solid("M176 130H84Q96 270 156 310Q130 370 140 420H176Z", 0xFFE8908C));
            // At 704 wide on a step of 700, the panels of neighbouring sections overlap by 4 and
            // show no seam.
            e.Rect(-352, 480, 704, 130, Wood);
            e.Line("M-350 480H350M350 0V600", Bark, 20);
            e.Rect(210, 300, 280, 12, Bark, 4);
            for (var i = 0; i < 4; i++)
                e.Rect(224 + i * 68, 252, 40, 48, e.OneOf(Cloths), 12);
        });
    }

    static void Beams(Easel e)
    {
        e.Rect(-9, -9, e.Width + 18, 50, Bark.Deep(.2f));
        // The small triangle runs the opposite way round from the outline, so it stays open
        // between post and brace.
        e.AtEdges(0, () => e.Fill("M-9 0H220L44 170V1090H-9Z M44 40V116L124 40Z", Bark.Deep(.2f)));
    }

    static void Screens(Easel e)
    {
        e.Wash(-2, e.Ground, 0xFFD8BC94, 0xFFF0DCB8);
        e.At(e.Width / 2, 0, e.Ground / 600, () =>
        {
            e.Mirrored(() =>
            {
                // The limit is half the picture's width in scaled units: for a width of 1600 and a
                // Ground of 800 it is 600, so panels start at 210 and 440, and the last one ends
                // past the edge at 670.
                for (var x = 210f; x < e.Width * 300 / e.Ground; x += 230)
                    Screen(e, x, 150, 230, 450);
                e.Rect(190, 0, 30, 600, Bark);
            });
            e.Rect(-90, 160, 180, 340, 0xFF3C8068, 4);
            e.Rect(-68, 196, 136, 270, Paper);
            e.Line("M24 282A50 50 0 1 0 46 322", Plum, 15);
            e.Rect(26, 426, 22, 22, Red, 3);
        });
        // The beam spans .2 to .25 of Ground, which is 120 to 150 in the scaled units, so it ends
        // exactly where the panels begin.
        e.Rect(-9, e.Ground * .2f, e.Width + 18, e.Ground * .05f, Bark);
    }

    /// <summary>A sliding door of paper.</summary>
    static void Screen(Easel e, float x, float y, float wide, float high)
    {
        e.Rect(x, y, wide, high, Bark);
        // Paper fills the upper .8 and the wood below stays bare as a panel. The bars split the
        // paper into six by three: at a height of 450 it is 360 high, with a bar every 60.
        e.Rect(x + 9, y + 9, wide - 18, high * .8f, Paper);
        for (var i = 1; i < 6; i++)
            e.Line(x + 9, y + high * .8f * i / 6, x + wide - 9, y + high * .8f * i / 6, Wood, 4);
        for (var i = 1; i < 3; i++)
            e.Line(x + wide * i / 3, y + 9, x + wide * i / 3, y + high * .8f + 6, Wood, 4);
    }

    static void Mats(Easel e)
    {
        e.Wash(e.Ground, Easel.Height + 2, 0xFFDCDC9C, 0xFFB0BC74);
        Vanishing(e, 300, 0x903C7058, 9);
        Courses(e, 3, 0x503C7058, 4);
        e.Rect(-9, e.Ground, e.Width + 18, 16, Shade);
    }

    static void Arches(Easel e)
    {
        const string Arch = "M-150 490V250Q-150 110 0 60Q150 110 150 250V490Z";
        // The clouds must come before the wall, which hides them except in the openings.
        e.Row(260, (x, _) => e.Fill(Shape.Scallop(x, e.Ground * .86f, 150, e.Any(40, 70), 10), White.Fade(.8f)));
        Wall(e, 0xFFA098C4, 480, Arch, () =>
        {
            e.Line(Arch, 0xFFD4CCE8, 26);
            // The stones alternate by 36 and lie between 190 and 292, within the 180 of wall
            // between one arch and the next, which starts at 330.
            for (var i = 0; i < 7; i++)
                e.Rect(190 + i % 2 * 36, 30 + i * 80, 66, 30, Night.Fade(.12f), 8);
            e.At(240, 330, .8f, () => Candle(e, 50));
            e.Rect(210, 328, 60, 12, Iron, 6);
        });
    }

    /// <summary>A floor inlaid with the paths of the stars.</summary>
    static void Dial(Easel e)
    {
        e.Wash(e.Ground, Easel.Height + 2, 0xFFBCB4D8, 0xFF7C74AC);
        foreach (var share in (ReadOnlySpan<float>)[.44f, .4f, .22f])
            e.Line(Shape.Oval(e.Width / 2, e.Down(.52f), e.Width * share, (Easel.Height - e.Ground) * share * .94f), 0x70FFE09C, 5);
        Vanishing(e, 240, Night.Fade(.08f), 3);
        e.Rect(-9, e.Ground, e.Width + 18, 16, Shade);
    }

    static void Pillars(Easel e) => e.AtEdges(0, () =>
        {
            e.Rect(-20, -9, 100, Easel.Height, 0xFF6C649C);
            // Base and capital are drawn over the shaft, which ends 9 above the lower edge of the
            // picture; the base covers that gap.
            e.Rect(-20, Easel.Height - 110, 130, 130, 0xFF5C548C, 14);
            e.Rect(-20, -20, 130, 90, 0xFF5C548C, 14);
        });
}
