/*
 * Draws props from a few Easel calls, painted from back to front so that later shapes hide the
 * ends of earlier ones. Callers choose place and scale with Easel.At; Circle instead takes its
 * place from the easel's Width and Ground. Larger props are built from smaller ones, as Lamp is
 * from Lantern, BookTree from Spine and Bookmark, and CombHeap from Comb. Variety comes from Any
 * and OneOf on the easel. The static paths and colour arrays are shared between calls, so nothing
 * may change or dispose them.
 */
namespace Tarvo.Art;

/// <summary>Small things for settings, maps and landmarks. Each is about 100 units high and stands on (0, 0), or hangs from it.</summary>
static class Props
{
    /// <summary>
    /// Shade is translucent, so it darkens what is already there. Under a prop it must come first,
    /// as in Tree; on a wall it must come after the wall, as in House.
    /// </summary>
    public static readonly SKColor Wood = new(0xFFC8925E),
        Bark = new(0xFF8A5A48),
        Stone = new(0xFFB4AEC6),
        Leaf = new(0xFF4CAE7A),
        Sand = new(0xFFF8E4B4),
        Wax = new(0xFFFFEDBC),
        Honey = new(0xFFF6B032),
        Red = new(0xFFE85C58),
        Blue = new(0xFF4E8CD8),
        Iron = new(0xFF585480),
        Shade = Night.Fade(.14f);

    public static readonly SKColor[] Cloths = [0xFFE8706C, 0xFF5C94D8, 0xFFF4BC4C, 0xFF58B890, 0xFFA47CD4, 0xFFF29CB8];
    public static readonly SKColor[] Bindings = [0xFFA84C54, 0xFF3E6C94, 0xFFB88444, 0xFF3C8068, 0xFF74548C, 0xFF8C5C44];

    /// <summary>
    /// A hexagon standing on a corner, 50 from centre to corner and 43 to each side. Cells in a row
    /// therefore lie 86 apart, and rows 75 apart.
    /// </summary>
    public static readonly SKPath Cell = Shape.Svg("M0-50L43-25V25L0 50L-43 25V-25Z");
    public static readonly SKPath Star = Shape.Star(0, 0, 30);

    /// <summary>Letters of an invented script.</summary>
    static readonly string[] _letters =
    [
        "M-16-8H16M0-18V4Q-2 16-14 16",
        "M-14-14Q16-18 12 0Q8 12-8 16M-14 0H-4",
        "M-12-16V14M0-8H16M2 10H16",
        "M-16-12H14L-6 4Q-10 16 14 16",
    ];

    static readonly SKPath _wool = Shape.Scallop(0, -46, 52, 30, 10);

    /// <summary>
    /// The shadow comes first and the crown last, so the crown covers the top of the trunk.
    /// </summary>
    public static void Tree(Easel e)
    {
        e.Oval(0, 0, 42, 8, Shade);
        e.Rect(-6, -40, 12, 40, Bark, 3);
        e.Solid(
            "M0-120C26-120 36-102 34-88C54-82 54-36 26-34Q0-26-26-34C-54-36-54-82-34-88C-36-102-26-120 0-120Z",
            Leaf.Light(e.Any(0, .2f))
        );
    }

    public static void Fir(Easel e)
    {
        e.Oval(0, 0, 40, 8, Shade);
        e.Fill("M0-130L34-70H22L44-12Q0 0-44-12L-22-70H-34Z", 0xFF44849C);
        e.Fill(
            "M0-124L14-98Q6-92 0-99Q-8-92-14-98ZM-24-74Q0-84 24-74Q0-66-24-74ZM-28-34Q-10-50 8-36Q-10-28-28-34ZM8-24Q22-36 34-20Q20-16 8-24Z",
            White
        );
    }

    public static void Tuft(Easel e, SKColor color) =>
        e.Fill("M-10 0Q-14-10-24-14Q-12-14-7-6Q-8-20-2-28Q0-14 4-7Q10-18 20-20Q12-10 11 0Z", color);

