/*
 * Holds the painters for things that can be spread over any place, each under a word and with the
 * depth at which it belongs. A caller asks Of for one depth at a time and runs the painters it
 * returns between the other layers of the picture. Most entries hand a painter for a single piece,
 * drawn around (0, 0), to a helper that scatters it: Aloft in the air, Afloat on the water, Around
 * and Spill on the floor, Garland on strings. The others, such as Pier and Road, place themselves
 * by Horizon, Ground and Focus.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

/// <summary>Things that are spread over a whole place, by word: weather, and what is in the sky, on the water and on the floor.</summary>
static class Trimmings
{
    /// <summary>
    /// The depth decides in which call to Of an entry turns up; the order of the entries here has
    /// no effect on the painting.
    /// </summary>
    public static readonly Dictionary<string, (Depth Depth, Action<Easel> Paint)> All = new()
    {
        ["peeled"] = (Depth.Sky, static e =>
            e.Strew(10, e.Horizon * .14f, e.Horizon * .76f, e.Horizon / 520 + .3f, .45f, () => Patch(e), 22)
        ),
        ["starfall"] = (Depth.Sky, static e => e.Strew(8, e.Horizon * .2f, e.Horizon * .8f, 1.1f, .6f, () => Comet(e))),
        ["constellations"] = (Depth.Sky, static e => e.Strew(5, e.Horizon * .2f, e.Horizon * .65f, 1.3f, .9f, () => Constellation(e), 80)),
        ["fireworks"] = (Depth.Sky, static e => e.Strew(5, e.Horizon * .2f, e.Horizon * .5f, 1.3f, .8f, () => Firework(e))),
        ["rainbow"] = (Depth.Sky, Rainbow),
        ["lightning"] = (Depth.Sky, static e =>
            e.Strew(3, 0, 1, e.Horizon / 260, e.Horizon / 330, () =>
                e.Shining(() => e.Fill("M0 0H50L14 100H48L-30 270L-6 140H-40Z", 0xFFFFF0A0))
            )
        ),
        ["curl"] = (Depth.Sky, Curl),
        ["peaks"] = (Depth.Distance, Peaks),
        ["cove"] = (Depth.Water, Cove),
        ["letters"] = (Depth.Water, static e => Afloat(e, 13, () => Letter(e))),
        ["leafboats"] = (Depth.Water, static e => Afloat(e, 6, () => LeafBoat(e))),
        ["whirl"] = (Depth.Water, Whirl),
        ["pier"] = (Depth.Floor, Pier),
        ["road"] = (Depth.Floor, Road),
        ["ring"] = (Depth.Floor, static e => Circle(e, Bark.Fade(.4f))),
        ["flowers"] = (Depth.Floor, static e => Around(e, 60, () => Flower(e))),
        ["stars"] = (Depth.Floor, static e => Around(e, 14, () => FallenStar(e))),
        ["candles"] = (Depth.Floor, static e => Around(e, 22, () => Candle(e, e.Any(30, 90)))),
        ["keys"] = (Depth.Floor, static e => Around(e, 12, () => e.Line("M-14-20A14 14 0 1 0-14-19ZM-14-20H36V-6M22-20V-8", GoldDeep, 7))),
        ["stickers"] = (Depth.Floor, static e => Around(e, 26, () => Seal(e))),
        ["footprints"] = (Depth.Floor, Footprints),
        ["puddles"] = (Depth.Floor, static e => Spill(e, () => 0x9078B8E8)),
        ["ink"] = (Depth.Floor, static e => Spill(e, () => e.OneOf(Cloths).Deep(.1f).Fade(.8f))),
        ["glue"] = (Depth.Floor, static e => Spill(e, () => 0xD8FFFFFF)),
        ["shadows"] = (Depth.Floor, static e => e.Row(130, (x, _) => e.At(x, e.Ground + 24, e.Size * e.Any(.8f, 1.2f), () => Shadow(e)))),
        ["lanterns"] = (Depth.Air, static e => Garland(e, 5, () => Lantern(e, e.OneOf(Red, Red, 0xFFFFB04C, 0xFFFFE4B8)))),
        ["bunting"] = (Depth.Air, static e => Garland(e, 8, () => e.Fill("M-28 0H28L0 66Z", e.OneOf(Cloths)))),
        ["jellyfish"] = (Depth.Air, static e => Aloft(e, 7, () => Jellyfish(e))),
        ["bees"] = (Depth.Air, static e => Aloft(e, 8, () => Bee(e))),
        ["pages"] = (Depth.Air, static e => Aloft(e, 12, () => Page(e), 50)),
        ["bookmarks"] = (Depth.Air, static e => Aloft(e, 12, () => e.At(0, -50, .8f, () => Bookmark(e, 0)), 80)),
        ["fireflies"] = (Depth.Air, static e => Aloft(e, 26, () => e.Glow(0, 0, 26, 0xFFF0FF9C))),
        ["rain"] = (Depth.Weather, static e =>
            e.Strew(200, 0, Easel.Height, .8f, 1.3f, () => e.Shining(() => e.Line(0, 0, -12, 52, 0xB0F0F6FF, 3.5f)))
        ),
        ["snowfall"] = (Depth.Weather, static e => Flakes(e, White)),
        ["pollen"] = (Depth.Weather, static e => Flakes(e, 0xFFFFF488)),
    };

    /// <summary>
    /// Keeps the order of the land's Things, so of two trimmings at one depth the later word is
    /// painted on top. Words without an entry are skipped, as Things also names what isn't a
    /// trimming. The query is lazy and runs again on each enumeration.
    /// </summary>
    public static IEnumerable<(string Word, Action<Easel> Paint)> Of(Land land, Depth depth) =>
        land
            .Things.Where(word => All.TryGetValue(word, out var trimming) && trimming.Depth == depth)
            .Select(static word => (word, All[word].Paint));

    static void Flakes(Easel e, SKColor color) =>
        e.Strew(90, 0, Easel.Height, .8f, 1.2f, () => e.Shining(() => e.Dot(0, 0, e.Any(3, 9), color.Fade(.85f))));

    /// <summary>
    /// Unlike on the floor, the scale shrinks downwards, from 1.25 to .8, since what hangs lower in
    /// the air is closer to the horizon. The parameter turn limits the random tilt; loose pages and
    /// bookmarks pass more than the default.
    /// </summary>
    static void Aloft(Easel e, int count, Action paint, float turn = 14) =>
        e.Strew(count, e.Ground * .2f, e.Ground * .82f, 1.25f, .8f, paint, turn);

    static void Afloat(Easel e, int count, Action paint) => e.Strew(count, e.Horizon + 50, e.Ground - 36, .6f, 1.3f, () =>
        {
            // The ripple is painted first and outside the tilted part, so it stays level under a
            // thing that leans by up to 12 degrees.
            e.Oval(0, 0, 62, 10, White.Fade(.5f));
            e.At(0, 0, 1, e.Any(-12, 12), paint);
        });

    /// <summary>Scatters things along the far and near edges of the floor, and leaves the middle to the figures.</summary>
    static void Around(Easel e, int count, Action paint)
    {
        // Integer arithmetic: the product has to come before the division, as 2 / 3 alone would be
        // 0. Both shares round down, so a count of 14 gives 9 far and 4 near, 13 in all.
        e.Strew(count * 2 / 3, e.Down(.03f), e.Down(.18f), .8f, 1.1f, paint);
        e.Strew(count / 3, e.Down(.92f), Easel.Height + 10, 1.5f, 1.8f, paint);
    }

    /// <summary>
    /// The colour is a function and is called once per puddle, so ink can pick another cloth colour
    /// for each blot.
    /// </summary>
    static void Spill(Easel e, Func<SKColor> color) => e.Strew(8, e.Down(.14f), e.Down(.95f), .8f, 1.5f, () =>
        {
            e.Fill("M-80 0C-90-18-40-14-24-20C10-30 30-14 62-14C100-10 84 10 50 10C30 26-20 20-34 12C-56 14-76 10-80 0Z", color());
            e.Line("M-34-8Q-14-16 8-13", White.Fade(.6f), 4);
        });

    /// <summary>
    /// The strings are 640 wide and repeat every 640, so their ends meet. The parameter each is the
    /// number of things on one string.
    /// </summary>
    static void Garland(Easel e, int each, Action paint) => e.Row(640, (x, _) => e.At(x, e.Ground * .1f, 1, () =>
            {
                e.Line("M-320 0Q0 150 320 0", Plum, 4);
                for (var i = 0; i < each; i++)
                {
                    var t = (i + .5f) / each;
                    // The point at t on the string's own curve: a control point 150 down gives a
                    // sag of 2t(1 - t) × 150. With 5 things the first has t = .1 and hangs at x
                    // -256, y 27 with a turn of 6.4, and the middle one at 0, 75 and upright. If
                    // the path changes, this must follow.
                    e.At(t * 640 - 320, 300 * t * (1 - t), 1, (.5f - t) * 16, paint);
                }
            }));

    static void Comet(Easel e) =>
        e.Shining(() =>
        {
            e.Fill("M-10-14L190-130L14 12Z", 0x50FFE9A6);
            e.Fill(Star, Gold);
        });

    static void Constellation(Easel e) =>
        e.Shining(() =>
        {
            var from = new SKPoint(-130, 0);
            for (var i = 0; i < 5; i++)
            {
                var to = new SKPoint(from.X + e.Any(36, 70), e.Any(-56, 56));
                // The starting point has no star of its own, so the first pass draws no line to
                // it. The later lines link five stars, each 36 to 70 to the right of the last.
                if (i > 0)
                    e.Line(from.X, from.Y, to.X, to.Y, Paper.Fade(.4f), 2.5f);
                e.At(to.X, to.Y, e.Any(.3f, .55f), () => e.Fill(Star, Gold.Light(.4f)));
                from = to;
            }
        });

    static void Firework(Easel e) =>
        e.Shining(() =>
        {
            // Drawn once before the loop, so that all rays of one firework share a colour.
            var color = e.OneOf(Cloths).Light(.35f);
            // Sixteen rays, 22.5 degrees apart, close the full circle. Every other ray is scaled
            // to .78.
            for (var i = 0; i < 16; i++)
                e.At(0, 0, 1 - i % 2 * .22f, i * 22.5f, () => e.Line("M0 26V70M0 88V92", color, 6));
        });

    static void Rainbow(Easel e)
    {
        // The radius shrinks by 24 per colour, which is also the line's width, so the bands touch.
        // The centre lies half a Horizon below the horizon, and the outer arc peaks at 1.5 - 1.3 =
        // .2 of Horizon from the top.
        foreach (var (i, color) in Rarity.UR.Foil().Index())
            e.Line(Shape.Circle(e.Width / 2, e.Horizon * 1.5f, e.Horizon * 1.3f - i * 24), color.Fade(.8f), 24);
    }

    /// <summary>The sky is peeling off at the horizon, and shows the night behind it.</summary>
    static void Curl(Easel e) =>
        e.At(e.Width / 2, e.Horizon + 2, 1, () => e.Shining(() => e.Mirrored(() => e.At(-e.Width / 2, 0, e.Horizon / 250, () =>
                    {
                        // The outer move goes to the middle of the horizon and the inner one back
                        // to the left edge, so that mirroring puts a peeled corner on each side.
                        // Night and its stars come first, and the paper flap then folds over them.
                        e.Fill("M-4 0V-200L330 0Z", Night);
                        foreach (var (x, y) in new[] { (34, -110), (60, -40), (150, -36) })
                            e.At(x, y, .5f, () => e.Fill(Star, Gold));
                        e.Solid("M-4-200Q130-170 250-226Q250-100 330 0Z", Paper);
                    }))));

    static void Peaks(Easel e) =>
        e.Far(.2f, () => e.Row(520, (x, _) => e.At(x + e.Any(-90, 90), e.Ground, e.Ground / 600 * e.Any(.75f, 1.1f), () =>
                {
                    e.Solid("M-400 0L-40-450Q0-490 40-450L400 0Z", 0xFF94A8D8);
                    // The cap repeats the rounded summit of the mountain, and its lower corners at
                    // (±160, -300) lie exactly on the flanks. A change to one path needs the same
                    // change to the other.
                    e.Fill("M-160-300L-40-450Q0-490 40-450L160-300L90-326L50-270L-10-330L-70-280L-100-322Z", White);
                })));

    static void Cove(Easel e) => e.AtEdges(e.Ground, () => e.At(0, 0, e.Ground / 600, () =>
            {
                e.Solid("M-20 20V-480L150-470L250-400L290-290L400-240L470-130L380-100L300 20Z", 0xFFA494B0);
                e.Fill("M-20-500Q170-520 266-396Q200-420 160-400Q80-440-20-410Z", 0xFF6CB880);
                e.Line("M20-320L200-300M120-200L340-180M10-90L220-100", Shade, 8);
            }));

    static void Whirl(Easel e)
    {
        // The whirl is centred halfway between horizon and Ground, and its height follows the
        // visible depth of water.
        var (y, high) = ((e.Horizon + e.Ground) / 2, (e.Ground - e.Horizon) * .42f);
        // The largest oval goes first and each next one lies inside it, at 1, .84, .68 and so on
        // down to .2. Odd ones are dark and shifted by 30, which makes the rings look like a
        // spiral.
        for (var i = 0; i < 6; i++)
            e.Oval(
                e.Width / 2 + i % 2 * 30,
                y + i * 4,
                560 * (1 - i * .16f),
                high * (1 - i * .16f),
                i % 2 == 0 ? 0xFFD4F0FA : new SKColor(0xFF3080C4).Deep(i * .12f)
            );
    }

    static void LeafBoat(Easel e)
    {
        e.Fill("M-96-52Q-50-18 0-22Q50-18 96-52Q70 4 0 4Q-70 4-96-52Z", 0xFF54B45C);
        e.Line("M-74-30Q0 4 74-30M0-22V-104", 0xFF2C7C48, 4);
        e.Fill("M2-104L52-84L2-62Z", e.OneOf(Cloths));
    }

    /// <summary>The figures stand on the planks, and a jetty runs on into the water.</summary>
    static void Pier(Easel e)
    {
        // The jetty takes the half of the picture away from the focus, so it doesn't run into what
        // stands there.
        var x = e.Focus < e.Width / 2 ? e.Width * .6f : e.Width * .4f;
        e.At(x, e.Ground - 20, (e.Ground - e.Horizon) / 300, () =>
        {
            e.Mirrored(() => e.Line("M50-150V-206M84-76V-150M126 10V-84", Bark, 16));
            e.Fill("M-130 20L-44-176H44L130 20Z", Wood.Light(.2f));
            e.Line("M-52-154H52M-64-128H64M-78-96H78M-94-60H94M-112-18H112", Bark.Fade(.4f), 3);
        });
        // The posts reach down to Ground - 14 while the deck starts at Ground - 34, so the deck
        // has to be painted after them to cover their feet, and those of the jetty.
        e.Row(330, (post, _) =>
        {
            e.Rect(post - 18, e.Ground - 104, 36, 90, Bark, 10);
            e.Line(post - 18, e.Ground - 72, post + 18, e.Ground - 68, Crease, 9);
        });
        e.Wash(e.Ground - 34, Easel.Height + 2, Wood.Light(.3f), Wood);
        // Planks widen by 16 % towards the viewer: 26, about 30, about 35. As the tuple is
        // evaluated first, y advances by the width of the plank just painted.
        for (var (y, high) = (e.Ground - 34, 26f); y < Easel.Height; (y, high) = (y + high, high * 1.16f))
        {
            e.Line(0, y, e.Width, y, Bark.Fade(.4f), 3);
            // Each plank starts its joints at a random x, so they don't line up from one plank to
            // the next.
            for (var joint = e.Any(0, 500); joint < e.Width; joint += e.Any(420, 700))
                e.Line(joint, y, joint, y + high, Bark.Fade(.3f), 3);
        }
    }

    static void Road(Easel e)
    {
        var (top, middle) = (e.Ground + 2, e.Width / 2);
        using var road = Shape.Make(b =>
        {
            // Runs down the left side, along the bottom and back up the right side. The road is 80
            // wide at the far end and 750 at the bottom, and its bends come from the control
            // points.
            b.MoveTo(middle - 40, top);
            b.CubicTo(middle + 110, e.Down(.3f), middle - 330, e.Down(.5f), middle - 420, Easel.Height);
            b.LineTo(middle + 330, Easel.Height);
            b.CubicTo(middle + 150, e.Down(.6f), middle + 330, e.Down(.26f), middle + 40, top);
        });
        // The edge is stroked before the fill, which covers its inner half and leaves 7 units
        // outside.
        e.Line(road, Bark.Fade(.3f), 14);
        e.Shining(() => e.Fill(road, e.Light.IsDark ? 0xFFB4A4C4 : 0xFFFFF6E0));
    }

    /// <summary>Footprints that cross the floor and continue into the sky.</summary>
    static void Footprints(Easel e)
    {
        // Height, size and stride shrink together: y goes from 1050 through 510 at the eleventh
        // print to about 161 at the last, and the scale from 1.3 to .54. The term with i % 2 sets
        // left and right feet apart, by less and less. The heights are fixed units and don't
        // follow Ground.
        for (var i = 0; i < 20; i++)
            e.At(
                e.Width * (.36f + i * .012f) + MathF.Sin(i * .4f) * 110 + i % 2 * (70 - i * 2),
                1050 - i * (62 - i * .8f),
                1.3f - i * .04f,
                14,
                () => e.Fill("M-14-4Q-22-40 0-42Q22-40 14-4ZM-13 4H13Q14 22 0 22Q-14 22-13 4Z", 0xA08498CC)
            );
    }

    static void Seal(Easel e)
    {
        // The shape is drawn at random once and used twice, so the white border fits the seal. The
        // cast drops the fraction of the draw.
        var shape = Shape.Star(0, -22, 28, (int)e.Any(4, 9), e.Any(.55f, .85f));
        e.Line(shape, White, 9);
        e.Fill(shape, e.OneOf(Cloths));
    }

    static void Shadow(Easel e)
    {
        // In a sketch the figure is solid; in any other light it lets the floor show through.
        e.Fill("M-38 0Q-40-84-18-98A32 32 0 1 1 18-98Q40-84 38 0Z", e.Light.IsSketch ? Night : Night.Fade(.55f));
        e.Shining(() => e.Line("M-14-128V-120M6-128V-120", Paper.Fade(.8f), 6));
    }

    static void Jellyfish(Easel e) =>
        e.Shining(() =>
        {
            // One draw for bell and tentacles, so that both have the same translucent colour.
            var color = e.OneOf(0xB0FFC4E4, 0xB0D4C4FF, 0xB0C4F0FF);
            e.Fill("M-52 0C-56-70 56-70 52 0Q38 12 26 0Q12 12 0 0Q-12 12-26 0Q-38 12-52 0Z", color);
            e.Line("M-28 14Q-42 40-28 60T-30 96M0 14Q-12 46 0 70T0 116M28 14Q16 40 28 60T26 96", color, 6);
        });

    static void Bee(Easel e)
    {
        e.Line("M34 4Q60 20 78 6M92-2Q104-12 120-6", Bark.Fade(.4f), 3);
        // The wings come before the body, which covers their roots, and the stripes come last.
        e.Fill("M0-12C-30-50 4-52 2-14C16-52 40-36 6-10Z", White.Fade(.9f));
        e.Oval(0, 0, 26, 18, Gold);
        e.Line("M0-14V14M13-11V11M-15-3V-2", Plum, 6);
    }
}
