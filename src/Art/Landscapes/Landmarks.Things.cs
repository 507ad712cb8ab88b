/*
 * Paints landmark pictures in flat vector shapes, one method for each picture. A method draws
 * around its own origin: (0, 0) is the middle of the foot, up is negative y, and the caller's
 * easel decides where that point falls and how large the picture becomes. Nothing is kept between
 * calls; the easel carries the result, and later shapes cover earlier ones, so the order of
 * statements is the depth order. Most methods are reached by word through the All table, while Pot
 * and Effigy take colors and serve as building blocks for others. New art has to keep within the
 * 440 units of height that the table promises.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

static partial class Landmarks
{
    static void Boulder(Easel e)
    {
        Footing(e, 220);
        e.Solid("M-190 0L-176-190L-90-320L70-330L170-210L196 0Q0 20-190 0Z", Stone);
        e.Line("M-176-180Q0-110 172-196", Sand, 28);
        // The tops follow the sag of the sand band, which is at about y -149 in the middle, so
        // each mark begins inside the 28 wide stroke. If the curve moves, these points have to
        // move too.
        foreach (var (x, y) in new[] { (-100, -146), (0, -138), (100, -156) })
            e.At(x, y, 1, () => e.Fill("M-8 0H12L2 28H22L6 76L-6 46H-22Z", White));
    }

    static void Press(Easel e)
    {
        Footing(e, 200);
        // One post is described and its mirror image about x 0 gives the other, so the beam that
        // follows has to be symmetrical to rest on both.
        e.Mirrored(() => e.Solid("M110 0V-310H156V0Z", Bark));
        e.Solid("M-176-280V-330H176V-280Z", Wood);
        e.Line("M0-380V-190M-90-380H90", Iron, 22);
        e.Line("M-18-262L18-250M-18-238L18-226M-18-214L18-202", Stone, 6);
        e.Rect(-96, -190, 192, 34, Iron, 6);
        e.Rect(-170, -110, 340, 40, Wood, 6);
        // The sheet comes after the table so that it lies on top and hangs over the front edge,
        // down to y 16.
        e.Fill("M-76-126H76Q96-60 110 16H-56Q-58-60-76-126Z", Paper);
        e.Line("M-40-96H60M-34-66H10M-30-42H14M-26-18H80M40-66H70V-42H44Z", Iron, 8);
    }

    static void Books(Easel e)
    {
        Footing(e, 150);
        // Painted from the bottom up. Each book sits 48 higher and is 6% smaller than the last:
        // the fifth is at y -192 with size .76, so the pile ends near -232.
        for (var i = 0; i < 5; i++)
            e.At(e.Any(-22, 22), -i * 48, 1 - i * .06f, e.Any(-3, 3), () =>
            {
                e.Rect(-124, -52, 248, 52, e.OneOf(Bindings).Light(.15f), 10);
                // The pages start 24 to the right of the cover's left edge, which leaves that
                // strip visible as the spine.
                e.Rect(-100, -42, 224, 32, Paper, 6);
                e.Line("M-84-31H118M-84-21H118", Crease.Deep(.1f), 2);
            });
    }

    static void Tome(Easel e)
    {
        Footing(e, 250);
        // Only the right half is described. The mirrored half repeats the lines of writing as
        // well, so anything that should appear once belongs after this block, like the ribbon.
        e.Mirrored(() =>
        {
            e.Fill("M0 4L256-14V-290L0-262Z", 0xFF9C4858);
            e.Fill("M0-14Q110-60 236-34V-310Q110-336 0-276Z", Paper);
            e.Fill("M0-14L30-26V-290L0-276Z", Shade);
            e.Line("M52-250Q130-280 204-266M52-204Q130-234 204-220M52-158Q130-188 204-174M52-112Q100-132 150-132", Haze, 8);
        });
        e.Fill("M-12-280H14V40L1 24L-12 40Z", Red);
    }

    static void Blackboard(Easel e)
    {
        e.Line("M-130 0L-90-340M130 0L90-340", Bark, 15);
        // The board is inset by 16 on each side, so this rectangle stays visible as an even frame.
        // Resize the two together.
        e.Rect(-180, -320, 360, 220, Wood, 10);
        e.Rect(-164, -304, 328, 188, 0xFF2C6050, 4);
        e.Shining(() =>
            e.Line("M-116-244C-116-286-50-286-54-244Q-58-222-84-208V-186M-84-156V-154M0-260H120M0-212H90M0-164H110", Paper, 10)
        );
    }

    static void Umbrellas(Easel e)
    {
        // The two small ones come first, so the large middle one overlaps them and seems nearest.
        foreach (var (x, size, turn, color) in new[] { (-130, .75f, -14, Cloths[1]), (140, .65f, 16, Cloths[2]), (0, 1.1f, 2, Cloths[4]) })
            e.At(x, 0, size, turn, () =>
            {
                e.Line("M0 0V-300", Crease, 16);
                e.Solid("M-160-200Q-110-290 0-310Q110-290 160-200Q0-170-160-200Z", color);
                e.Line("M0-308L-96-192M0-308L-32-186M0-308L32-186M0-308L96-192M-100-262Q0-236 100-262", Paper.Fade(.6f), 4);
            });
    }

    static void Chests(Easel e)
    {
        Footing(e, 220);
        // The third chest has to come last: it stands at y -128, 2 units into the lids that end at
        // -130, and bridges the gap between the lower two.
        foreach (var (x, y) in new[] { (-104, 0), (104, 0), (0, -128) })
            e.At(x, y, 1, () =>
            {
                e.Solid("M-94 0V-84Q-94-130-50-130H50Q94-130 94-84V0Z", e.OneOf(Bindings).Light(.15f));
                e.Line("M-90-74H90M-58-126V-4M58-126V-4", Gold, 10);
                e.Rect(-15, -90, 30, 40, Gold, 8);
                e.Dot(0, -70, 6, Plum);
            });
    }

    static void Signpost(Easel e)
    {
        Footing(e, 70);
        e.Line("M0 0V-320", Bark, 22);
        // The board points right when level. A turn of 186 is a half turn plus 6 degrees, which
        // makes the middle one point left with a slight tilt.
        foreach (var (y, turn, color) in new[] { (-280, -6, Paper), (-200, 186, Cloths[1].Light(.4f)), (-120, 5, Cloths[0].Light(.4f)) })
            e.At(0, y, 1, turn, () =>
            {
                e.Fill("M-70-30H110L150 0L110 30H-70Z", color);
                e.Line("M-40 0Q-25-16-10 0T20 0T50 0T80 0", Bark, 6);
            });
    }

    /// <summary>
    /// Shared by several pictures that differ in their colors: clay is the vessel, whose rim is a
    /// lighter shade of it, and brew is the content. The shadow is part of it, so it moves and
    /// shrinks with the pot.
    /// </summary>
    static void Pot(Easel e, SKColor clay, SKColor brew)
    {
        Footing(e, 150);
        e.Solid("M-90 0C-190-70-160-190-104-220H104C160-190 190-70 90 0Z", clay);
        e.Rect(-124, -246, 248, 40, clay.Light(.2f), 20);
        e.Line("M30-250L110-370", Wood, 18);
        // Comes after the rim and the handle, so that it runs down over the one and hides the foot
        // of the other at (30, -250).
        e.Fill("M-110-240Q0-280 110-240V-200Q90-170 74-206Q50-216 44-170Q24-130 8-172Q0-214-30-204Q-50-160-70-204Q-100-190-110-240Z", brew);
    }

    static void Cauldron(Easel e)
    {
        // Raised by 40 to make room for the logs and the fire, which are painted afterwards and so
        // burn in front of the pot.
        e.At(0, -40, 1, () => Pot(e, Iron, Paper));
        e.Line("M-50-320Q-80-350-50-380T-56-430M10-330Q-14-356 10-384", White.Fade(.5f), 16);
        e.Line("M-110 0L110-16M-110-16L110 0", Bark, 20);
        e.Halo(0, -40, 190);
        e.Shining(() => e.Fill("M-80-10Q-100-50-62-86Q-56-50-34-50Q-30-96 4-116Q8-66 36-54Q52-66 60-90Q104-44 80-10Z", 0xFFFFA03C));
    }

    /// <summary>
    /// A plain figure about 266 high: the head is an arc of radius 62 whose center is near y -204.
    /// Callers that put something on or under it depend on that height. It has no shadow of its
    /// own.
    /// </summary>
    static void Effigy(Easel e, SKColor color)
    {
        e.Solid("M-74 0Q-70-120-30-150A62 62 0 1 1 30-150Q70-120 74 0Z", color);
        e.Line("M-34-210H-14M14-210H34M-14-176H14M-44-90Q0-56 44-90", color.Deep(.4f), 6);
    }

    static void Waxdoll(Easel e)
    {
        e.Oval(0, 0, 170, 22, Wax);
        e.At(0, 0, 1.2f, () => Effigy(e, Paper));
        // At size 1.2 the head ends near y -319, so a candle at -306 starts a little below the
        // crown instead of floating above it.
        e.At(0, -306, 1.4f, () => Candle(e, 24));
    }

    static void Statues(Easel e)
    {
        foreach (var (x, size) in new[] { (-180, .7f), (180, .7f), (0, 1) })
            e.At(x, 0, size, () =>
            {
                e.At(0, -90, 1, () => Effigy(e, Stone));
                // The plinth reaches y -96 and the figure stands at -90. Painting the plinth
                // second hides those 6 units of its foot.
                e.Solid("M-100 0V-24H-84V-76H-100V-96H100V-76H84V-24H100V0Z", Stone.Deep(.15f));
            });
    }

    static void Candelabra(Easel e)
    {
        Footing(e, 110);
        e.Line("M0-10V-270M-150-230Q-150-110 0-110Q150-110 150-230M-70 0Q0-50 70 0Z", 0xFFB8782C, 20);
        // These are the tips of the stem and the arms in the path above; change both together.
        foreach (var (x, y) in new[] { (-150, -230), (0, -270), (150, -230) })
            e.At(x, y, 1.5f, () =>
            {
                Candle(e, 66);
                // Painted after the candle, so the dish covers its foot.
                e.Rect(-28, -4, 56, 10, 0xFFB8782C, 5);
            });
    }

    static void Feast(Easel e)
    {
        Footing(e, 260);
        e.Line("M-200 0V-90M200 0V-90", Bark, 20);
        e.Solid("M-240-140H240L256-56Q192-30 128-56Q64-30 0-56Q-64-30-128-56Q-192-30-256-56Z", White);
        // Tiers are 50 high but only 48 apart, so no gap shows. The left edge moves in by 22 while
        // the width shrinks by 44, which keeps them centered: the third is 80 wide from x -40.
        for (var i = 0; i < 3; i++)
        {
            e.Rect(-84 + i * 22, -190 - i * 48, 168 - i * 44, 50, 0xFFF8B4C4, 10);
            e.Line(-76 + i * 22, -184 - i * 48, 76 - i * 22, -184 - i * 48, Paper, 16);
        }
        // The top icing is a 16 wide stroke at y -280, so it ends at -288, just where this dot of
        // radius 14 begins.
        e.Dot(0, -302, 14, Red);
        e.Fill("M-216-140A56 60 0 0 1-104-140Z", 0xFFC87840);
        e.Fill("M130-140V-200L146-220V-256H166V-220L182-200V-140Z", 0xFF8C54B4);
    }

    static void Picnic(Easel e)
    {
        // The cloth acts as the ground here, in place of a Footing, and reaches 44 below the
        // standing point.
        e.Fill("M-260 44L-190-24H190L260 44Z", 0xFFF49494);
        e.Line("M-212 0H212M-236 24H236M-110-22L-150 42M0-22V42M110-22L150 42", Paper.Fade(.7f), 8);
        e.Line("M-150-110C-150-240-10-240-10-110", Bark, 13);
        e.Solid("M-176-120H16L-4 0H-156Z", Wood);
        e.Line("M-166-80H6M-160-40H0", Bark.Fade(.4f), 5);
        foreach (var x in (ReadOnlySpan<float>)[80, 176])
            e.At(x, 10, 1, () =>
            {
                e.Solid("M-34 0Q-58-4-44-30L-14-80Q0-98 14-80L44-30Q58-4 34 0Z", Paper);
                e.Rect(-17, -36, 34, 36, 0xFF2C4C48, 3);
            });
    }

    static void Coins(Easel e)
    {
        // A solid heap behind the coins, so that gaps between them show dark gold and not the
        // landscape.
        e.Solid("M-230 0Q-120-70-50-270Q0-330 50-270Q120-70 230 0Z", GoldDeep);
        for (var row = 0; row < 6; row++)
        for (var i = 0; i < 6 - row; i++)
            e.At((i - (5 - row) / 2f) * 66, -22 - row * 52, 1, e.Any(-30, 30), () =>
            {
                e.Oval(0, 0, 35, 28, Gold.Light(e.Any(0, .35f)));
                e.Rect(-8, -7, 16, 14, GoldDeep, 2);
            });
    }

    static void Flock(Easel e)
    {
        // The smaller one stands higher and is painted first, so it reads as farther away.
        e.At(130, -10, 1.7f, () => Sheep(e));
        e.At(-60, 10, 2.4f, () => Sheep(e));
    }

    static void Postbox(Easel e)
    {
        Footing(e, 110);
        e.Line("M0 0V-130", Iron, 34);
        // Has to come before the red box, which covers it where they overlap, so the letter seems
        // to stick out from behind. The other two letters come later and lie in front.
        e.At(20, -212, 1.1f, 14, () => Letter(e));
        e.Solid("M-96-110V-260Q-96-330 0-330Q96-330 96-260V-110Z", Red);
        e.Rect(-62, -262, 124, 20, Plum, 10);
        e.At(0, -150, 1.2f, () => Letter(e));
        e.At(120, 4, 1, 16, () => Letter(e));
    }

    static void Snowman(Easel e)
    {
        Footing(e, 150);
        // The arms start inside the body's oval, which is painted over them and hides the inner
        // ends.
        e.Line("M-90-150L-190-110M90-150L186-120M-160-122L-176-148", Bark, 10);
        e.Solid(Shape.Oval(0, -96, 130, 104), White);
        // Face, scarf and hat share the head's tilt of 12 degrees, so their coordinates are
        // relative to the head's center and not to the ground.
        e.At(10, -240, 1, 12, () =>
        {
            e.Solid(Shape.Oval(0, 0, 86, 74), White);
            e.Line("M-46-4Q-32 8-18-4M18-4Q32 8 46-4M-8 32H8", Plum, 7);
            e.Line("M-66 58Q0 88 66 58M44 70L60 126", 0xFF58B890, 24);
            e.Solid("M-54-54L-40-130H40L54-54Z", Blue);
        });
    }

    static void Safe(Easel e)
    {
        Footing(e, 170);
        // The feet reach up to y -30 and the box down to -20, so the box covers their tops.
        e.Mirrored(() => e.Rect(70, -30, 50, 32, Plum, 8));
        e.Solid(Shape.Round(new(-140, -290, 140, -20), 26), 0xFF7478A8);
        e.Line("M-108-258H104V-52H-108Z", Plum.Fade(.4f), 6);
        e.Dot(0, -156, 56, Gold);
        e.Line("M0-196V-116M-35-176L35-136M-35-136L35-176", Bark, 9);
    }

    /// <summary>A snoring hill of snow.</summary>
    static void Sleeper(Easel e)
    {
        // The spikes come before the hill, which hides their lower edge.
        e.Fill("M-190-150L-170-240L-110-200L-70-290L-10-230L50-300L90-210L160-240L170-140Z", 0xFF9CBCE8);
        e.Solid("M-320 0C-260-300 220-320 320 0Z", 0xFFF0F6FF);
        e.Line("M-190-84Q-160-58-130-84M-84-90Q-54-64-24-90", 0xFF7484BC, 9);
        // Three letters that grow from 30 to 44 to 60 wide as they rise, the last one up to y
        // -420, close to the height limit.
        e.Line("M-250-230H-220L-250-198H-220M-210-330H-166L-210-284H-166M-130-420H-70L-130-356H-70", 0xFF6C7CC4, 9);
    }

    static void Ladder(Easel e)
    {
        e.Line("M-70 0L10-400M20 0L80-400", Wood, 13);
        for (var i = 1; i < 8; i++)
            e.Line(-70 + i * 10, -i * 50, 20 + i * 7.5f, -i * 50, Wood, 10);
        e.At(130, 6, .4f, () => Pot(e, Blue, Paper));
        e.At(46, -396, 1.2f, () => FallenStar(e));
    }

    static void Throne(Easel e) =>
        e.Shining(() =>
        {
            e.Rect(-220, -30, 440, 34, 0xFFB8B0D8, 4);
            e.Rect(-160, -60, 320, 32, 0xFFD4CCEC, 4);
            // The back starts where the upper step ends, at y -60, and the seat panel and arms are
            // laid over it in turn.
            e.Solid("M-90-60V-390L-46-346L0-420L46-346L90-390V-60Z", White);
            e.Rect(-58, -316, 116, 170, 0xFFD8D0EC, 14);
            e.Line("M-108-70V-190M108-70V-190M-100-140H100", 0xFFECE6F8, 32);
        });

    static void Telescope(Easel e)
    {
        e.Line("M0-170L-90 0M0-170L90 0M0-170V6", Bark, 13);
        // The tube is drawn level around its pivot and tilted as a whole. It is about 34 thick to
        // either side there, enough to cover the tip of the tripod 26 below.
        e.At(0, -196, 1, -32, () =>
        {
            e.Rect(-170, -15, 80, 30, Iron, 6);
            e.Shining(() => e.Solid("M-110-28L150-42V42L-110 28Z", 0xFFE0AC54));
            e.Rect(140, -52, 44, 104, Iron, 10);
        });
    }

    static void Clock(Easel e)
    {
        Footing(e, 100);
        e.Solid("M-70 0V-24H-40V-250H40V-24H70V0Z", Bark);
        e.Dot(0, -300, 102, Bark);
        e.Shining(() => e.Dot(0, -300, 84, Paper));
        // Both hands start at the center of the face, (0, -300), and share one path with the hour
        // marks, so moving the face means moving this path and both dots.
        e.Line("M0-300V-362M0-300L-26-340M0-232V-226M-72-300H-66M66-300H72", Plum, 9);
    }

    static void Drum(Easel e)
    {
        Footing(e, 190);
        e.Line("M-130 0L90-170M130 0L-90-170M-140-4H140", Bark, 24);
        e.Solid("M-40-356H70C190-340 190-100 70-84H-40Z", 0xFFB85444);
        // The near rim spans y -360 to -80 and so covers the straight left edge of the body, which
        // runs from -356 to -84.
        e.Oval(-40, -220, 116, 140, Plum);
        e.Shining(() => e.Oval(-44, -220, 100, 124, Crease));
        e.At(-44, -220, 1.9f, () => e.Fill(Star, Dusk));
        e.Line("M-210-10L-170-150M-180-6L-130-120", Sand, 14);
    }

    static void Banners(Easel e)
    {
        // The poles are at x -160, -30 and 100; they are not centered because each cloth hangs to
        // the right of its pole. The callback reads i when it runs, so it has to run before the
        // loop moves on: afterwards i is 3 and the colors would be wrong.
        for (var i = 0; i < 3; i++)
            e.At(i * 130 - 160, 0, i == 1 ? 1.1f : .9f, () =>
            {
                e.Fill("M4-350H86V-100L45-126L4-100Z", Cloths[i + 1]);
                e.Line("M0 0V-370M0-350H90", Bark, 8);
                e.Dot(45, -290, 23, Paper);
                e.Line("M45-240V-160", Paper, 10);
            });
    }

    static void GreatLantern(Easel e)
    {
        Footing(e, 150);
        e.Line("M-130 0V-380H40V-350M-130-310L-60-380", Bark, 20);
        // Placed at the end of the cord, x 40, so the two have to move together.
        e.At(40, -360, 3.4f, () => Lantern(e, Red));
    }

    static void Apples(Easel e)
    {
        Footing(e, 170);
        // The sticks turn by 17 degrees for each step from the middle, -34 to 34, which fans them
        // out of the bucket.
        for (var i = -2; i <= 2; i++)
            e.At(i * 34, -80, 1, i * 17, () =>
            {
                e.Line("M0 0V-170", Crease, 9);
                e.Shining(() => e.Solid("M0-220C50-250 70-150 0-140C-70-150-50-250 0-220Z", 0xFFF04454));
                e.Shining(() => e.Line("M-28-196Q-28-212-16-214", White, 6));
            });
        // Last, so that the bucket hides the feet of the sticks at y -80.
        e.Solid("M-130 0L-146-100H146L130 0Z", Wood);
    }

    static void Tub(Easel e)
    {
        e.Solid("M-230-90L-210 0Q0 44 210 0L230-90Z", Wood);
        e.Oval(0, -90, 230, 56, Bark);
        e.Shining(() => e.Oval(0, -88, 212, 44, 0xFF74C4EC));
        for (var i = 0; i < 3; i++)
        {
            // The remainder binds before the product, so the heights are -92, -76 and -92. The
            // stars alternate the other way, -76, -98 and -76, and sit at other x positions, which
            // keeps the two kinds from lining up.
            e.At(i * 130 - 150, -92 + i % 2 * 16, 1, () => e.Shining(() => e.Fill("M-26 0Q0-20 18-3L34-13V13L18 3Q0 20-26 0Z", Red)));
            e.At(i * 110 - 80, -76 - i % 2 * 22, .7f, () => FallenStar(e));
        }
        e.Line("M190-110L236-200", Red, 10);
        e.Dot(254, -234, 44, Red);
        e.Dot(254, -234, 35, Paper);
    }

    static void Hoops(Easel e)
    {
        Footing(e, 230);
        for (var i = -1; i <= 1; i++)
        {
            e.Line(i * 150, 0, i * 150, i == 0 ? -240 : -160, Paper, 20);
            // The ring hangs lower on the left: y -30, -52 and -74 from left to right.
            e.Shining(() => e.Line(Shape.Oval(i * 150, -30 - (i + 1) * 22, 60, 18), Cloths[i + 1], 13));
        }
        // This ring is moved and tilted as a shape, not through the easel. It is in the air, above
        // the middle post that ends at y -240.
        e.Shining(() => e.Line(Shape.Oval(0, 0, 60, 26).At(60, -320, 1, -24), Cloths[3], 13));
    }

    static void Pencils(Easel e)
    {
        // Painted from left to right, the outer two at 78% and leaning outward by 7 degrees.
        for (var i = -1; i <= 1; i++)
            e.At(i * 100, 0, i == 0 ? 1 : .78f, i * 7, () =>
            {
                e.Rect(-36, -310, 72, 310, Cloths[i + 1]);
                e.Line("M-12-306V-4M12-306V-4", Night.Fade(.3f), 3);
                e.Fill("M-36-310L0-410L36-310Z", Sand);
                e.Line("M-8-384L0-406L8-384ZM0-400V-384", Plum, 9);
            });
    }

    static void Eraser(Easel e)
    {
        e.Line("M-250 4Q-230-22-210 0M-190 14Q-170-10-150 12M190 6Q210-18 230 4", Haze, 9);
        e.At(0, -130, 1, -28, () =>
        {
            e.Rect(-170, -74, 340, 148, 0xFFF8C8D0, 34);
            // The sleeve is 160 high against 148 for the rubber and passes its right end by 10, so
            // it seems wrapped around it. Only the left end stays bare.
            e.Rect(-50, -80, 230, 160, 0xFF58B890, 8);
            e.At(66, 0, 1.5f, () => e.Fill(Star, Paper));
        });
    }

    static void Wastepaper(Easel e)
    {
        // Listed from the bottom row up, so that higher balls overlap lower ones. The outline is
        // 60 to 64 from its center in nearly every direction, so any turn fits the pile, and the
        // top one stays near y -420.
        foreach (var (x, y) in new[] { (-110, -56), (110, -56), (0, -60), (-56, -156), (60, -160), (0, -256), (10, -356) })
            e.At(x, y, 1, e.Any(0, 360), () =>
            {
                e.Solid("M-60-14L-38-50L4-62L46-44L62 0L44 46L-4 60L-48 40Z", Paper);
                e.Line("M-38-48L-10-14L44-42M-10-14L-20 22L-46 38M-20 22L24 14L42 44", Haze.Fade(.6f), 3);
            });
    }

    static void Inkwell(Easel e)
    {
        Footing(e, 150);
        // The quill comes before the bottle, whose neck spans y -184 to -144 and hides the tip at
        // -170.
        e.Solid("M10-170C20-300 90-390 200-420C190-310 120-230 10-170Z", White);
        e.Line("M0-150Q60-290 170-392", Haze, 6);
        e.Solid("M-120 0V-100Q-120-136-50-144V-184H50V-144Q120-136 120-100V0Z", 0xFF4C5CB4);
        e.Rect(-70, -100, 140, 70, Paper, 8);
    }
}