    public static void Flower(Easel e)
    {
        e.Line("M0 0Q-4-20 0-40", Leaf.Deep(.15f), 5);
        // Picked once before the loop, so that all five petals match. They sit 72 degrees apart on
        // a circle of 12 around (0, -46), the first at the top.
        var petal = e.OneOf(Paper, 0xFFFF9CB4, 0xFFFFD45C, 0xFFB8A4F4);
        for (var i = 0; i < 5; i++)
            e.Dot(MathF.Sin(i * MathF.Tau / 5) * 12, -46 - MathF.Cos(i * MathF.Tau / 5) * 12, 9, petal);
        e.Dot(0, -46, 7, GoldDeep);
    }

    public static void Fern(Easel e, SKColor color)
    {
        // The five fronds are scaled .76, .88, 1, .88, .76 and turned -40, -16, 8, 32, 56, so the
        // fan leans a little to one side. Odd fronds are lighter, which keeps neighbours apart.
        for (var i = 0; i < 5; i++)
            e.At(0, 0, 1 - Math.Abs(i - 2) * .12f, i * 24 - 40, () =>
                e.Fill("M0 0C-26-40-16-90 8-124C26-84 22-36 0 0Z", color.Light(i % 2 * .1f))
            );
    }

    public static void Rock(Easel e, SKColor color) => e.Solid("M-62 0L-52-44L-20-74L26-66L54-34L64 0Q0 10-62 0Z", color);

    /// <summary>A wave cut out of ruled paper, its crest rolled in.</summary>
    public static void Wave(Easel e)
    {
        e.Fill("M-60 0C-30-4-24-40 8-40C28-40 36-22 24-15C22-26 6-26 6-14C6-2 34 0 60 0Z", White.Fade(.92f));
        e.Line("M-26-7H-2M-15-18H-2", 0xFF9CCCEE, 2.5f);
    }

    /// <summary>The spine of a book, with its bands and label.</summary>
    public static void Spine(Easel e, float wide, float high, SKColor color)
    {
        // Every measure is a share of wide or high, so a spine of any format keeps its
        // proportions, centred on x = 0.
        e.Rect(-wide / 2, -high, wide, high, color, wide * .12f);
        e.Rect(wide * .24f, -high, wide * .26f, high, Night.Fade(.2f), wide * .1f);
        // The lower limit of the two sets the thickness, so bands stay thin on tall and on narrow
        // books: 36 by 104 gives min(2.6, 2.88) = 2.6.
        foreach (var share in (ReadOnlySpan<float>)[.1f, .15f, .72f, .77f])
            e.Rect(-wide / 2, -high * share, wide, Math.Min(high * .025f, wide * .08f), 0xFFECC878);
        e.Rect(-wide * .28f, -high * .6f, wide * .5f, high * .26f, Crease, wide * .06f);
        // Only spines wider than 40 get letters, so the 36 wide trunk in BookTree has a blank
        // label. The height picks the first letter, without a random draw: 150 % 4 is 2, so
        // letters 2, 3 and 0 follow. A negative height would give a negative index.
        for (var i = 0; wide > 40 && i < 3; i++)
            e.At(-wide * .03f, -high * (.545f - i * .075f), wide / 130, () =>
                e.Line(_letters[(i + (int)high) % _letters.Length], color, 5)
            );
    }

    public static void BookTree(Easel e)
    {
        e.Oval(0, 0, 40, 9, Shade);
        Spine(e, 36, 104, e.OneOf(Bindings));
        e.At(0, -26, .8f, () =>
            e.Solid("M-56-86C-76-110-46-142-24-134C-14-162 28-160 32-132C66-138 76-96 52-84Q0-70-56-86Z", Leaf.Light(e.Any(0, .25f)))
        );
        e.At(30, -96, .3f, () => Bookmark(e, 30));
    }

    public static void Bookmark(Easel e, float thread)
    {
        // The thread runs 12 past the point around which the ribbon tilts, so its end stays hidden
        // under the ribbon at any angle.
        e.Line(0, 0, 0, thread + 12, Crease, 3);
        e.At(0, thread, 1, e.Any(-7, 7), () =>
        {
            e.Fill("M-12 0H12L22 12V120L0 100L-22 120V12Z", e.OneOf(Cloths).Light(.15f));
            e.Dot(0, 14, 5, Paper);
            e.Line("M-10 40H10M-10 54H10M-10 68H4", Paper.Fade(.7f), 4);
        });
    }

