namespace Tarvo.Art;

/// <summary>Things that can be owned: weapons, goods and seals.</summary>
public static class Items
{
    static readonly SKColor _wood = new(0xFFA06C48),
        _steel = new(0xFFE3EAF6);

    /// <summary>A weapon with its grip at (0, 0), pointing up; in a hand or, turned, as an icon.</summary>
    public static Cutout Arm(Cutout a, Weapon w, SKColor hue) =>
        w switch
        {
            Weapon.Hammer => a.Add("M-6-116H6V30Q0 36-6 30Z", _wood)
                .Add("M-38-150Q-40-158-32-160H32Q40-158 38-150V-116Q40-108 32-106H-32Q-40-108-38-116Z", _steel)
                .Mark("M-13-159H13V-107H-13Z", hue)
                .Mark(Shape.Star(0, -133, 11), Gold),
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

    /// <summary>Goods of the bag and the shop, each within 50 of the origin.</summary>
    public static Cutout Of(Good g, SKColor? tint = null)
    {
        var (a, hue) = (new Cutout(), tint ?? (g is Good.Berry ? Coral : Mint));
        return g switch
        {
            Good.Gem => a.Add("M-28-36H28L48-10L0 44L-48-10Z", hue)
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
            _ => a.Add("M-42-6C-42-40 42-40 42-6Z", _wood)
                .Add("M-44-8H44V34Q44 40 38 40H-38Q-44 40-44 34Z", _wood.Light(.12f))
                .Line("M-24-28V36M24-28V36M-42-6H42", Gold, 7)
                .Add("M-10-14H10V6Q0 16-10 6Z", hue),
        };
    }

    /// <summary>A seal's outline tells its kind: attack a burst, defence a shield, recovery a flower, special a gem.</summary>
    public static SKPath SealShape(int seed, float x, float y, float r) =>
        Lot.Pick(seed, "seal", 4) switch
        {
            0 => Shape.Star(x, y, r * 1.08f, 10, .84f, .3f),
            1 => Shape
                .Svg("M0-98C20-86 52-82 74-84Q86-84 86-70C92 10 60 70 0 98C-60 70-92 10-86-70Q-86-84-74-84C-52-82-20-86 0-98Z")
                .At(x, y, r / 96),
            2 => Shape.Scallop(x, y, r * .86f, r * .86f, 8),
            _ => Shape
                .Svg(
                    "M0-97Q9-97 18-92L74-60Q84-54 84-42V42Q84 54 74 60L18 92Q0 102-18 92L-74 60Q-84 54-84 42V-42Q-84-54-74-60L-18-92Q-9-97 0-97Z"
                )
                .At(x, y, r / 96),
        };

    /// <summary>A seal: foil of its rarity, rays, and whoever lives on it.</summary>
    public static void Seal(SKCanvas c, float x, float y, float r, int seed, Element e, Rarity rarity)
    {
        var (shape, box) = (SealShape(seed, x, y, r), SKRect.Create(x - r, y - r, r * 2, r * 2));
        c.Sticker(shape, Ink.Across(box, rarity.Foil()), r * .075f);
        c.Save();
        c.ClipPath(shape, antialias: true);
        for (var i = 0; i < 12; i++)
            c.DrawPath(Shape.Svg("M0 0L-16-120H16Z").At(x, y + r * .2f, r / 80, i * 30 + 15), Ink.Fill(e.Hue().Light(.3f).Fade(.4f)));
        if (seed % 3 == 0)
            new Creature(seed, e).Draw(c, x, y + r * .78f, r * 1.42f, rim: 7);
        else
            new Figure(seed, e).Cut().Draw(c, x - r * .04f, y + r * 1.32f, r / 122, rim: 7);
        c.Restore();
        c.DrawPath(shape, Ink.Line(rarity.Hue().Deep(.12f), r * .05f));
    }
}
