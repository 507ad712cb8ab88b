using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

public static partial class Motifs
{
    /// <summary>Outdoor things: weather, garden, market, road and fair.</summary>
    static Dictionary<string, Func<Cutout, Cutout>> Abroad =>
        new()
        {
            ["sewn-cloud"] = a =>
                a.Add(Shape.Scallop(-4, 12, 38, 23, 8), Snow)
                    .Line("M-32 16H-22M-13 16H-3M6 16H14", Coral, 4)
                    .Add("M16 16L38-44Q46-48 45-38Z", Steel)
                    .Line("M41-39C20-56 6-30-14-38", Coral, 3),
            ["weathercock"] = a =>
                a.Rod("M0 10V48M-30 32H30", Sumi, 5)
                    .Add("M26 23L44 32L26 41Z", Gold)
                    .Add(Shape.Scallop(20, -42, 7, 5, 5), Scarlet)
                    .Add("M28-34L42-28L28-23Z", Orange)
                    .Add("M-44-36Q-20-44-12-16Q6-12 9-30C12-44 32-42 31-26C34 24-30 26-32-8L-44-12L-36-22Z", Gold)
                    .Line("M-12-4Q0 8 12-4", GoldDeep, 4)
                    .Dots(3, Sumi, 22, -30),
            ["shower"] = a => a.Rod("M-24 18L-32 40M0 20L-9 47M24 18L16 40", Aqua, 8).Add(Shape.Scallop(0, -16, 40, 22, 8), Slate),
            ["shell"] = a =>
                a.Add("M-18 26H18L22 44H-22Z", Rose.Deep(.1f))
                    .Add("M0 40L-46-2Q-52-22-34-26Q-30-44-12-38Q0-52 12-38Q30-44 34-26Q52-22 46-2Z", Rose)
                    .Inlay("M0 38L-34-26M0 38L-12-38M0 38L12-38M0 38L34-26", Paper, 4),
            ["anchor"] = a =>
                a.Add(Ring(13, 6).At(0, -37), Indigo)
                    .Rod("M0-24V42M-20-14H20M-36 14C-30 52 30 52 36 14", Indigo, 10)
                    .Pair("M24 18L42 0L48 26Z", Indigo),
            ["sandcastle"] = a =>
                a.Rod("M0-24V-48", Wood, 4)
                    .Add("M2-49L24-41L2-34Z", Aqua)
                    .Add("M-16-26H-7V-19H7V-26H16V20H-16Z", Straw)
                    .Add("M-44 44V-4H-35V4H-27V-4H-18V10H14L22 22L32 18L50 44Z", Straw)
                    .Mark("M-10 44V32Q0 18 10 32V44Z", Wood)
                    .Ball(36, 2, 6, Straw)
                    .Ball(44, 14, 4, Straw),
            ["watering-can"] = a =>
                a.Rod("M24-10C58-20 56 30 26 28", Leaf, 7)
                    .Rod("M-10 26L-34-12", Leaf, 10)
                    .Add("M-14-16H30L34 40H-18Z", Leaf)
                    .Inlay("M-20 12H36", Lime, 9)
                    .Add("M-48-8L-24-26L-26-6L-34 0Z", Gold)
                    .Dots(4, Aqua, -46, -24, -36, -34, -48, -40),
            ["pine-cone"] = a =>
                a.Rod("M0-34L6-48", Leaf, 7)
                    .Add(Shape.Scallop(0, 5, 29, 38, 12), Wood)
                    .Inlay(
                        "M-36-18Q-24 0-12-18Q0 0 12-18Q24 0 36-18M-24-2Q-12 18 0-2Q12 18 24-2M-36 14Q-24 32-12 14Q0 32 12 14Q24 32 36 14M-12 32Q0 46 12 32",
                        Straw,
                        4
                    ),
            ["weeds"] = a =>
                a.Pair("M0 40C10 14 26 0 50 0L38 12L42 18L28 24L30 32Z", Leaf)
                    .Add("M-6 40Q-14 0-34-24Q-2-6 4 40Z", Lime)
                    .Rod("M2 40Q12 6 10-20", Leaf, 5)
                    .Add(Shape.Scallop(10, -28, 16, 16, 10), Gold)
                    .Oval(0, 42, 28, 7, Wood),
            ["coins"] = a =>
                a.Ball(-20, -16, 26, Steel)
                    .Mark(Ring(18, 15).At(-20, -16), Slate)
                    .Ball(26, -4, 22, Orange)
                    .Add(Ring(28, 7).At(-4, 20), Gold)
                    .Mark(Ring(21, 18).At(-4, 20), GoldDeep),
            ["scales"] = a =>
                a.Rod("M0-40V40M-34-28H34", Gold, 7)
                    .Mirrored(() => a.Line("M18 10L33-28L48 10", GoldDeep, 3).Add("M15 10H51Q33 32 15 10Z", Gold))
                    .Add("M-22 47Q0 24 22 47Z", Wood)
                    .Ball(0, -40, 7, Scarlet),
            ["sold-out"] = a =>
                a.Rod("M-32 4C-30-50 30-50 32 4", Wood, 6)
                    .Add("M-44 0H44L34 44H-34Z", Straw)
                    .Inlay("M-44 14H44M-44 29H44M-20 0V44M0 0V44M20 0V44", Wood, 2)
                    .Rod("M-18-6L18 30M18-6L-18 30", Scarlet, 11),
            ["tuning-fork"] = a =>
                a.Joint(0, 0, 16, () =>
                    a.Rod("M-13-44V-4C-13 16 13 16 13-4V-44M0 12V42", Steel, 9)
                        .Ball(0, 44, 8, Gold)
                        .Line("M28-40Q36-28 28-16M39-46Q50-28 39-10M-28-40Q-36-28-28-16", Violet, 4)
                ),
            ["bell"] = a =>
                a.Rod("M0-26C-26-54 26-54 0-26", Scarlet, 6)
                    .Ball(0, 9, 37, Gold)
                    .Inlay("M-40-2H40M-40 6H40", GoldDeep, 3)
                    .Line("M0 24V43", Sumi, 5)
                    .Dots(7, Sumi, 0, 22)
                    .Dots(5, Gleam, -16, -13),
            ["notes"] = a =>
                a.Rod("M-16 28V-30M34 18V-40", Violet, 7)
                    .Add("M-19-36L37-48V-30L-19-18Z", Violet)
                    .Oval(-29, 30, 17, 13, Violet)
                    .Oval(21, 20, 17, 13, Violet),
            ["signpost"] = a =>
                a.Rod("M0-46V46", Wood, 10)
                    .Add("M-30-38H30L46-24L30-10H-30Z", Straw)
                    .Add("M30-2H-30L-46 12L-30 26H30Z", Aqua)
                    .Line("M-18-24H22M-22 12H18", Sumi, 4),
            ["wheel"] = a =>
                a.Around(0, 0, 8, () => a.Rod("M0 0V-38", Straw, 7)).Add(Ring(47, 34), Wood).Ball(0, 0, 12, Slate).Dots(4, Sumi, 0, 0),
            ["satchel"] = a =>
                a.Rod("M-18-18C-18-46 18-46 18-18", Wood, 7)
                    .Add(Shape.Round(Box(-44, -20, 88, 62), 12), Orange)
                    .Add("M-44-20H44V4Q0 24-44 4Z", Wood)
                    .Ball(0, 12, 8, Gold),
            ["umbrella"] = a =>
                a.Rod("M0-48V34C0 50-20 50-20 36", Wood, 6)
                    .Add("M-50 4C-48-52 48-52 50 4Q38-8 25 4Q12-8 0 4Q-12-8-25 4Q-38-8-50 4Z", Aqua)
                    .Inlay("M0-40Q-24-26-25 4H0ZM0-40Q40-36 52 4H25Q24-26 0-40Z", Snow),
            ["boot"] = a =>
                a.Add("M-32-40H12V4C28 12 46 14 46 36H-32Z", Gold)
                    .Add("M-36-46H16V-32H-36Z", Orange)
                    .Add("M-35 34H48V45H-6V41H-14V45H-35Z", Wood)
                    .Line("M-22-20V12", Gleam, 5),
            ["splash"] = a =>
                a.Add("M-46 34C-50 20-24 18-4 20C20 16 52 22 46 36C36 50-36 50-46 34Z", Wood.Light(.3f))
                    .Mirrored(() => a.Add("M8 28C14 0 30-22 44-14C56-2 30 4 8 28Z", Aqua))
                    .Add("M0 26C-22-20-12-34 0-34C12-34 22-20 0 26Z", Aqua)
                    .Ball(-28, -36, 6, Aqua)
                    .Ball(26, -40, 7, Aqua),
            ["snow-hare"] = a =>
                a.Oval(0, 34, 50, 10, Scarlet)
                    .Add("M-42 32C-46-22 34-30 44 32Z", Snow)
                    .Add("M14-2Q-16-10-18-40Q12-34 14-2Z", Leaf)
                    .Add("M22 0Q6-24 18-46Q36-24 22 0Z", Leaf)
                    .Dots(5, Scarlet, 26, 14),
            ["mitten"] = a =>
                a.Joint(0, 0, -12, () =>
                    a.Add("M-26 28V-18C-26-56 22-56 22-18V-6C40-28 58-4 22 28Z", Scarlet)
                        .Inlay("M-28-6L-18-16L-8-6L2-16L12-6L22-16", Paper, 5)
                        .Add(Shape.Round(Box(-31, 24, 58, 22), 9), Snow)
                ),
            ["snowflake"] = a => a.Around(0, 0, 6, () => a.Rod("M0 0V-46M-12-38L0-26L12-38", Aqua, 7)).Ball(0, 0, 10, Snow),
            ["shooting-star"] = a =>
                a.Add("M-18 0Q6-40 46-48L34-30L50-26L36-12L46-2Q16 2 0 28Z", Aqua)
                    .Inlay("M-10 10Q10-18 38-28", Snow, 5)
                    .Add(Shape.Star(-18, 18, 34), Gold),
            ["first-star"] = a =>
                a.Ball(0, 0, 44, Indigo)
                    .Inlay("M-50 22Q0 8 50 22V50H-50Z", Orange)
                    .Inlay("M-50 36Q-20 20 4 34Q28 24 50 34V50H-50Z", Sumi)
                    .Add(Shape.Star(0, -14, 38, 4, .3f), Lemon)
                    .Dots(6, White, 0, -14),
            ["overcast"] = a =>
                a.Add(Shape.Star(22, -22, 28), Gold)
                    .Add(Shape.Scallop(-4, 14, 40, 22, 8), Slate)
                    .Add(Shape.Scallop(20, 30, 22, 12, 7), Steel),
            ["sundial"] = a =>
                a.Ball(-32, -32, 14, Orange)
                    .Oval(0, 24, 48, 23, Straw)
                    .Dots(2.5f, Wood, -38, 22, -28, 35, -10, 41, 10, 41, 28, 35, 38, 22)
                    .Mark("M-8 24L38 30L20 20Z", Wood)
                    .Add("M-12 26L20-28V22Z", Slate),
            ["cog"] = a =>
                a.Add(Shape.Svg(Sign.Gear).At(26, -26, 1.3f), Steel)
                    .Add(Shape.Svg(Sign.Gear).At(-11, 12, 2.1f), Gold)
                    .Dots(9, Wood, -11, 12)
                    .Dots(5, Slate, 26, -26),
            ["firework"] = a =>
                a.Ball(0, 0, 46, Sumi)
                    .Around(0, 0, 10, () => a.Line("M0-12V-27", Gold, 4).Dots(4, Rose, 0, -37).Dots(2.5f, Aqua, 10, -31))
                    .Dots(5, White, 0, 0),
            ["mask"] = a =>
                a.Pair("M10-24L36-50L40-8Z", Snow)
                    .Add("M-40-10C-36-38 36-38 40-10C44 18 16 30 0 48C-16 30-44 18-40-10Z", Snow)
                    .Mirrored(() =>
                        a.Mark("M22-27L32-38L34-20Z", Scarlet).Line("M10 4Q18-8 29-4", Sumi, 4).Line("M18 16L32 11M14 24L25 21", Scarlet, 3)
                    )
                    .Dots(4, Sumi, 0, 38)
                    .Dots(5, Scarlet, 0, -16),
            ["candy-cutout"] = a =>
                a.Add(Shape.Round(Box(-44, -34, 78, 78), 8), Rose)
                    .Inlay(Shape.Star(-5, 6, 28), Lip, 3)
                    .Inlay("M4-36L-2-22L6-10", Paper, 4)
                    .Add("M14 4L42-44L48-40Z", Steel)
                    .Ball(45, -43, 7, Aqua),
            ["footprint"] = a =>
                a.Add("M-20-10C-16-30 24-30 22-4C20 12 8 16 10 32C10 52-18 52-18 32Z", Orange)
                    .Ball(-18, -35, 9, Orange)
                    .Ball(-1, -39, 6, Orange)
                    .Ball(12, -36, 5, Orange)
                    .Ball(22, -29, 5, Orange)
                    .Ball(29, -19, 4, Orange),
            ["footprints"] = a =>
                a.Mirrored(() =>
                    a.Joint(24, 0, 12, () =>
                        a.Add("M-15 8C-24-48 24-48 15 8Z", Slate)
                            .Add("M-13 16H13C16 44-16 44-13 16Z", Slate)
                            .Line("M-8-18H8M-8-6H8", Steel, 4)
                    )
                ),
            ["blossom"] = a =>
                a.Around(0, 0, 5, () => a.Add("M0 0C-26-16-22-42-8-48L0-39L8-48C22-42 26-16 0 0Z", Rose)).Dots(8, Lemon, 0, 0),
            ["fan"] = a =>
                a.Rod("M0 10V48", Straw, 9)
                    .Oval(0, -12, 40, 35, Snow)
                    .Inlay("M-44 0Q-22-14 0 0T44 0V30H-44Z", Aqua)
                    .Inlay("M0 22L-24 4M0 22V0M0 22L24 4", Snow, 2)
                    .Mark("M-14-24Q0-36 10-24L20-32V-14L10-21Q0-12-14-24Z", Scarlet),
            ["dumplings"] = a =>
                a.Ball(24, -26, 22, Lemon)
                    .Ball(-10, -12, 14, Snow)
                    .Ball(-24, 10, 14, Snow)
                    .Ball(4, 10, 14, Snow)
                    .Add("M-46 20H26L20 30H10V47H-30V30H-40Z", Straw)
                    .Dots(4, Wood, -10, 37),
            ["snowman"] = a =>
                a.Ball(0, 20, 29, Snow)
                    .Ball(0, -16, 21, Snow)
                    .Add("M-14-32L-8-50H12L16-30Z", Aqua)
                    .Rod("M-18 1Q0 10 18 1L24 18", Scarlet, 7)
                    .Dots(3, Sumi, -8, -18, 8, -18, 0, 22, 0, 34),
            ["lantern"] = a =>
                a.Add("M-16-48H16V46H-16Z", Plum)
                    .Oval(0, -1, 38, 37, Scarlet)
                    .Inlay("M-40-18Q0-26 40-18M-40-1H40M-40 16Q0 24 40 16", Lip, 2)
                    .Mark(Shape.Oval(0, -1, 17, 26), Lemon.Fade(.75f)),
            ["candle"] = a =>
                a.Oval(0, 40, 38, 9, Wood)
                    .Add("M-17-8H17V40H-17Z", Gold)
                    .Inlay("M-17-8H17V6Q10 22 5 6Q-2 0-6 12Q-14 20-17 4Z", Paper)
                    .Add("M0-52C22-28 16-12 0-12C-16-12-20-28 0-52Z", Orange)
                    .Mark(Shape.Oval(0, -22, 5, 8), Lemon),
            ["drum"] = a =>
                a.Rod("M-40-46L-6-20M40-46L6-20", Straw, 7)
                    .Add("M-38-8Q-50 16-36 38Q0 52 36 38Q50 16 38-8Z", Scarlet)
                    .Oval(0, -8, 38, 15, Paper)
                    .Dots(3, Gold, -32, 12, -16, 17, 0, 19, 16, 17, 32, 12),
            ["boulder"] = a =>
                a.Add("M-46 40L-40-6L-14-36L22-32L44 0L48 40Z", Slate)
                    .Inlay("M-50-2Q0 16 50-2", Straw, 11)
                    .Add("M-18 10H-6L-10 20H-2L-10 36L-20 24H-14ZM10 10H22L18 20H26L18 36L8 24H14Z", Snow),
            ["trophy"] = a =>
                a.Mirrored(() => a.Rod("M24-30C56-36 48 2 18 2", Gold, 6))
                    .Rod("M0 10V34", GoldDeep, 12)
                    .Add("M-30-42H30C32 0 18 16 0 16C-18 16-32 0-30-42Z", Gold)
                    .Add("M-26 32H26V47H-26Z", Wood)
                    .Mark(Shape.Star(0, -16, 14), Paper),
            ["lighthouse"] = a =>
                a.Pair("M0-28L50-44V-12Z", Lemon)
                    .Add("M-13-16H13L22 47H-22Z", Snow)
                    .Inlay("M-24 4H24M-24 30H24", Scarlet, 12)
                    .Add("M-11-36H11V-16H-11Z", Gold)
                    .Add("M-17-35L0-51L17-35Z", Scarlet),
            ["tower"] = a =>
                a.Add("M-20-14H20L26 47H-26Z", Steel)
                    .Inlay("M-26 8H26M-26 28H26", Slate, 3)
                    .Add("M-30-12L0-52L30-12Z", Indigo)
                    .Mark("M-7 47V36Q0 26 7 36V47ZM-5 4V-3Q0-10 5-3V4Z", Sumi),
            ["wave"] = a =>
                a.Add("M-48 40C-48-20-10-48 22-38C44-30 46-6 28-2C32-18 8-22 4-2C2 20 28 26 48 18V40Z", Aqua)
                    .Inlay("M-30-10C-14-44 40-48 38-8", Snow, 10),
            ["tree"] = a =>
                a.Rod("M0 10V44", Wood, 13)
                    .Add(Shape.Scallop(0, -12, 35, 29, 9), Leaf)
                    .Add("M14 2H28V34L21 28L14 34Z", Rose)
                    .Dots(4, Lime, -16, -20, 6, -28, -4, -4),
            ["bee"] = a =>
                a.Pair("M2-12C4-56 44-46 20-12Z", Snow)
                    .Oval(0, 12, 42, 28, Gold)
                    .Inlay("M2-20V44M24-20V44", Sumi, 10)
                    .Dots(4, Sumi, -24, 6),
            ["pouch"] = a =>
                a.Add("M-14-22L-28-46Q0-38 28-46L14-22Z", Mint)
                    .Add("M-14-24H14C56 4 52 46 0 46C-52 46-56 4-14-24Z", Mint)
                    .Rod("M-17-22H17L32-10", Scarlet, 6)
                    .Mark(Shape.Scallop(0, 16, 15, 15, 8), Paper),
            ["charm"] = a =>
                a.Rod("M0-28C-22-54 22-54 0-28", Gold, 5)
                    .Add("M-14-32H14L30-16V46H-30V-16Z", Violet)
                    .Mark("M-11-4H11V36H-11Z", Paper)
                    .Line("M0 4V28", Scarlet, 4)
                    .Line("M-14-14L0-22L14-14", Gold, 5),
            ["lots"] = a =>
                a.Rod("M6-18L22-46", Paper, 9)
                    .Dots(5, Scarlet, 22, -45)
                    .Add("M-28-16L-12-24H12L28-16V40L12 47H-12L-28 40Z", Scarlet)
                    .Mark("M-11-6H11V36H-11Z", Paper)
                    .Line("M-8 4H8M0-2V13M-5 13H5M-6 19H6V29H-6Z", Sumi, 3),
            ["raffle-drum"] = a =>
                a.Rod("M-22 44L0-6L22 44", Wood, 8)
                    .Add(Shape.Star(0, -8, 40, 4, 1, .05f), Scarlet)
                    .Around(0, -8, 8, () => a.Line("M0-12V-34", Gold, 2))
                    .Rod("M0-8L30 4H46", Steel, 6)
                    .Ball(0, -8, 7, Gold)
                    .Ball(-38, 38, 8, Gold),
            ["flame"] = a =>
                a.Add(Shape.Svg(Sign.Of(Element.Red)).At(0, 0, 2.8f), Scarlet).Mark(Shape.Svg(Sign.Of(Element.Red)).At(0, 20, 1.3f), Lemon),
            ["boat"] = a =>
                a.Rod("M0-46V20", Wood, 5)
                    .Add("M5-44Q40-20 40 12H5Z", Snow)
                    .Add("M-5-30L-34 12H-5Z", Coral)
                    .Add("M-48 20H48L30 44H-30Z", Wood),
            ["idea"] = a =>
                a.Add("M-13 22H13V40Q0 52-13 40Z", Steel)
                    .Add("M-14 24C-14 8-32 2-32-16C-32-56 32-56 32-16C32 2 14 8 14 24Z", Lemon)
                    .Mark(Shape.Star(0, -14, 17, 4, .35f), Orange),
            ["idea-abroad"] = a =>
                a.Rod("M28 0V47", Wood, 7).Joint(-12, 4, -8, () => _all["idea"](a)).Add("M12 8H36L47 18L36 28H12Z", Leaf),
        };
}
