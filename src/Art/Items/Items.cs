/*
 * Builds layered cut-paper pictures from path strings and colours. Arm appends a weapon to the
 * Cutout its caller passes in, while Of starts a new one, takes its colour from the tint or from
 * ElementOf, and picks the shape with a switch. Two goods, Glue and Slip, are instead looked up in
 * Motifs by the keys "glue-pot" and "lots", so those keys must stay in step with the motif tables.
 * Seal builds a subject and leaves the drawing to Seals.Draw; a seed divisible by three becomes a
 * creature, so 9 gives a creature and 10 a person. The class holds only fixed colours and no
 * changing state.
 */
namespace Tarvo.Art;

/// <summary>Things that can be owned: weapons, goods and seals.</summary>
public static class Items
{
    /// <summary>
    /// These are ARGB values whose leading FF makes them opaque; dropping it would leave an alpha
    /// of zero. For example, 0xFFA06C48 is red 160, green 108, blue 72. The wood colour is shared
    /// by weapon shafts and by goods such as the potion's stopper, the tally, the room and the
    /// chest, often through Light or Deep, so changing it shifts the derived shades too. Steel
    /// serves the sword and spear blades, and copper only the bookmark, when its hue is not the
    /// yellow element's.
    /// </summary>
    static readonly SKColor _wood = new(0xFFA06C48),
        _copper = new(0xFFD9834E),
        _steel = new(0xFFE3EAF6);

    /// <summary>Adds a weapon that points up, with its grip at (0, 0), for a hand or, tilted, for an icon.</summary>
    public static Cutout Arm(Cutout a, Weapon w, SKColor hue) =>
        w switch
        {
            Weapon.Hammer => a.Add("M-6-116H6V30Q0 36-6 30Z", _wood)
                .Add("M-34-164H26V-100H-34Q-50-132-34-164Z", _wood.Light(.35f))
                .Oval(26, -132, 20, 33, hue)
                .Inlay(Shape.Oval(26, -132, 11, 21), Paper, 4),
            Weapon.Sword => a.Add("M-11-16L-12-122Q-10-140 0-156Q10-140 12-122L11-16Z", _steel)
                .Line("M0-128V-26", _steel.Deep(.25f), 4)
                .Add("M-6-12H6V22H-6Z", _wood)
                .Add("M-28-26Q0-16 28-26Q30-8 0-8Q-30-8-28-26Z", Gold)
                .Add(Shape.Circle(0, 26, 8), hue),
            Weapon.Spear => a.Add("M-5-128H5V66Q0 72-5 66Z", _wood)
                .Add("M0-190C16-166 20-146 12-128L0-116L-12-128C-20-146-16-166 0-190Z", _steel)
                .Line("M0-172V-132", _steel.Deep(.25f), 4)
                .Add("M-12-122H12V-110H-12Z", Gold)
                .Add("M8-112C26-108 30-94 24-78C16-84 8-92 4-108Z", hue),
            Weapon.Staff => a.Add("M-5-112H5V66Q0 72-5 66Z", _wood)
                .Add("M-8-108C-44-120-44-176-4-186C-24-166-22-140 0-132C22-140 24-166 4-186C44-176 44-120 8-108Z", Gold)
                .Add(Shape.Circle(0, -156, 16), hue)
                .Mark(Shape.Circle(-5, -162, 5), White.Fade(.8f)),
            _ => a.Add("M-6-40H6V20Q0 28-6 20Z", Gold)
                .Add(Shape.Scallop(0, -76, 35, 38, 12), Gold)
                .Add("M0-128L9-114L0-104L-9-114Z", hue)
                .Mark(Shape.Oval(0, -76, 28, 31), hue.Light(.55f))
                .Mark("M-20-74C-20-92-8-102 6-102L-14-58Q-20-64-20-74Z", White.Fade(.8f)),
        };

    /// <summary>Returns a good's default colour, so that a gem looks the same on every screen.</summary>
    public static Element ElementOf(Good g) =>
        g switch
        {
            Good.Gem or Good.Hourglass or Good.Stone or Good.Feather or Good.Ink => Element.Blue,
            Good.PaidGem or Good.Wisp => Element.Purple,
            Good.Berry or Good.Ticket or Good.Tea or Good.Lantern or Good.Tally or Good.Bookmark or Good.Medal => Element.Red,
            Good.Book or Good.Leaf or Good.Ribbon => Element.Yellow,
            _ => Element.Green,
        };

