/*
 * Maps the words for landmarks to the code that paints them, and holds the painters of buildings
 * and other large structures. Land looks words up in the table's keys to tell landmarks from
 * settings, lights and trimmings, so adding an entry also adds a word to the vocabulary. An entry
 * pairs a painter with a flag for distant placement; lambdas adapt painters that need more
 * arguments, or scale up small props. Painters draw around the point they stand on, with up as
 * negative y, and work from back to front, so reordering statements changes what covers what.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

/// <summary>Landmarks by word. Each stands on (0, 0) and is at most 440 units high.</summary>
static partial class Landmarks
{
    /// <summary>A distant one is out on the water or up on the hill, if the setting has one.</summary>
    public static readonly Dictionary<string, (Action<Easel> Paint, bool IsDistant)> All = new()
    {
        ["lighthouse"] = (static e => Lighthouse(e), true),
        ["unlit"] = (static e => Lighthouse(e, isLit: false), true),
        ["upended"] = (static e => e.At(0, -410, 1, 180, () => Lighthouse(e)), true),
        ["boat"] = (PaperBoat, true),
        ["breaker"] = (Breaker, true),
        ["sandcastle"] = (Sandcastle, false),
        ["castle"] = (Castle, false),
        ["cabin"] = (Cabin, false),
        ["gate"] = (Gate, false),
        ["tollgate"] = (Tollgate, false),
        ["watchtower"] = (Watchtower, false),
        ["spire"] = (Spire, false),
        ["bridge"] = (Bridge, false),
        ["ruler"] = (Ruler, false),
        ["wheel"] = (Wheel, false),
        ["tent"] = (Tent, false),
        ["stall"] = (static e => e.At(0, 0, 2.6f, () => Stall(e)), false),
        ["barestall"] = (static e => e.At(0, 0, 2.6f, () => Stall(e, hasGoods: false)), false),
        ["well"] = (Well, false),
        ["tree"] = (static e => e.At(0, 0, 3.3f, () => Tree(e)), false),
        ["boulder"] = (Boulder, false),
        ["press"] = (Press, false),
        ["books"] = (Books, false),
        ["tome"] = (Tome, false),
        ["blackboard"] = (Blackboard, false),
        ["umbrellas"] = (Umbrellas, false),
        ["chests"] = (Chests, false),
        ["signpost"] = (Signpost, false),
        ["honeypot"] = (static e => Pot(e, 0xFFC87850, Honey), false),
        ["cauldron"] = (Cauldron, false),
        ["waxdoll"] = (Waxdoll, false),
        ["statues"] = (Statues, false),
        ["candelabra"] = (Candelabra, false),
        ["feast"] = (Feast, false),
        ["picnic"] = (Picnic, false),
        ["coins"] = (Coins, false),
        ["flock"] = (Flock, false),
        ["postbox"] = (Postbox, false),
        ["snowman"] = (Snowman, false),
        ["safe"] = (Safe, false),
        ["sleeper"] = (Sleeper, false),
        ["ladder"] = (Ladder, false),
        ["throne"] = (Throne, false),
        ["telescope"] = (Telescope, false),
        ["clock"] = (Clock, false),
        ["drum"] = (Drum, false),
        ["banners"] = (Banners, false),
        ["lantern"] = (GreatLantern, false),
        ["apples"] = (Apples, false),
        ["tub"] = (Tub, false),
        ["hoops"] = (Hoops, false),
        ["pencils"] = (Pencils, false),
        ["eraser"] = (Eraser, false),
        ["wastepaper"] = (Wastepaper, false),
        ["inkwell"] = (Inkwell, false),
    };

    /// <summary>
    /// A flat shadow on the ground. The parameter is the half width: 200 covers x -200 to 200 and
    /// reaches 20 above and below the ground line. Call it first, or it covers the feet of the
    /// landmark.
    /// </summary>
    static void Footing(Easel e, float wide) => e.Oval(0, 0, wide, wide * .1f, Shade);

    /// <summary>
    /// Without isLit the beam and the halo are left out and the lamp room is dull iron. The picture
    /// also has to work upside down: turned over at y -410, its tip at -392 lands at -18, and the
    /// rock ends near -429, still within the height limit.
    /// </summary>
    static void Lighthouse(Easel e, bool isLit = true)
    {
        // Used both to paint the tower and to clip its stripes, so the two cannot drift apart. The
        // stripes run out to x 70, past the shaft's 58, and need that clip.
        const string Shaft = "M-58-30L-36-290H36L58-30Z";
        // Eight faint beams, from size 1 down to about .3, lie on top of each other. Each has an
        // alpha of only 0x12, but all of them overlap within 210 of the lamp and just one reaches
        // 700, so the light fades outward. They are painted only in dark light, and before the
        // tower so that it stands in front.
        for (var reach = 1f; isLit && e.Light.IsDark && reach > .2f; reach -= .1f)
            e.At(0, -322, reach, () => e.Shining(() => e.Mirrored(() => e.Fill("M0 0L700-84Q724 0 700 84Z", 0x12FFE9A6))));
        e.Solid("M-150 8L-116-34L-60-50H70L124-28L156 8Q0 30-150 8Z", Stone);
        e.Solid(Shaft, Paper);
        e.Inside(Shape.Svg(Shaft), () => e.Fill("M-70-80L70-116V-160L-70-124ZM-70-180L70-216V-256L-70-220Z", Blue));
        e.Rect(-13, -74, 26, 44, Bark, 12);
        if (isLit)
        {
            e.Halo(0, -322, 130);
            e.Shining(() => e.Rect(-27, -350, 54, 56, 0xFFFFE08C, 4));
        }
        else
            e.Rect(-27, -350, 54, 56, Iron.Light(.3f), 4);
        // The railing and window bars come after either kind of lamp room, since that rectangle
        // would cover them.
        e.Line("M-50-290H50M-48-310H48M-48-310V-290M48-310V-290M0-350V-290", Iron, 6);
        e.Solid("M-42-346Q-30-386 0-392Q30-386 42-346Z", Red);
    }

    static void PaperBoat(Easel e)
    {
        e.Oval(0, 0, 160, 16, White.Fade(.5f));
        e.Fill("M-84-70L0-210L84-70Z", Paper);
        // The right half of the sail above, darker. It shares the tip and the right corner with
        // it, so the edge at x 0 looks like a fold.
        e.Fill("M0-210L84-70H0Z", Crease);
        e.Fill("M-190-116L0-66L190-116L112 0H-112Z", White);
        e.Fill("M0-66L190-116L112 0H-60Z", 0xFFE4DCEC);
    }

    static void Breaker(Easel e)
    {
        e.Solid("M-360 10C-200-20-190-380 60-380C210-380 250-250 170-200C150-290 30-270 30-160C30-50 200-10 340 10Z", 0xFF48A4E4);
        e.Line("M-220-30C-130-110-110-290 20-326M-120-20C-70-90-60-200-10-250", White.Fade(.5f), 7);
        // The first seven dots follow the curl of the crest down its right side, so they belong to
        // the outline above. The last two are loose spray. The highest foam reaches y -418.
        foreach (
            var (x, y, size) in new[]
            {
                (-30, -356, 26),
                (20, -378, 34),
                (80, -380, 38),
                (140, -358, 38),
                (186, -314, 34),
                (204, -260, 28),
                (182, -212, 22),
                (240, -170, 12),
                (200, -140, 9),
            }
        )
            e.Dot(x, y, size, White);
    }

    static void Sandcastle(Easel e)
    {
        SKColor sand = 0xFFECC47C;
        e.Oval(0, 0, 230, 26, sand.Deep(.08f));
        // The keep goes first and the wall in front covers its foot, as the wall reaches y -140
        // and the keep starts at -100. The side towers then cover the ends of the wall.
        e.Solid("M-62-100L-50-290H-28V-268H-11V-290H11V-268H28V-290H50L62-100Z", sand);
        e.Fill("M-130 0V-140H-104V-118H-78V-140H-52V-118H-26V-140H26V-118H52V-140H78V-118H104V-140H130V0Z", sand.Light(.15f));
        foreach (var x in (ReadOnlySpan<float>)[-150, 150])
            e.At(x, 0, 1, () => e.Solid("M-54 4L-40-200H-20V-180H-9V-200H9V-180H20V-200H40L54 4Z", sand));
        e.Fill("M-34 0V-50A34 34 0 0 1 34-50V0ZM-10-196V-222A10 10 0 0 1 10-222V-196Z", 0xFFA87848);
        e.Line("M0-290V-356", Bark, 5);
        e.Fill("M2-356L58-338L2-318Z", Blue);
        e.Mirrored(() => e.At(150, -110, .6f, () => e.Fill(Star, 0xFFFF9C94)));
    }

    /// <summary>The king's castle: blank sheets, rolled and folded.</summary>
    static void Castle(Easel e) =>
        e.Shining(() =>
        {
            // Each tower is placed by its top and drawn downward by its height, so it ends on the
            // ground at y 0. The crown scales with the width: on the middle tower it is 54 * 1.2,
            // about 65 high, which brings the top to -435. There is hardly room for a taller or
            // wider one.
            foreach (var (x, wide, high) in new[] { (-200, 70, 210), (200, 70, 210), (-104, 76, 290), (104, 76, 290), (0, 120, 370) })
                e.At(x, -high, 1, () =>
                {
                    e.Rect(-wide / 2f, 0, wide, high, 0xFFF6F2FC);
                    e.Rect(wide * .2f, 0, wide * .3f, high, 0xFFD8D0EC);
                    e.At(0, 0, wide / 100f, () => e.Fill("M-60 4V-44L-30-16L0-54L30-16L60-44V4Z", White));
                    e.Rect(-12, 36, 20, 34, 0xFFB4A8D8);
                });
            // Closes the gaps between the towers and has to come after them, as it hides their
            // lower 130 units.
            e.Rect(-200, -130, 400, 130, 0xFFEAE4F6);
            e.Fill("M-46 0V-70L0-112L46-70V0Z", 0xFF9C90C8);
        });

    static void Cabin(Easel e)
    {
        Footing(e, 200);
        e.Rect(70, -320, 44, 110, Stone, 4);
        e.Line("M92-340Q70-366 96-384T100-424", White.Fade(.55f), 18);
        e.Solid("M-150 0V-170L0-290L150-170V0Z", Wood);
        e.Line("M-148-34H148M-148-68H148M-148-102H148M-148-136H148M-146-170H146M-104-204H104", Bark.Fade(.4f), 4);
        e.Line("M-180-156L0-300L180-156", Bark, 30);
        e.Line("M-184-172L0-318L184-172", Paper, 26);
        // The glow comes before the window so that the panes are painted over it. The bars follow
        // last, on the window's middle lines: x 62 is 20 + 84 / 2, and y -97 is -134 + 74 / 2.
        e.Halo(60, -96, 170);
        e.Window(20, -134, 84, 74);
        e.Line("M62-134V-60M20-97H104", Bark, 6);
        e.Rect(-106, -124, 70, 124, Bark, 12);
    }

    static void Gate(Easel e)
    {
        Footing(e, 170);
        e.Solid("M-140 0V-230A140 140 0 0 1 140-230V0Z", 0xFF9C5450);
        e.Line("M-118-8V-230A118 118 0 0 1 118-230V-8", 0xFFECC878, 6);
        e.Shining(() => e.Fill("M-92 0V-226A92 92 0 0 1 92-226V0Z", 0xFFFFF6C8));
        // The door leaf covers the bright opening only from x -92 to -20, so the gate looks ajar.
        // Its free edge runs past the arch at the top and below the ground line, which makes it
        // swing toward the viewer.
        e.Fill("M-92 0V-226Q-86-290-20-330V30Z", Wood);
        e.Dot(-36, -130, 8, Gold);
        e.At(110, -340, 1.3f, -12, () => Bookmark(e, 0));
    }

    static void Tollgate(Easel e)
    {
        Footing(e, 220);
        e.Mirrored(() => e.Rect(130, -260, 40, 260, Bark));
        e.Solid("M-240-240Q-180-270-160-330H160Q180-270 240-240Z", Iron);
        e.Line("M-140-100H140", Paper, 24);
        // Same height and stroke width as the bar beneath, so the red pieces fill it exactly.
        e.Line("M-110-100H-84M-14-100H14M84-100H110", Red, 24);
        e.Dot(0, -206, 44, Gold);
        e.Rect(-13, -219, 26, 26, Bark, 3);
    }

    static void Watchtower(Easel e)
    {
        Footing(e, 130);
        // Legs, braces and roof posts are one path. The cabin and the roof come later and cover
        // the joints at y -250 and -360.
        e.Line("M-96 0L-58-250M96 0L58-250M-90-30L72-140L-58-240M90-30L-72-140L58-240M-58-250V-360M58-250V-360", Bark, 13);
        e.Solid("M-88-240V-298H88V-240Z", Wood);
        e.Solid("M-116-350L0-430L116-350Z", Red);
        e.Fill("M-18-312Q-16-348 0-348Q16-348 18-312Z", Gold);
    }

    static void Spire(Easel e)
    {
        Footing(e, 120);
        e.Solid("M-80 0L-54-320H54L80 0Z", 0xFFC8C0E4);
        e.Line("M-76-40L70-100M-68-140L62-200M-60-240L56-290", Dusk.Fade(.4f), 9);
        e.Solid("M-76-316A76 84 0 0 1 76-316Z", Blue);
        for (var i = 0; i < 3; i++)
            e.Window(-12, -86 - i * 100, 24, 40, 12);
        // The dome rises 84 above y -316, so the star at -396 sits on its tip.
        e.At(0, -396, .9f, () => FallenStar(e));
    }

    static void Bridge(Easel e)
    {
        e.Oval(0, 4, 260, 26, 0xFF78B8E8);
        e.Solid("M-320 0Q0-330 320 0H190Q0-190-190 0Z", Crease);
        // The upright ends follow two curves: the tops lie on the handrail and the feet about 3
        // above the deck, such as -235 and -168 in the middle, where the deck is at -165. If
        // either curve changes, these numbers have to be worked out again.
        e.Line("M-310-70Q0-400 310-70M-310-70V-6M-200-166V-104M-100-218V-152M0-235V-168M100-218V-152M200-166V-104M310-70V-6", Red, 13);
        e.Mirrored(() => e.At(310, -140, .9f, () => Lantern(e, 0xFFFFB04C)));
    }

    static void Ruler(Easel e)
    {
        e.Mirrored(() => e.Solid("M150 0V-170L300 0Z", 0xFF9CD0E8));
        // The lower edge is at y -166, 4 below the tips of the two supports, so it rests on them
        // without a gap.
        e.Rect(-330, -240, 660, 74, Gold, 6);
        // Marks 31 apart from x -310 to 310, both ends included. Every fifth is 40 long, the
        // others 20.
        for (var i = 0; i <= 20; i++)
            e.Line(i * 31 - 310, -238, i * 31 - 310, i % 5 == 0 ? -198 : -218, Bark, 4);
    }

    static void Wheel(Easel e)
    {
        e.Line("M-100 0L0-240L100 0", Stone, 16);
        e.Shining(() => e.Line(Shape.Circle(0, -240, 170), 0xFFFFD8A0, 8));
        for (var i = 0; i < 10; i++)
        {
            // The angle starts at the bottom: i = 0 gives (0, -70) and i = 5 the top, (0, -410).
            // Only the position is computed, never a turn, so the cabins stay upright. The lowest
            // one ends at y -30, clear of the ground.
            var (x, y) = (MathF.Sin(i * MathF.Tau / 10) * 170, MathF.Cos(i * MathF.Tau / 10) * 170 - 240);
            e.Line(0, -240, x, y, Paper, 5);
            // The remainder repeats the colors when there are fewer than ten of them.
            e.Shining(() => e.Rect(x - 24, y - 6, 48, 46, Cloths[i % Cloths.Length], 16));
            e.Window(x - 15, y + 2, 30, 16);
        }
        e.Dot(0, -240, 22, Gold);
    }

    static void Tent(Easel e)
    {
        Footing(e, 200);
        e.Solid("M-170 0L-146-160H146L170 0Z", Paper);
        e.Fill("M-56 0Q-10-70 0-156Q10-70 56 0Z", Plum);
        // Painted after the walls and the entrance, whose upper edges it hides under its scalloped
        // hem.
        e.Solid("M-176-150Q-50-210 0-310Q50-210 176-150Q132-116 88-150Q44-116 0-150Q-44-116-88-150Q-132-116-176-150Z", Blue);
        e.Line("M0-306V-374", Bark, 6);
        e.Fill("M2-374H84L62-356L84-338H2Z", Gold);
    }

    static void Well(Easel e)
    {
        Footing(e, 160);
        e.Line("M-96-90V-260M96-90V-260M-96-214H96", Bark, 15);
        e.Line("M0-214V-170", Crease, 5);
        e.Fill("M-26-172H26L20-130H-20Z", Wood);
        e.Solid("M-150-246L-80-330H80L150-246Z", Blue);
        e.Solid("M-120 0V-104H120V0Q0 20-120 0Z", Stone);
        // One strip for each color, 38 wide and 40 apart from x -100, so six fit on the wall,
        // which ends at x 120. The lower ends come from i * 7 % 3, which runs 0, 1, 2 and repeats,
        // giving y -70, -48 and -26 for an uneven hem.
        foreach (var (i, color) in Cloths.Index())
            e.Line(i * 40 - 100, -96, i * 40 - 100, -70 + i * 7 % 3 * 22, color, 38);
    }
}
