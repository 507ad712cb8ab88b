using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

public static partial class Motifs
{
    /// <summary>Household things: on the table, on the desk, in the wash and by the bed.</summary>
    static Dictionary<string, Func<Cutout, Cutout>> Home =>
        new()
        {
            ["fried-egg"] = a =>
                a.Add("M-46 0C-52-30-20-44 0-36C24-50 52-26 44-2C56 24 26 44 4 36C-20 48-52 30-46 0Z", Snow)
                    .Ball(-2, 0, 20, Gold)
                    .Dots(5, Gleam, -9, -7),
            ["steam"] = a =>
                a.Rod("M-22-8C-34-22-12-30-22-44M0-8C-12-22 10-30 0-48M22-8C10-22 32-30 22-44", Snow, 8)
                    .Add("M-18 36H18V47H-18Z", Indigo)
                    .Add("M-44 2H44C42 30 24 40 0 40C-24 40-42 30-44 2Z", Scarlet)
                    .Inlay("M-44 14H44", Paper, 5),
            ["bowls"] = a =>
                a.Add("M-38 24H38Q34 48 0 48Q-34 48-38 24Z", Indigo)
                    .Add("M-42 6H34Q30 30-4 30Q-38 30-42 6Z", Scarlet)
                    .Add(Shape.Scallop(2, -16, 27, 18, 9), Snow)
                    .Add("M-36-12H40Q36 12 2 12Q-32 12-36-12Z", Aqua)
                    .Rod("M10-26L40-48M16-22L48-40", Wood, 5),
            ["newspaper"] = a =>
                a.Add("M-40-30H48V40H-40Z", Steel)
                    .Add("M-48-38H40V32H-48Z", Paper)
                    .Mark("M-40-30H32V-16H-40Z", Sumi)
                    .Mark("M-40-8H-10V24H-40Z", Aqua)
                    .Dots(7, Orange, -25, 6)
                    .Line("M-2-5H31M-2 4H31M-2 13H31M-2 22H20", Slate, 4),
            ["postage"] = a =>
                a.Add(Perforated(), Paper)
                    .Mark("M-27-33H27V33H-27Z", Aqua)
                    .Mark("M-27 33V16Q-12 0 2 16Q14 6 27 18V33Z", Leaf)
                    .Dots(10, Scarlet, 8, -14)
                    .Line("M-44-22Q-32-30-22-22T0-22M-44-12Q-32-20-22-12T0-12", Sumi, 3),
            ["letter"] = a =>
                a.Add("M-46-30H46V32H-46Z", Paper)
                    .Line("M-44-28L0 8L44-28M-44 30L-14-3M44 30L14-3", Straw.Deep(.25f), 3)
                    .Ball(0, 8, 11, Scarlet),
            ["lost-letter"] = a =>
                a.Add("M-48-14H36V42H-48Z", Paper)
                    .Line("M-46-12L-6 20L34-12", Straw.Deep(.25f), 3)
                    .Dots(8, Aqua, -30, 28, -20, 32)
                    .Rod("M14-34C14-52 44-52 42-34C41-24 28-24 28-12", Scarlet, 9)
                    .Ball(28, 5, 6, Scarlet),
            ["eraser"] = a =>
                a.Joint(0, 0, -28, () =>
                        a.Add("M-36-22H44V22H-36Q-46 22-46 12V-12Q-46-22-36-22Z", Rose)
                            .Add("M-12-25H46V25H-12Z", Straw)
                            .Dots(5, Paper, 4, -10, 18, 8, 32, -10)
                    )
                    .Dots(4, Rose, -20, 44, -6, 42, 6, 46),
            ["paperweight"] = a =>
                a.Add("M-40 4H48L40 44H-50Z", Paper)
                    .Line("M-34 34H26", Slate, 3)
                    .Add("M-32 22C-40-44 40-44 32 22Q0 32-32 22Z", Aqua)
                    .Mark(Shape.Scallop(0, 2, 13, 13, 5), Rose)
                    .Dots(5, Gold, 0, 2)
                    .Line("M-21-4Q-19-17-8-21", White, 4),
            ["ink-pot"] = a =>
                a.Joint(-14, -12, 62, () =>
                        a.Add("M-13-40H13V-24Q30-18 30 0V30H-30V0Q-30-18-13-24Z", Indigo)
                            .Mark("M-20 0H20V20H-20Z", Paper)
                            .Oval(0, -40, 15, 6, Steel)
                    )
                    .Rod("M24-28Q36-24 35 32", Indigo, 8)
                    .Add("M-2 32C10 22 50 24 50 37C50 50-12 50-2 32Z", Indigo),
            ["soap"] = a =>
                a.Add(Shape.Round(Box(-44, 0, 76, 44), 18), Rose)
                    .Inlay(Shape.Oval(-6, 20, 22, 9), Paper, 3)
                    .Ball(-20, -10, 15, Snow)
                    .Ball(14, -18, 21, Aqua)
                    .Ball(40, -38, 9, Aqua)
                    .Ball(-22, -40, 8, Aqua)
                    .Line("M2-20Q4-30 14-31", White, 4),
            ["clothes-peg"] = a =>
                a.Joint(0, 0, 20, () =>
                    a.Pair("M1-48H12L17-4L30 46H16L3 6Q10-4 2-12Q10-24 1-32Z", Aqua).Ball(0, 2, 11, Steel).Dots(4, Slate, 0, 2)
                ),
            ["sock"] = a =>
                a.Add("M-8-46H30V12Q30 28 16 34L-22 47C-46 52-52 22-32 15L-8 4Z", Paper)
                    .Inlay("M-10-40H32M-10-22H32M-10-5H32", Scarlet, 9)
                    .Inlay(Shape.Circle(-40, 34, 17), Scarlet)
                    .Inlay(Shape.Circle(30, 28, 16), Scarlet),
            ["bookmark"] = a =>
                a.Rod("M4-30C10-56 34-50 40-30", Scarlet, 7)
                    .Joint(-4, 4, 14, () =>
                        a.Add("M-20-42H20V46L0 32L-20 46Z", Lilac)
                            .Dots(5, Paper, 0, -31)
                            .Mark(Shape.Scallop(0, -4, 10, 10, 5), Paper)
                            .Dots(4, Gold, 0, -4)
                            .Line("M0 10V22", Leaf, 4)
                    ),
            ["bookend"] = a =>
                a.Add("M-26-40H-6V34H-26Z", Scarlet)
                    .Inlay("M-26-28H-6M-26 22H-6", Gold, 4)
                    .Add("M-6-30H12V34H-6Z", Leaf)
                    .Inlay("M-6-18H12", Paper, 4)
                    .Add("M12-26L28-32L48 28L31 34Z", Indigo)
                    .Add("M-44-24Q-36-38-27-24V33H48V45H-44Z", Wood),
            ["open-book"] = a =>
                a.Add("M-50-22H50V38H-50Z", Scarlet)
                    .Pair("M0-22Q20-38 45-30V28Q20 22 0 34Z", Paper)
                    .Line("M-36-14H-10M-36-2H-10M-36 10H-18M10-14H36M10-2H36M10 10H28", Slate, 4),
            ["spoiler"] = a =>
                a.Add("M-46 8H46V46H-46Z", Violet)
                    .Pair("M0 8Q20-4 42 2V38Q20 32 0 42Z", Paper)
                    .Add(Shape.Star(0, -18, 34, 9, .7f), Lemon)
                    .Line("M0-34V-16M0-4V-3.9", Scarlet, 8),
            ["lullaby"] = a =>
                a.Add("M-2-44A44 44 0 1 0 40 18A36 36 0 0 1-2-44Z", Lemon)
                    .Line("M-34 6Q-28 13-20 8", Sumi, 3)
                    .Rod("M28-8V-42Q34-32 44-30", Violet, 6)
                    .Oval(20, -6, 11, 8, Violet),
            ["pillow"] = a =>
                a.Add("M-48-30Q0-18 48-30Q38 2 48 34Q0 24-48 34Q-38 2-48-30Z", Aqua)
                    .Inlay("M-26-40V40M0-40V40M26-40V40", Snow, 10)
                    .Line("M18-48H32L18-36H32", Indigo, 4),
            ["doughnut"] = a =>
                a.Add(Ring(42, 12), Straw)
                    .Mark(Ring(35, 17), Rose)
                    .Line("M-24-12L-20-18M4-27L11-25M24 2L26 9M-4 25L3 26M-26 10L-22 15", White, 4),
            ["ladle"] = a =>
                a.Rod("M-6 14L30-42Q38-50 44-40", Steel, 9)
                    .Add("M-48 10H14C14 54-48 54-48 10Z", Steel)
                    .Oval(-17, 10, 30, 8, Orange)
                    .Line("M-30-6Q-38-16-30-26M-14-8Q-22-18-14-30", Slate, 4),
            ["spatula"] = a =>
                a.Joint(0, 0, 30, () =>
                    a.Add("M-20-44L20-54C26-20 18-10 6 0L7 50Q0 58-7 50L-6 0C-20-8-24-20-20-44Z", Straw)
                        .Inlay("M-8-40V-14M6-44V-16", Wood.Light(.3f), 3)
                        .Dots(3, Wood, 0, 44)
                ),
            ["burnt-pan"] = a =>
                a.Rod("M22 24L48 12", Wood, 11)
                    .Oval(-12, 28, 38, 19, Slate)
                    .Mark(Shape.Scallop(-12, 26, 22, 9, 8), Night)
                    .Add(Shape.Scallop(-14, -6, 13, 10, 6), Sumi)
                    .Add(Shape.Scallop(4, -32, 22, 14, 7), Sumi),
            ["abacus"] = a =>
                a.Add(Shape.Round(Box(-49, -30, 98, 62), 6), Wood)
                    .Mark("M-41-22H41V24H-41Z", Paper)
                    .Line("M-41-6H41M-30-22V24M-10-22V24M10-22V24M30-22V24", Wood, 3)
                    .Dots(6.5f, Scarlet, -30, -15, -10, -15, 10, -15, 30, -15)
                    .Dots(6.5f, Indigo, -30, 2, -30, 17, -10, 17, -10, 7, 10, 2, 10, 11, 30, 17),
            ["slipper"] = a =>
                a.Add("M-46-16Q-24-4-6-14C10-2 48-4 48 24H-46Z", Snow)
                    .Inlay(Shape.Circle(48, 22, 24), Scarlet)
                    .Inlay("M-4-14L-12 8", Scarlet, 8)
                    .Add(Shape.Round(Box(-49, 21, 100, 12), 6), Scarlet),
            ["calendar"] = a =>
                a.Add("M-40-36H40V44H-40Z", Paper)
                    .Inlay("M-40-36H40V-14H-40Z", Scarlet)
                    .Rod("M-20-46V-30M20-46V-30", Steel, 7)
                    .Dots(4, Slate, -26, 0, -9, 0, 9, 0, 26, 0, -26, 15, -9, 15, -26, 30, -9, 30)
                    .Line("M17 8A15 15 0 1 0 18 8M11 17L23 29M23 17L11 29", Scarlet, 4),
            ["alarm-clock"] = a =>
                a.Rod("M-20 30L-30 45M20 30L30 45", Slate, 7)
                    .Pair("M10-38C26-58 52-34 40-16Z", Gold)
                    .Ball(0, 4, 37, Scarlet)
                    .Mark(Shape.Circle(0, 4, 28), Paper)
                    .Line("M0-15V4L14 12", Sumi, 5),
            ["comb"] = a =>
                a.Joint(0, 0, -20, () =>
                    a.Rod("M-36 0V26M-24 0V26M-12 0V26M0 0V26M12 0V26M24 0V26M36 0V26", Straw, 7)
                        .Add("M-44 4C-44-40 44-40 44 4Z", Scarlet)
                        .Mark(Shape.Scallop(0, -12, 8, 8, 5), Paper)
                ),
            ["hand-mirror"] = a =>
                a.Joint(0, 0, 22, () =>
                    a.Rod("M0 14V48", Gold, 12)
                        .Add(Shape.Scallop(0, -16, 29, 32, 12), Gold)
                        .Oval(0, -16, 22, 26, Aqua)
                        .Inlay("M-14-10L6-34M-8 0L14-26", White, 5)
                ),
            ["bed-hair"] = a =>
                a.Joint(0, 6, 30, () =>
                        a.Rod("M0 10V44", Aqua, 12)
                            .Oval(0, -8, 21, 27, Aqua)
                            .Mark(Shape.Oval(0, -8, 14, 20), Paper)
                            .Dots(2.5f, Sumi, -6, -18, 6, -18, 0, -8, -6, 2, 6, 2)
                    )
                    .Rod("M-6-14C-40-4-52-36-32-38C-20-38-24-24-32-26M6-22C-8-50 22-56 20-42M22-10C50-6 52-36 38-32", Orange, 7),
            ["ribbon"] = a =>
                a.Pair("M2 0L34 40L18 38L12 50L-4 6Z", Scarlet.Deep(.1f))
                    .Pair("M0-8C20-46 50-40 48-10C48 18 20 14 0-2Z", Scarlet)
                    .Line("M12-8L30-16M-12-8L-30-16", Lip, 3)
                    .Ball(0, -6, 11, Rose),
            ["casket"] = a =>
                a.Add("M-38-2H38V38H-38Z", Lilac)
                    .Add("M-43-2V-14Q-43-28-28-28H28Q43-28 43-14V-2Z", Violet)
                    .Inlay("M-34-15H34", Gold, 3)
                    .Ball(0, 4, 9, Gold)
                    .Pair("M24 38H36V46H24Z", Gold),
            ["present"] = a =>
                a.Pair("M0-22C8-56 44-44 26-22Z", Gold)
                    .Add("M-36-6H36V44H-36Z", Coral)
                    .Add("M-43-24H43V-4H-43Z", Coral)
                    .Add("M-8-24H8V44H-8Z", Gold),
            ["torn-wrap"] = a =>
                a.Add("M-32-20H32V40H-32Z", Straw)
                    .Add("M-40-6L-26 10L-16-4L-4 16L10 0L20 14L40-12V46H-40Z", Mint)
                    .Dots(5, Paper, -24, 30, 0, 34, 24, 28)
                    .Add("M-44-40L-20-48L-24-28L-34-32Z", Mint)
                    .Add("M16-44L46-42L36-24L28-34Z", Mint),
            ["knot"] = a =>
                a.Rod("M-44 38C-10 20 46 0 38-26C30-48 0-34 0-4", Paper, 10)
                    .Rod("M44 38C10 20-46 0-38-26C-30-48 0-34 0-4", Scarlet, 10)
                    .Ball(0, 10, 11, Gold),
            ["last-page"] = a =>
                a.Add("M-36-46H36V46H-36Z", Paper)
                    .Line("M-24-32H24M-24-20H24M-24-8H4", Slate, 4)
                    .Mark(Shape.Svg(Sign.Heart).At(-10, 22, .8f), Coral)
                    .Add("M14 34C14 4 30-14 50-22C50 4 38 22 14 34Z", Aqua)
                    .Line("M8 42L38-4", Indigo, 3),
            ["blank-page"] = a =>
                a.Add("M-38-46H38V22L14 46H-38Z", White)
                    .Add("M38 22L14 46Q20 32 14 20Q28 26 38 22Z", Lilac)
                    .Line("M-26-22V-34H-14M14-34H26V-22M-26 22V34H-14", Gold, 4)
                    .Mark(Shape.Star(0, -2, 13, 4, .3f), Lilac),
            ["next-page"] = a =>
                a.Add("M-46-40H22V42H-46Z", Paper)
                    .Line("M-36-26H10M-36-14H10", Slate, 4)
                    .Dots(3.5f, Sumi, -34, 30, -23, 30, -12, 30)
                    .Add("M-14 0H18V-18L52 12L18 42V24H-14Z", Scarlet),
            ["scissors"] = a =>
                a.Mirrored(() => a.Add("M-8 12L24-50Q32-22 6 14Z", Steel).Add(Ring(18, 9).At(-21, 28), Scarlet)).Ball(0, 2, 5, Gold),
            ["glue-pot"] = a =>
                a.Rod("M8-20L30-48", Wood, 9)
                    .Add("M-26-20H26C54 4 46 44 22 44H-22C-46 44-54 4-26-20Z", Mint)
                    .Add("M-32-26H32V-12Q28 4 20-8Q12-12 8 4Q0 18-6 0Q-10-12-18-6Q-30 2-32-12Z", Snow)
                    .Mark(Shape.Oval(0, 27, 18, 9), Paper),
            ["tin-phone"] = a =>
                a.Line("M-22 8C-24 50 10 52 8 32C6 18-12 30 2 40C22 50 24 24 21 2", Scarlet, 3)
                    .Joint(-28, -10, -20, () =>
                        a.Add("M-19-24H19L12 20H-12Z", Paper).Inlay("M-20-4H20", Aqua, 9).Oval(0, -24, 19, 6, Crease)
                    )
                    .Joint(28, -16, 20, () =>
                        a.Add("M-19-24H19L12 20H-12Z", Paper).Inlay("M-20-4H20", Rose, 9).Oval(0, -24, 19, 6, Crease)
                    ),
            ["ear-trumpet"] = a =>
                a.Rod("M-2 8Q26 16 34 44", Gold, 13)
                    .Add("M-30-42C-20-14 0-6 12 6L2 22C-14 12-30 12-48 16Z", Gold)
                    .Joint(-38, -13, 17, () => a.Oval(0, 0, 10, 31, GoldDeep))
                    .Add(Shape.Svg(Sign.Heart).At(26, -28, 1.1f), Rose),
            ["whisper"] = a =>
                a.Add("M-48-40H22V2H-18L-34 16V2H-48Z", Lilac)
                    .Dots(4, Sumi, -28, -19, -13, -19, 2, -19)
                    .Add("M-8-2H48V34H38V47L24 34H-8Z", Paper)
                    .Dots(3, Violet, 8, 16, 20, 16, 32, 16),
        };
}