    /// <summary>
    /// Works backwards from a colour to its element, because Of carries only a colour and the ink
    /// bottle's label needs an element to choose its sign. It tries the enum values in ascending
    /// order and returns the first whose Hue equals the given colour in all four channels, so if
    /// two elements shared a hue the lower value would win. With no tint, Ink gets Blue's hue from
    /// ElementOf and finds an element with that exact hue. A tint that matches no element, even by
    /// alpha alone, does not throw: FirstOrDefault returns the Element whose value is zero, and the
    /// label shows that sign.
    /// </summary>
    static Element ElementWith(SKColor hue) => Enum.GetValues<Element>().FirstOrDefault(e => e.Hue() == hue);

    /// <summary>Returns a good of the bag or the shop, within 50 units of the origin.</summary>
    public static Cutout Of(Good g, SKColor? tint = null)
    {
        // A new Cutout on each call keeps one picture's layers out of another's. The tint replaces
        // the default colour whenever it is not null, so even a fully transparent colour counts as
        // a tint; Berry without one uses Red's hue. Setting a tint does not recolour every good:
        // Coin, Bread, Star, Heart, Leaf, Boon, Room, Glue and Slip never read the hue. For Glue
        // and Slip the new Cutout is also left unused, since Motifs.Of supplies the one returned.
        var (a, hue) = (new Cutout(), tint ?? ElementOf(g).Hue());
        // Layers go on from back to front, so the order within a chain matters: Shard adds its two
        // darker sides before the middle piece that overlaps them. Code inside a Joint callback
        // adds to the same Cutout and takes the joint's angle, as Key does at 40; Bookmark keeps
        // its cord outside, so only the strip tilts. Gem and PaidGem share a shape and differ by
        // default hue alone, so one tint for both makes them look the same. The last case draws
        // the chest, and a new Good without its own case would also appear as a chest instead of
        // throwing.
        return g switch
        {
            Good.Gem or Good.PaidGem => a.Add("M-28-36H28L48-10L0 44L-48-10Z", hue)
                .Mark("M-18-10H18L0 44Z", hue.Light(.3f))
                .Mark("M-28-36L-18-10H-48ZM0-36L-18-10H18ZM28-36L18-10H48Z", hue.Light(.6f)),
            Good.Coin => a.Add(Shape.Circle(0, 0, 43), Gold)
                .Mark(Shape.Circle(0, 0, 33), GoldDeep.Fade(.45f))
                .Mark(Shape.Star(0, 1, 25), Paper),
            Good.Berry => a.Add("M-4-14C-10-34 4-46 32-46C30-26 18-12-4-14Z", new(0xFF5CB570))
                .Add(Shape.Circle(20, 12, 26), hue.Deep(.15f))
                .Add(Shape.Circle(-15, 12, 31), hue)
                .Mark(Shape.Oval(-25, 1, 8, 6), White.Fade(.75f)),
            Good.Bread => a.Add("M-46 12C-52-24-24-40 0-40C24-40 52-24 46 12C40 34-40 34-46 12Z", new(0xFFE9A65A))
                .Mark("M-30-14Q-18-30-4-32Q-16-18-14-2ZM2-14Q12-28 26-28Q16-16 18-2Z", new(0xFFFFE2B0)),
            Good.Potion => a.Add("M-10-44H10V-30H-10Z", _wood)
                .Add("M-12-32H12V-14C52 0 48 44 14 44H-14C-48 44-52 0-12-14Z", new(0xFFE8F1FB))
                .Mark("M-32 8Q-16 0 0 8T32 8C34 28 24 38 12 38H-12C-24 38-34 28-32 8Z", hue)
                .Mark(Shape.Circle(12, 24, 5), hue.Light(.6f))
                .Mark(Shape.Circle(-8, 18, 4), hue.Light(.6f)),
            Good.Ticket => a.Joint(0, 0, -14, () =>
                a.Add("M-46-26H46V-9A9 9 0 0 0 46 9V26H-46V9A9 9 0 0 0-46-9Z", hue)
                    .Mark(Shape.Star(-6, 0, 18), Paper)
                    .Line("M26-18V-14M26-4V0M26 10V14", Paper, 5)
            ),
            Good.Shard => a.Add("M-44 38L-36-4L-22-14L-10 2L-12 40Z", hue.Deep(.12f))
                .Add("M44 40L42 4L28-8L14 8L12 40Z", hue.Deep(.12f))
                .Add("M-20 42L-18-26L2-46L20-24L18 42Z", hue)
                .Mark("M-10 34L-9-20L2-34L2 34Z", hue.Light(.55f)),
            Good.Book => a.Add("M-36-40H30Q38-40 38-32V40H-30Q-38 40-38 32Z", hue)
                .Mark("M-34 28H36V38H-30Q-36 36-34 28Z", Paper)
                .Mark(Shape.Star(2, -8, 19), Gold)
                .Line("M-26-38V26", hue.Deep(.35f), 4),
            Good.Key => a.Joint(0, 0, 40, () =>
                a.Add("M-6-4H6V46H-6ZM4 22H22V32H4ZM4 38H17V47H4Z", Gold)
                    .Add(Shape.Scallop(0, -22, 23, 23, 8), Gold)
                    .Mark(Shape.Circle(0, -22, 11), hue)
            ),
            Good.Ink => a.Add("M-14-44H14V-26H-14Z", _wood)
                .Add("M-18-28H18L24-14Q42-4 42 14V34Q42 44 32 44H-32Q-42 44-42 34V14Q-42-4-24-14Z", new(0xFFE8F1FB))
                .Mark("M-16-10H16Q35 0 35 14V32Q35 37 29 37H-29Q-35 37-35 32V14Q-35 0-16-10Z", hue)
                .Mark("M-22-6H22V32H-22Z", Paper)
                .Mark(Shape.Svg(Sign.Of(ElementWith(hue))).At(0, 13, .95f), Plum),
            Good.Hourglass => a.Add("M-26-34H26C26-12 10-6 10 0C10 6 26 12 26 34H-26C-26 12-10 6-10 0C-10-6-26-12-26-34Z", new(0xFFE8F1FB))
                .Mark("M-18-18H18C14-8 4-6 0 2C-4-6-14-8-18-18ZM0 12C10 16 20 24 20 32H-20C-20 24-10 16 0 12Z", hue)
                .Add("M-34-46H34V-33H-34ZM-34 33H34V46H-34Z", Gold),
            Good.Star => a.Add(Shape.Star(0, 3, 48), Gold).Mark(Shape.Star(-3, 0, 27), Gold.Light(.5f)),
            Good.Stone => a.Add("M-46 16L-34-18L2-34L38-22L47 12L28 34H-30Z", hue)
                .Mark("M-34-18L2-34L38-22L6-10ZM-46 16L-34-18L6-10L-4 20Z", hue.Light(.35f))
                .Line("M-12 10L4 6", White, 5),
            Good.Tea => a.Add("M26-10C56-16 56 28 22 24V14C40 16 40 0 26 0Z", Paper)
                .Add("M-42-20H32C32 26 16 36-4 36C-26 36-42 26-42-20Z", Paper)
                .Mark(Shape.Oval(-5, -19, 34, 7), hue.Deep(.1f))
                .Mark("M-5 22C-22 10-14-2-5 5C4-2 12 10-5 22Z", Coral)
                .Line("M-18-32Q-12-38-18-46M2-32Q8-38 2-46", White, 5),
            Good.Note => a.Add("M-36-44H22L38-28V44H-36Z", Paper)
                .Mark("M22-44L38-28H22Z", Crease.Deep(.15f))
                .Line("M-22-22H10M-22-4H24M-22 14H24", hue, 6)
                .Line("M-22 30H4", Haze, 6),
            Good.Piece => a.Add(
                    "M-38-28H-12C-20-50 20-50 12-28H38V-6C16-16 16 26 38 14V40H12C18 20-18 20-12 40H-38V14C-60 24-60-16-38-6Z",
                    hue
                )
                .Mark(Shape.Star(0, 2, 15), White.Fade(.85f)),
            Good.Medal => a.Add("M-26-48H-6L4-18L-14-12ZM26-48H6L-4-18L14-12Z", hue)
                .Add(Shape.Scallop(0, 16, 27, 27, 12), Gold)
                .Mark(Shape.Star(0, 17, 17), Paper),
            Good.Feather => a.Joint(0, 0, 35, () =>
                a.Add("M6-60C22-44 22-30 19-20L10-14L19-12C18 0 14 14 4 28H-4C-14 16-17 4-18-4L-8-4L-18-14C-18-32-10-48 6-60Z", hue)
                    .Add("M3-42L4 40L0 58L-4 40Z", Paper)
            ),
            Good.Lantern => a.Add("M-16-48H16V46H-16Z", Plum)
                .Add(Shape.Oval(0, -1, 40, 37), hue)
                .Mark(Shape.Oval(0, -1, 20, 26), hue.Light(.55f))
                .Line("M-33-18Q0-26 33-18M-38-1H38M-33 16Q0 24 33 16", hue.Deep(.2f), 3),
            Good.Tally => a.Joint(0, 0, 12, () =>
                a.Add("M0-48L30-30V40Q30 46 24 46H-24Q-30 46-30 40V-30Z", _wood.Light(.45f))
                    .Mark(Shape.Circle(0, -28, 6), _wood.Deep(.3f))
                    .Mark(Shape.Circle(0, 12, 22), hue)
                    .Mark(Shape.Scallop(0, 12, 10, 10, 5), Paper)
            ),
            Good.Bookmark => a.Rod("M8-32C14-54 36-50 40-30", hue, 7)
                .Joint(-4, 3, 18, () =>
                    a.Add("M-23-42H23V46L0 30L-23 46Z", hue == Element.Yellow.Hue() ? Gold : _copper)
                        .Inlay("M-15-22V28L0 18L15 28V-22Z", Paper.Fade(.6f), 3)
                        .Dots(5, Paper, 0, -32)
                        .Mark(Shape.Star(0, -2, 11, 4, .4f), Paper)
                ),
            Good.Glue => Motifs.Of("glue-pot"),
            Good.Leaf => a.Add("M-44-22L26-40L44 26L-26 44Z", GoldDeep)
                .Add("M-36-38H36V16L16 36H-36Z", Gold)
                .Inlay("M-40 10L10-40M-36 26L26-36", Gold.Light(.6f), 7)
                .Add("M36 16L16 36L14 14Z", Gold.Light(.6f))
                .Add(Shape.Star(32, -34, 18, 4, .3f), White),
            Good.Diary => a.Add("M-40-44H30V44H-40Z", Paper)
                .Mark("M-28-34H22V4H-28Z", hue.Light(.4f))
                .Dots(8, Coral, 6, -20)
                .Line("M-28 16H16M-28 30H4", Haze, 4)
                .Line("M-46-30H-35M-46-10H-35M-46 10H-35M-46 30H-35", Plum, 4)
                .Add("M14 42L18 24L40-14L51-7L29 31Z", hue),
            Good.Wisp => a.Add("M14-50C4-32 38-22 36 12C34 54-36 54-36 12C-36-14-16-40 14-50Z", hue)
                .Mark(Shape.Circle(0, 14, 22), hue.Light(.6f))
                .Mark(Shape.Star(0, 14, 19, 4, .32f), White),
            Good.Slip => Motifs.Of("lots"),
            Good.Boon => a.Add(Shape.Scallop(0, 0, 40, 40, 14), Gold).Ball(0, 0, 33, MintDeep),
            Good.Layers => a.Add(Shape.Scallop(-10, 10, 32, 32, 8), hue.Deep(.2f)).Add(Shape.Scallop(6, -6, 34, 34, 8), hue.Light(.4f)),
            Good.Ribbon => a.Add("M-50 10H50L40 28L50 46H-50L-40 28Z", hue).Mark("M-30 17H30V39H-30Z", Plum).Line("M-20 28H20", Paper, 5),
            Good.Room => a.Add("M0-48L48-10H40V44H-40V-10H-48Z", _wood.Light(.3f)),
            Good.Heart => a.Add("M0 42C-70 0-46-46-20-42Q-4-38 0-20Q4-38 20-42C46-46 70 0 0 42Z", Coral)
                .Mark("M-34-14C-34-28-24-32-16-30C-26-24-28-14-27-4Q-33-6-34-14Z", White.Fade(.7f)),
            _ => a.Add("M-42-6C-42-40 42-40 42-6Z", _wood)
                .Add("M-44-8H44V34Q44 40 38 40H-38Q-44 40-44 34Z", _wood.Light(.12f))
                .Line("M-24-28V36M24-28V36M-42-6H42", Gold, 7)
                .Add("M-10-14H10V6Q0 16-10 6Z", hue),
        };
    }

    /// <summary>Draws a seal from just its seed, element and rarity.</summary>
    public static void Seal(SKCanvas c, float x, float y, float r, int seed, Element e, Rarity rarity) =>
        Seals.Draw(c, x, y, r, new ArtSubject(seed, e, rarity) { Being = seed % 3 == 0 ? Being.Creature : Being.Person });
}