    public static void Comb(Easel e, float x, float y, float size) => e.At(x, y, size, () =>
        {
            e.Fill(Cell, 0xFFFFD870);
            // Honey is listed twice to make it more frequent. The fill is drawn at .8 of the cell,
            // which leaves a rim of wax, and the translucent strip below follows the upper edge of
            // that smaller cell.
            var fill = e.OneOf(0xFFE89422, 0xFFD07C1E, Honey, Honey, 0xFFFFE9A4);
            e.At(0, 0, .8f, () => e.Fill(Cell, fill));
            e.Fill("M0-40L34-20V-8L0-28L-34-8V-20Z", 0x28602800);
        });

    public static void CombHeap(Easel e)
    {
        e.Oval(0, 0, 52, 10, Shade);
        // At .52 a cell is about 22 to each side, so the lower two touch at x = 0. The third is 38
        // higher, close to the row distance of 75 * .52 = 39, and so it nests between them.
        Comb(e, -22, -22, .52f);
        Comb(e, 22, -22, .52f);
        Comb(e, 0, -60, .52f);
    }

    public static void Candle(Easel e, float high)
    {
        e.Rect(-16, -high, 32, high, Wax, 6);
        e.Rect(6, -high, 10, high, GoldDeep.Fade(.25f), 4);
        // The origin moves to the top of the wax, so drips and flame keep their size whatever the
        // height. The longest drip reaches 22 down, so a candle should be taller than that.
        e.At(0, -high, 1, () =>
        {
            e.Line("M-11 4V22M0 4V12", Paper, 9);
            e.Halo(0, -22, 70);
            e.Shining(() => e.Fill("M0-2C-18-8-8-26 2-42C8-26 18-8 0-2Z", 0xFFFFA83C));
            e.Shining(() => e.Oval(0, -12, 4, 7, Paper));
        });
    }

    public static void Sheep(Easel e)
    {
        // The legs start at -20, inside the wool that is drawn next, so their upper ends do not
        // show.
        e.Line("M-26-20V-2M-10-16V0M14-16V0M30-20V-2", 0xFF8C88B4, 8);
        e.Solid(_wool, White);
        e.Oval(-56, -50, 17, 20, 0xFF8C88B4);
        e.Fill("M-68-60Q-88-62-86-48Q-74-46-68-54ZM-44-60Q-24-62-28-48Q-40-46-44-54Z", 0xFF7874A4);
        e.Oval(-56, -68, 16, 9, White);
        e.Line("M-66-50Q-63-46-60-50M-52-50Q-49-46-46-50", Paper, 2.5f);
    }

    public static void Lantern(Easel e, SKColor color)
    {
        e.Halo(0, 40, 76);
        e.Shining(() =>
        {
            e.Oval(0, 40, 28, 33, color);
            e.Oval(0, 40, 15, 28, color.To(0xFFFFF0B0, .6f));
            e.Line("M-23 24Q0 30 23 24M-27 40Q0 46 27 40M-23 56Q0 62 23 56", Wine.Fade(.25f), 2);
        });
        e.Rect(-13, 2, 26, 8, Plum, 2);
        e.Rect(-13, 70, 26, 8, Plum, 2);
    }

    /// <summary>A street lamp: a lantern on a post.</summary>
    public static void Lamp(Easel e)
    {
        e.Oval(0, 0, 13, 4, Shade);
        e.Line(0, 0, 0, -50, Bark, 6);
        // Scaled by .68, the lantern's base ends at about -47, just below the top of the post at
        // -50, so the two join without a gap.
        e.At(0, -100, .68f, () => Lantern(e, e.OneOf(Red, 0xFFFFB04C)));
    }

    public static void House(Easel e)
    {
        // The windows end 38 below the top of the wall and the door is 28 high. The lowest wall,
        // 70, thus leaves 4 between them; a smaller minimum would let the right window run into
        // the door.
        var (high, roof) = (e.Any(70, 120), e.OneOf(Bindings).Light(.15f));
        e.Rect(-44, -high, 88, high, e.OneOf(Paper, Crease, 0xFFF4D4C4, 0xFFD4DCF0));
        e.Rect(28, -high, 16, high, Shade);
        e.At(0, -high, 1, () =>
        {
            // Drawn before the roof, whose slope hides the foot of the chimney.
            e.Rect(18, -44, 13, 34, roof.Deep(.2f));
            e.Fill("M-54 2L0-48L54 2Z", roof);
        });
        e.Window(-30, -high + 16, 18, 22);
        e.Window(4, -high + 16, 18, 22);
        e.Rect(-12, -28, 20, 28, Bark, 4);
    }

