/*
 * Maps a look's words to drawings of things held in the free hand and of creatures or objects that
 * stand or float near the person. Each entry is a delegate that draws nothing until it is called
 * with a Cutout and the person's Tones. Costume gathers the keys of both tables into its
 * vocabulary, and its Named method picks the delegates in the order of the look's words. The two
 * tables use different origins: Carried is drawn around the hand, Companions around the whole
 * figure. The drawings keep no state of their own, so the same entry can serve any number of
 * people.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Objects for a person's free hand, which is at (0, 0), and the companions beside a person.</summary>
static class Belongings
{
    /// <summary>
    /// The hand is the origin and y grows downwards, so turnip-lamp starts its rod at 0 0 and hangs
    /// the lamp from -40 6. Inside a Joint the object has its own origin: parcel is a box from -34
    /// -26 to 34 28, which the Joint then moves by -22 18 and tilts by -10 degrees. Mirrored in a
    /// Joint works about that local x = 0, which gives alarm-clock its bells at 28 and -28. Only
    /// teapot, book-shield and storybook take colours from the person's tones; the others look the
    /// same for everyone.
    /// </summary>
    public static readonly Pieces Carried = new()
    {
        ["big-star"] = (a, _) =>
            a.Joint(-34, -4, -14, () =>
                a.Add(Shape.Star(0, 0, 62, 5, .56f), White).Mark(Shape.Star(0, 0, 50, 5, .56f), Gold).Inlay(Shape.Star(-5, -5, 28), Lemon)
            ),
        ["life-ring"] = (a, _) =>
            a.Rod("M-30-22A36 36 0 1 1-30 50A36 36 0 1 1-30-22", Snow, 24).Inlay("M-70-26L10 54M10-26L-70 54", Orange, 22),
        ["pillow"] = (a, _) =>
            a.Joint(-24, 18, -18, () =>
                a.Add("M-46-34Q0-22 46-34Q36 0 46 34Q0 24-46 34Q-36 0-46-34Z", Paper).Inlay("M-26-34V34M0-34V34M26-34V34", Rose, 8)
            ),
        ["crystal-ball"] = (a, _) =>
            a.Add("M-38-2H10L2-18H-30Z", Gold)
                .Ball(-14, -40, 29, Lilac)
                .Inlay("M-50-36Q-30-50-14-36T20-38V0H-50Z", Aqua)
                .Dots(6, White, -24, -52),
        ["rice-cakes"] = (a, _) =>
            a.Oval(-26, -22, 42, 19, Lime)
                .Oval(-28, -50, 33, 17, Snow)
                .Oval(-26, -74, 24, 15, Rose)
                .Add("M-26-86Q-34-112-4-112Q-4-90-26-86Z", Leaf)
                .Add("M-78-10H24L14 4H-68Z", Wood),
        ["scroll"] = (a, _) =>
            a.Add("M-34-10H8C14 40-30 50-20 84L-66 92C-76 50-30 34-34-10Z", Paper)
                .Inlay("M-6 8Q-8 28-20 42M-20 10Q-24 28-36 44M-36 60L-38 76M-52 60V78", Violet, 3.5f)
                .Rod("M-42-12H16", Gold, 14),
        ["teapot"] = (a, t) =>
            a.Rod("M-16-16C18-30 14 22-16 14", t.Trim, 7)
                .Add("M-66 12Q-92 4-98-28L-84-26Q-80-10-64-10Z", Snow)
                .Ball(-42, -34, 8, t.Trim)
                .Oval(-42, 2, 34, 30, Snow)
                .Inlay("M-80-16H0", Wine, 7)
                .Dots(8, Violet, -42, 8),
        ["alarm-clock"] = (a, _) =>
            a.Joint(-34, 8, -12, () =>
                a.Mirrored(() => a.Rod("M20 26L30 44", Gold, 8).Oval(28, -36, 17, 13, Gold))
                    .Ball(0, 0, 40, Coral)
                    .Inlay(Shape.Circle(0, 0, 30), Paper)
                    .Line("M0-20V0L14 8", Sumi, 5)
            ),
        ["berry-basket"] = (a, _) =>
            a.Rod("M-54 22C-50-24 10-24 14 22", Wood, 6)
                .Ball(-42, 16, 15, Scarlet)
                .Ball(0, 16, 15, Scarlet)
                .Ball(-21, 10, 16, Coral)
                .Add("M-64 20H24L12 60H-52Z", Straw)
                .Inlay("M-64 34H24M-64 47H24M-40 20V60M-20 20V60M0 20V60", Wood, 3),
        ["sugar-jar"] = (a, _) =>
            a.Joint(-40, 6, -8, () =>
                a.Add("M-26-54H26V-38Q52-30 50 10Q50 52 30 52H-30Q-50 52-50 10Q-52-30-26-38Z", Aqua.Light(.6f))
                    .Add(Shape.Round(new(-32, -70, 32, -50), 6), Wood)
                    .Add(Shape.Scallop(-22, 30, 13, 13, 8), Rose)
                    .Add(Shape.Scallop(16, 30, 14, 14, 8), Lemon)
                    .Add(Shape.Scallop(-6, 4, 14, 14, 8), Mint)
                    .Add(Shape.Scallop(24, -2, 11, 11, 8), Lilac)
                    .Line("M-38-12Q-36-24-26-28", White, 5)
            ),
        ["broccoli"] = (a, _) =>
            a.Joint(0, 0, -42, () =>
                a.Add("M-10 14L-20-44H20L10 14Z", Lime)
                    .Add(Shape.Scallop(0, -62, 38, 25, 9), Leaf.Deep(.15f))
                    .Dots(4, Lime, -18, -66, 4, -74, 18, -58)
            ),
        ["honeycomb-shield"] = (a, _) =>
            a.Add("M-18-56L32-28V30L-18 58L-68 30V-28Z", Gold)
                .Inlay(
                    "M-18-20L0-10V11L-18 21L-36 11V-10ZM-18-20V-56M0-10L32-28M0 11L32 30M-18 21V58M-36 11L-68 30M-36-10L-68-28",
                    GoldDeep,
                    5
                )
                .Mark("M-18-17L-3-8V9L-18 18L-33 9V-8Z", Lemon),
        ["book-shield"] = (a, t) =>
            a.Joint(-24, 10, -6, () =>
                a.Add("M-10 50V84L0 74L10 84V50Z", Scarlet)
                    .Add("M-40-52H46V62H-40Z", Paper)
                    .Add(Shape.Round(new(-48, -60, 38, 54), 6), t.Deep)
                    .Inlay("M-36-60V54M-24-46H26V40H-24Z", Gold, 4)
                    .Mark(Shape.Star(1, -3, 18, 4), Gold)
            ),
        ["turnip-lamp"] = (a, _) =>
            a.Rod("M0 0L-40-14V6", Sumi, 5).Add("M-58 8H-22L-14 54H-66Z", Lemon).Inlay("M-40 8V54M-58 10H-22M-66 52H-14", Sumi, 6),
        ["parcel"] = (a, _) => a.Joint(-22, 18, -10, () => a.Add("M-34-26H34V28H-34Z", Straw).Inlay("M0-26V28M-34 0H34", Scarlet, 6)),
        ["storybook"] = (a, t) =>
            a.Joint(-40, -8, -10, () =>
                a.Add("M-66-30H66V30L0 38L-66 30Z", t.Deep)
                    .Mirrored(() =>
                        a.Add("M0-28Q28-50 60-38V22Q28 12 0 30Z", Paper)
                            .Line("M14-20Q30-30 48-26M14-4Q30-14 48-10M14 11Q30 2 48 5", t.Cloth, 3)
                    )
            ),
    };

    /// <summary>
    /// Coordinates here are those of the figure, with the ground at about y = 0: frog's body is an
    /// oval centred at -22 with a half-height of 22, so it ends at 0. Things in the air have no
    /// such tie; dove is placed at y = -190 and bee at -276. Companions keep clear of the body by
    /// their x, about 100 units to the left, or to the right for fox-cub, cake and paint-pot. An
    /// entry on the left shares that side with the pieces in Burdens, so check both when moving
    /// one. No companion uses the person's tones.
    /// </summary>
    public static readonly Pieces Companions = new()
    {
        ["snowman"] = (a, _) =>
            a.Ball(-112, -36, 37, Snow)
                .Ball(-114, -88, 28, Snow)
                .Add("M-136-106L-126-136L-100-132L-96-104Z", Coral)
                .Rod("M-134-64Q-112-56-92-66", Aqua, 9)
                .Dots(3.5f, Night, -122, -90, -102, -90, -110, -40, -110, -24)
                .Mark("M-114-85L-94-80L-114-77Z", Orange),
        ["dove"] = (a, _) =>
            a.Joint(-132, -190, -10, () =>
                a.Add("M-4-4Q-40-20-30-58Q0-44 8-10Z", Steel)
                    .Add("M-56 4L-22 0Q0-12 10-26Q34-34 34-12Q30 26-14 20L-48 24Z", Snow)
                    .Add("M33-20L46-14L33-9Z", Orange)
                    .Dots(3, Night, 23, -18)
            ),
        ["foxfire"] = (a, _) =>
        {
            // The large flame keeps the size of its path, whose y runs from -52 to 24, so around
            // -236 it reaches from -288 down to -212. Flame returns nothing and can't be chained,
            // hence the block body.
            Flame(a, -126, -236, 1);
            // At .6 the same path runs from -31.2 to 14.4, so this flame reaches from about -217
            // to -172. Its tip comes level with the foot of the large one, but lies further left.
            Flame(a, -160, -186, .6f);
        },
        ["fox-cub"] = (a, _) =>
            a.Joint(126, 0, 0, () =>
                a.Add("M10-6Q56-4 46-58Q22-44 14-24Z", Orange)
                    .Oval(0, -20, 20, 21, Orange)
                    .Add("M-28-50L-26-86L-8-68H8L26-86L28-50Q0-18-28-50Z", Orange)
                    .Inlay("M-30-52Q-8-52 0-40Q8-52 30-52V-20H-30Z", Paper)
                    .Dots(3, Night, -11, -55, 11, -55, 0, -41)
            ),
        ["cake"] = (a, _) =>
            a.Joint(122, 0, 0, () =>
                a.Rod("M-20-3H20M0-3V-18M-34-20H34", Steel, 7)
                    .Add("M-28-24V-58H28V-24Z", Wood.Deep(.3f))
                    .Inlay("M-30-38H30", Rose, 6)
                    .Add(Shape.Scallop(0, -58, 27, 5, 8), Paper)
                    .Ball(0, -72, 10, Wine)
            ),
        ["frog"] = (a, _) =>
            a.Joint(-140, 0, 0, () =>
                a.Mirrored(() => a.Oval(22, -8, 13, 8, Leaf).Ball(14, -44, 11, Lime))
                    .Oval(0, -22, 28, 22, Lime)
                    .Dots(4, Night, -14, -46, 14, -46)
                    .Line("M-12-28Q0-18 12-28", Lip, 3)
            ),
        ["bee"] = (a, _) =>
            a.Joint(-124, -276, -12, () =>
                a.Oval(-8, -24, 11, 16, Snow)
                    .Oval(8, -22, 9, 14, Snow)
                    .Add("M-26-5L-42 2L-26 7Z", Sumi)
                    .Oval(0, 0, 29, 21, Gold)
                    .Inlay("M-15-22V22M1-22V22", Sumi, 8)
                    .Dots(3.5f, Night, 17, -3)
            ),
        ["chick"] = (a, _) =>
            a.Joint(-96, 0, 0, () =>
                a.Rod("M-8-10V-2M8-10V-2M-2-56L-6-68", Orange, 5)
                    .Oval(0, -32, 29, 26, Lemon)
                    .Add("M24-42L40-35L24-29Z", Orange)
                    .Dots(3.5f, Night, 13, -41)
                    .Line("M-16-32Q-10-18 2-26", GoldDeep, 3)
            ),
        ["notes"] = (a, _) => a.Rod("M-112-296V-336L-82-344V-304", Aqua, 6).Oval(-121, -294, 12, 9, Aqua).Oval(-91, -302, 12, 9, Aqua),
        ["anvil"] = (a, _) =>
            a.Add("M-166-62H-66V-42Q-90-40-88-20L-72-14V0H-136V-14L-120-20Q-118-40-166-62Z", Slate)
                .Add(Shape.Star(-104, -80, 22, 4, .4f), Orange),
        ["paint-pot"] = (a, _) =>
            a.Add("M78-44H126L120 0H84Z", Steel).Inlay("M70-50H130V-30Q122-22 116-32Q108-8 100-30Q88-24 70-34Z", Coral),
    };

    /// <summary>
    /// Draws one flame around its own origin, and lets the Joint put that origin at x, y without a
    /// tilt. The size goes in twice, once for each axis, so the flame keeps its proportions; two
    /// different values would stretch it. The white core is scaled along with the flame, as it is
    /// drawn inside the same Joint.
    /// </summary>
    static void Flame(Cutout a, float x, float y, float size) =>
        a.Joint(
            x,
            y,
            0,
            () => a.Add("M0 24C-34 22-28-14-14-26Q-12-14-6-14Q-10-36 10-52C8-28 44 18 0 24Z", Aqua).Inlay(Shape.Oval(0, 8, 11, 14), White),
            size,
            size
        );
}
