/*
 * Maps costume words to the painters of clothes. Puppet.Clothes runs the one painter that Chosen
 * picks from All, then those that Named yields from Over, so the latter land on top. Painters are
 * stored as delegates and draw only when invoked with a Cutout and the wearer's Tones. Paths fit
 * the unstretched body, with up as negative y, because Puppet scales width and height round the
 * call.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Clothes, and what is worn over them.</summary>
static class Outfits
{
    /// <summary>
    /// The shoulders span 27 either side at -114. The hem ends at -38 and sags to -32 in the
    /// middle, since a quadratic curve goes only half way to its control point at -26.
    /// </summary>
    const string Shirt = "M-27-114H27C36-94 40-66 42-38Q0-26-42-38C-40-66-36-94-27-114Z";
    /// <summary>
    /// Has the shoulders of Shirt, but the hem drops to -12, or -5 in the middle, and so hides most
    /// of the legs, whose hips are at -46.
    /// </summary>
    const string Robe = "M-27-114H27C42-84 50-44 56-12Q0 2-56-12C-50-44-42-84-27-114Z";
    /// <summary>
    /// The corner at -78 is the waist, 32 either side, from which the cloth flares to 58 at -34.
    /// Frock adds it after the scallops to cover their upper part.
    /// </summary>
    const string Skirt = "M-26-114H26L32-78C46-62 54-48 58-34Q0-16-58-34C-54-48-46-62-32-78Z";
    /// <summary>
    /// Two open strokes that cross, so they need a line width. Further subpaths can be appended if
    /// they start with M, as kimono does to draw everything in one colour and width.
    /// </summary>
    const string Lapels = "M-18-114L6-84M18-114L-6-80";

    /// <summary>
    /// Call order is layering: coat paints what is worn beneath first, then two fronts whose inner
    /// edges run from 10 at the neck to 28 at the hem and leave the middle open. Colours from Tones
    /// follow the wearer, while Paper, Gold or Sumi stay fixed. Dots takes x and y by turns after
    /// radius and colour: -13, -91, 13, -91 makes two buttons on the overalls.
    /// </summary>
    public static readonly Pieces All = new()
    {
        ["tunic"] = (a, t) =>
            a.Add("M-27-114H27Q40-80 46-32L30-40L16-26L0-38L-16-26L-30-40L-46-32Q-40-80-27-114Z", t.Cloth)
                .Inlay("M-44-62Q0-54 44-62M-26-112L30-62", Wood, 8)
                .Dots(6, Gold, 0, -58)
                .Add("M-34-114H34Q36-98 4-88Q-36-96-34-114Z", t.Trim),
        ["robe"] = (a, t) =>
            a.Add(Robe, t.Cloth)
                .Inlay("M-9-114H9L18 0H-18Z", t.Pale)
                .Inlay("M-58-18Q0-4 58-18", t.Trim, 7)
                .Add("M-28-114H28L42-88Q20-76 0-92Q-20-76-42-88Z", t.Trim)
                .Ball(0, -96, 6, Gold),
        ["frock"] = (a, t) =>
            a.Add(Shape.Scallop(0, -34, 56, 10, 14), Paper)
                .Add(Skirt, t.Cloth)
                .Inlay("M-58-42Q0-26 58-42M-34-76H34", t.Trim, 5)
                .Pair("M0-96C8-108 24-108 24-98C24-86 12-84 0-96Z", t.Trim),
        ["gown"] = (a, t) =>
            a.Add(Shape.Scallop(0, -16, 70, 10, 16), Paper)
                .Add("M-24-114H24L22-80C58-72 72-44 74-18Q0 0-74-18C-72-44-58-72-22-80Z", t.Cloth)
                .Inlay("M0-78L30 0H-30Z", t.Pale)
                .Inlay("M0-78L30 0M0-78L-30 0M-24-80H24M-74-26Q-50-14-26-18M74-26Q50-14 26-18", t.Trim, 5)
                .Add(Shape.Star(0, -97, 11, 4), t.Trim),
        ["apron"] = (a, t) =>
            a.Add(Skirt, t.Cloth)
                .Add("M-17-102H17L20-76Q34-56 36-34Q0-22-36-34Q-34-56-20-76Z", Paper)
                .Inlay("M-24-76H24", t.Deep, 4)
                .Line("M-15-102L-20-112M15-102L20-112", Paper, 5)
                .Mark("M-14-60H14V-48Q0-36-14-48Z", t.Pale)
                .Dots(4, Mint, -24, -42)
                .Dots(3, Aqua, 22, -52),
        ["armour"] = (a, t) =>
            a.Add("M-32-64H32L50-32Q0-16-50-32Z", t.Cloth)
                .Inlay("M-50-36Q0-22 50-36M-14-60L-20-24M14-60L20-24", t.Trim, 4)
                .Add("M-31-114H31C42-94 38-74 32-60Q0-48-32-60C-38-74-42-94-31-114Z", Steel)
                .Inlay("M-34-62Q0-50 34-62", t.Trim, 8)
                .Add("M0-102L11-88L0-70L-11-88Z", t.Cloth),
        ["coat"] = (a, t) =>
            a.Add("M-24-114H24L30-42Q0-34-30-42Z", Paper)
                .Inlay("M-32-54H32", Sumi, 7)
                .Add("M0-106L7-98L0-76L-7-98Z", t.Deep)
                .Mirrored(() =>
                    a.Add("M10-114H29C42-88 48-52 56-20L28-28C24-56 18-84 10-114Z", t.Cloth)
                        .Inlay("M10-114C18-84 24-56 28-28L56-20", t.Trim, 8)
                        .Dots(3.2f, Gold, 32, -74, 36, -58)
                ),
        ["happi"] = (a, t) =>
            a.Add(Shirt, t.Cloth)
                .Inlay("M-44-40L-33-50L-22-38L-11-48L0-36L11-48L22-38L33-50L44-40V-20H-44Z", Paper)
                .Inlay("M-12-114L0-84L12-114Z", t.Skin)
                .Inlay("M-16-114L-3-70V-28M16-114L3-70V-28", Sumi, 7)
                .Inlay("M-42-66H42", t.Trim, 9),
        ["kimono"] = (a, t) =>
            a.Add("M-27-114H27C38-80 34-40 62-4Q0 4-70-4C-36-40-38-80-27-114Z", t.Cloth)
                .Inlay(Lapels + "M14-60Q10-24-16 0", Paper, 5)
                .Inlay("M-40-70H40", t.Trim, 18)
                .Inlay("M-40-70H40", Gold, 3)
                .Dots(5, t.Pale, -26, -30, -40, -14, 30, -18, 22, -40),
        ["hakama"] = (a, t) =>
            a.Add("M-27-114H27L32-68H-32Z", Paper)
                .Inlay(Lapels, t.Cloth, 6)
                .Add("M-30-74H30L54-12L6-8L0-30L-6-8L-54-12Z", t.Deep.Light(.1f))
                .Inlay("M-16-70L-30-10M16-70L30-10", t.Cloth, 3)
                .Inlay("M-34-71H34M-54-15L-6-11M54-15L6-11", t.Trim, 6),
        ["overalls"] = (a, t) =>
            a.Add(Shirt, t.Cloth)
                .Inlay("M-40-104H40M-40-92H40M-40-80H40", t.Pale, 4)
                .Add("M-18-96H18L22-72H36L42-28H6L0-40L-6-28H-42L-36-72H-22Z", t.Trim.To(t.Deep, .35f))
                .Line("M-15-96L-20-112M15-96L20-112M-9-78H9V-66H-9Z", t.Trim.Deep(.45f), 3.5f)
                .Dots(3.5f, Gold, -13, -91, 13, -91),
        ["pyjamas"] = (a, t) =>
            a.Add(Robe, t.Cloth)
                .Inlay("M-22-110L-42 0M0-110V0M22-110L42 0", t.Trim.Fade(.65f), 8)
                .Pair("M0-108L26-114Q32-94 14-92Z", Paper)
                .Dots(3.5f, t.Deep, 0, -84, 0, -64, 0, -44),
        ["poncho"] = (a, t) =>
            a.Add("M-26-114H26Q56-84 66-40Q36-20 0-24Q-36-20-66-40Q-56-84-26-114Z", t.Cloth)
                .Inlay("M-66-50Q-36-30 0-34Q36-30 66-50", t.Trim, 7)
                .Line("M-8-106V-82M8-106V-86", t.Trim, 3.5f)
                .Dots(5.5f, t.Trim, -8, -80, 8, -84),
        ["whites"] = (a, t) =>
            a.Add(Shirt, Snow)
                .Inlay("M-46-62H46V-20H-46Z", t.Deep)
                .Dots(3, Sumi, -10, -86, 10, -86, -10, -73, 10, -73)
                .Add("M-28-114H28L4-96L14-86L-2-90L-6-97Z", t.Cloth),
    };

    /// <summary>
    /// These painters ignore the Tones, so they look alike on different wearers. In postbag,
    /// everything after the strap is placed relative to a joint at (-72, -44). The two sheets come
    /// before the bag, which hides their lower ends: the first spans -56 to -20 before its tilt and
    /// the bag's top is at -26, so about 6 units are tucked in.
    /// </summary>
    public static readonly Pieces Over = new()
    {
        ["postbag"] = (a, _) =>
            a.Line("M24-112L-44-60", Wood.Deep(.2f), 8)
                .Joint(-72, -44, -10, () =>
                    a.Joint(-14, -34, -14, () => a.Add("M-20-22H20V14H-20Z", Aqua))
                        .Joint(14, -34, 12, () => a.Add("M-22-18H22V14H-22Z", Paper).Line("M-20-16L0-2L20-16", Slate, 2.5f))
                        .Add("M-44-26H44Q52 30 34 32H-34Q-52 30-44-26Z", Scarlet)
                        .Add("M-46-28H46V-4Q0 18-46-4Z", Scarlet.Light(.2f))
                        .Ball(0, 6, 7, Gold)
                ),
        ["muffler"] = (a, _) =>
            a.Add("M-38-120H38Q46-98 30-92Q0-84-30-92Q-46-98-38-120Z", Coral).Inlay("M-20-120V-84M4-120V-84M28-120V-84", Paper, 7),
        ["eggshell-hem"] = (a, _) => a.Add("M-50-70L-34-54L-18-70L0-54L18-70L34-54L50-70C56-4-56-4-50-70Z", Paper),
    };
}