    public static void Stall(Easel e, bool hasGoods = true)
    {
        var cloth = e.OneOf(Cloths);
        e.Rect(-54, -90, 108, 56, 0xFF6C4458);
        if (e.Light.IsDark)
            e.Shining(() => e.Rect(-50, -90, 100, 56, 0xFFFFCE84));
        e.Line("M-54 0V-92M54 0V-92", Bark, 5);
        for (var i = 0; hasGoods && i < 5; i++)
            e.At(i * 19 - 38, -45, .3f, () => e.Shining(() => e.Fill(Star, e.OneOf(Cloths))));
        e.Rect(-58, -36, 116, 36, cloth.Deep(.1f), 2);
        e.Rect(-62, -39, 124, 7, Wood, 2);
        e.Dot(0, -16, 10, Paper);
        var shelter = e.Shelter;
        // The awning keeps at least .6 of shelter from the light's tint. Max leaves a stronger
        // value alone, such as the 1 that Painting sets for landmarks in a sketch, and the old
        // value is put back after the loop.
        e.Shelter = Math.Max(shelter, .6f);
        for (var i = 0; i < 6; i++)
        {
            // Six stripes, 22 wide below and 17 above, run from -66 to 66 at the lower edge and
            // from -51 to 51 at the top, so the awning narrows upwards.
            var (x, top) = (i * 22 - 66f, i * 17 - 51f);
            using var stripe = Shape.Make(b => b.AddPoly([new(top, -122), new(top + 17, -122), new(x + 22, -90), new(x, -90)], true));
            // Drawn before its stripe, which covers the upper half and leaves a round scallop
            // hanging below the edge.
            e.Dot(x + 11, -90, 11, (i % 2 == 0 ? cloth : Paper).Deep(.08f));
            e.Fill(stripe, i % 2 == 0 ? cloth : Paper);
        }
        e.Shelter = shelter;
    }

    /// <summary>Draws a circle on the floor, for a fight.</summary>
    public static void Circle(Easel e, SKColor color)
    {
        // The half axes make the ring .88 of the picture's width and .76 of the floor's height, so
        // it stays flat like the floor. The path is disposed on return.
        using var circle = Shape.Oval(e.Width / 2, e.Down(.52f), e.Width * .44f, (Easel.Height - e.Ground) * .38f);
        e.Line(circle, color, 16);
    }

    public static void Letter(Easel e)
    {
        e.Rect(-36, -46, 72, 46, Paper, 4);
        e.Line("M-33-43L0-18L33-43", 0xFFC8B498, 3);
        e.Dot(0, -19, 7, Red);
    }

    public static void Page(Easel e)
    {
        e.Fill("M-26-34Q0-28 28-36Q22 0 30 32Q2 40-24 34Q-32 0-26-34Z", Paper);
        e.Line("M-16-18H16M-17-5H15M-17 8H16M-15 21H4", Haze, 3);
    }

    public static void FallenStar(Easel e)
    {
        e.Halo(0, -20, 80);
        // The tilt is around the star's own centre, so it leans without moving from its place.
        e.At(0, -22, 1, e.Any(-30, 30), () => e.Shining(() => e.Fill(Star, Gold)));
    }

    /// <summary>The white square that a star leaves behind, one corner of the sky still rolled back.</summary>
    public static void Patch(Easel e) =>
        e.Shining(() =>
        {
            // The cut from (50, 8) to (8, 50) is also the edge of the rolled corner drawn last;
            // move both together or a gap opens.
            e.Fill("M-50-44Q-50-50-44-50H44Q50-50 50-44V8L8 50H-44Q-50 50-50 44Z", 0xFFF2EEFA);
            e.At(-4, -4, 1.05f, () => e.Line(Star, 0xFFCCC4E4, 3));
            e.Fill("M50 8L8 50Q28 70 62 62Q70 28 50 8Z", 0xFF8C7CCC);
        });
}
