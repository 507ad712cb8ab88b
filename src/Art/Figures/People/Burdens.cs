/*
 * Maps a look's words to what is drawn behind a person, from wings and tails to heavy loads.
 * Costume.Named finds the entries for a look, and each draws on the Cutout it is given, with
 * colours from Tones where they should match the person. Pieces that belong to a moving part go
 * through Cape, Tail, Wings or AsLimb, which tie them to a limb or a root point; others, such as
 * signpost and strongbox, are drawn directly or in a Joint. FoxTail and the Brush outline are
 * shared by the bushy tails.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Wings, tails, capes and loads behind a person. They extend to the left, where no weapon covers them.</summary>
static class Burdens
{
    /// <summary>
    /// The outline of a bushy tail, upright with its root at 0 0 and its tip at -4 -150. The root
    /// must stay at the origin, because hound-tail and FoxTail turn and scale the path about that
    /// point; otherwise the tail would come away from the body. A change here alters both kinds,
    /// and FoxTail's coloured tip is fitted to this height.
    /// </summary>
    const string Brush = "M0 0C-50-10-62-84-4-150C2-120 60-50 0 0Z";

    /// <summary>
    /// The keys are words of a look, and some are also written out in Costume: MarksOf and ByLot
    /// name wings, bat-wings, devil-tail and cape. If a key is renamed here alone, those words
    /// become unknown and the piece is silently left out. Each path given to Wings starts at the
    /// same point as its root, such as 18 -100 for wings, so a wing that is moved needs both
    /// changed. The cat, hound and fox tails take the hair colour, as do the matching ears in
    /// Headwear.
    /// </summary>
    public static readonly Pieces All = new()
    {
        ["wings"] = (a, _) =>
            a.Wings(18, -100, "M18-100C50-130 110-178 146-160Q146-138 128-130Q140-114 116-104Q120-84 94-84Q84-62 18-80Z", Snow),
        ["little-wings"] = (a, _) => a.Wings(18, -76, "M18-76C50-80 84-118 108-104Q108-88 96-82Q100-66 82-62Q68-44 18-60Z", Snow),
        ["bat-wings"] = (a, _) =>
            a.Wings(18, -88, "M18-88C50-120 96-150 142-124Q120-110 126-84Q104-96 94-68Q74-84 58-60Z", Wine.Deep(.25f)),
        ["bee-wings"] = (a, _) =>
            a.Wings(
                18,
                -104,
                "M18-104C70-190 150-230 160-186C164-150 100-118 60-108C130-112 140-66 108-62C76-60 40-84 18-104Z",
                Aqua.Light(.6f)
            ),
        ["paper-wings"] = (a, _) =>
            a.Wings(18, -100, "M18-100L164-44L112-40L122-6L76-24L64 0Z", Steel)
                .Wings(18, -110, "M18-110L92-214L168-262L152-204L180-196L142-156L162-136L104-104Z", Snow),
        ["sheltering-wing"] = (a, _) =>
            a.AsLimb(Limb.Cape, -20, -110, () =>
                    a.Add(
                            "M-20-100C-50-170-40-280-110-284C-170-284-204-220-206-150Q-186-156-178-178Q-178-150-164-134Q-146-150-146-174Q-138-144-122-134Q-110-150-112-170Q-90-100-20-80Z",
                            Snow
                        )
                        .Inlay("M-178-178Q-170-226-140-246M-146-174Q-142-206-122-226M-112-170L-106-200", Aqua, 4)
                )
                .AsLimb(Limb.RightWing, 18, -100, () => a.Add("M18-110Q100-150 112-40Q96-46 90-60Q84-40 70-34Q40-60 18-80Z", Snow)),
        ["cape"] = (a, t) =>
            Cape(a, () =>
                a.Add("M-24-126C-70-116-110-70-146-50Q-120-4-60-14Q0 0 62-16Q66-90 24-126Z", t.Deep)
                    .Inlay("M-146-50Q-120-4-60-14Q0 0 62-16", t.Trim, 12)
            ),
        ["ragged-cape"] = (a, _) =>
            Cape(a, () =>
                a.Add(
                        "M0-120L-104-176L-70-116Q-130-90-158-20L-118-40L-104-4L-74-28L-48 0L0-20L48 0L70-26L106-10Q100-80 66-116L100-172Z",
                        Orange
                    )
                    .Inlay("M0-120L-104-176L-70-116Q-130-90-158-20M106-10Q100-80 66-116L100-172L0-120", Sumi, 20)
            ),
        ["devil-tail"] = (a, _) => Tail(a, () => a.Rod("M-20-36Q-90 0-100-40", Sumi, 7).Add("M-102-68L-84-36L-116-34Z", Wine)),
        ["cat-tail"] = (a, t) =>
            Tail(a, () =>
                a.Rod("M-20-30C-110 0-130-50-104-84Q-94-108-118-116", t.Hair, 19)
                    .Inlay("M-126-46L-104-40M-116-84L-96-72M-84-32L-90-8", t.Tress.Deep(.3f), 7)
            ),
        ["hound-tail"] = (a, t) => Tail(a, () => a.Joint(24, -30, 70, () => a.Add(Brush, t.Hair), .7f, .66f)),
        ["fox-tail"] = (a, t) => Tail(a, () => FoxTail(a, t, -84)),
        ["fox-tails"] = (a, t) => Tail(a, () =>
            {
                // The only tail with a positive angle, so FoxTail roots it at x = 20 and it leans
                // to the other side from the rest.
                FoxTail(a, t, 72);
                // The three tails on this side are 28 degrees apart, at -34, -62 and -90, and all
                // share the root at -20 -36. Keep the step even when adding one, or the fan looks
                // uneven.
                FoxTail(a, t, -34);
                FoxTail(a, t, -62);
                // Drawn last and lying flat: the tip, 165 units from the root, ends near -185 -32.
                // This is how far the fan reaches to the left.
                FoxTail(a, t, -90);
            }),
        ["signpost"] = (a, _) =>
            a.Joint(-84, -20, -9, () =>
                a.Rod("M0 0V-214", Wood, 13)
                    .Add("M20-204H-50L-72-184L-50-164H20Z", Straw)
                    .Line("M-46-184H0", Wood, 5)
                    .Add("M-56-148H10L30-132L10-114H-56Z", Lime)
                    .Line("M-42-131H-6", Leaf, 5)
            ),
        ["shop-flag"] = (a, _) =>
            Cape(a, () =>
                a.Joint(-60, -40, -13, () =>
                    a.Add("M-70-270H0V-96L-18-108L-35-94L-52-108L-70-96Z", Indigo)
                        .Inlay("M-70-256H0M-70-128q9-12 18 0t18 0t18 0t18 0", Paper, 5)
                        .Mark(Shape.Oval(-36, -204, 22, 28), Orange)
                        .Inlay("M-60-216H-12M-60-204H-12M-60-192H-12", Lemon, 2.5f)
                        .Line("M-46-233H-26M-46-175H-26M-36-175V-160", Paper, 6)
                        .Rod("M0 0V-284M4-272H-74", Wood, 8)
                )
            ),
        ["great-brush"] = (a, _) =>
            a.Joint(-6, -60, -46, () =>
                a.Rod("M0 70V-124", Scarlet, 20)
                    .Add("M-17-140H17V-116H-17Z", Gold)
                    .Add("M-17-140C-56-180-14-214-26-258C26-226 52-178 17-140Z", Paper)
                    .Inlay("M-50-180L-20-190L-10-172L4-190L16-174L50-196V-270H-50Z", Night)
            ),
        ["wave"] = (a, _) =>
            Cape(a, () =>
                a.Add(
                        "M110-6C60 8-120 14-156-30C-186-74-160-136-122-126C-100-118-104-92-124-94C-132-60-60-40 60-44Q124-60 140-44Q140-16 110-6Z",
                        Aqua
                    )
                    .Inlay("M-140-104Q-168-50-100-24Q0-6 110-28", White, 5)
                    .Ball(-150, -152, 11, Aqua)
                    .Ball(-124, -164, 7, Aqua)
            ),
        ["strongbox"] = (a, _) =>
            a.Joint(-88, -96, -9, () =>
                a.Oval(-24, -68, 18, 12, Gold)
                    .Oval(-2, -74, 18, 12, Lemon)
                    .Add(Shape.Round(new(-62, -64, 56, 64), 12), Slate)
                    .Add(Shape.Round(new(-50, -52, 44, 52), 7), Slate.Deep(.25f))
                    .Rod("M-44-6H16M-14-36V24", Gold, 7)
                    .Ball(-14, -6, 19, Gold)
                    .Dots(7, Sumi, -14, -6)
            ),
        ["taiko"] = (a, _) =>
            a.Rod("M-140-4L-84-70M-64-4L-120-70", Sumi, 11)
                .Add("M-112-170H-62C-20-150-20-60-62-40H-112Z", Wood)
                .Oval(-112, -105, 54, 66, Paper)
                .Inlay(Shape.Oval(-112, -105, 47, 59), Sumi, 7)
                .Around(-112, -105, 8, () => a.Mark(Shape.Oval(0, -24, 7, 11), Indigo))
                .Dots(9, Gold, -112, -105),
        ["dyed-cloth"] = (a, t) =>
            Cape(a, () =>
                a.Add(
                        "M30-110C-40-90-80-60-120-100C-140-124-170-130-200-100L-186-84L-196-56C-160-86-146-64-124-44C-80-10-20-50 30-80Z",
                        Indigo
                    )
                    .Inlay("M-220-140H-160L-150-30H-220Z", Aqua)
                    .Inlay("M-160-140H-126L-116-30H-150Z", t.Cloth)
                    .Dots(5, Paper, -100, -58, -76, -54, -136, -84, -54, -66)
            ),
        ["leaf-boat"] = (a, _) =>
            a.Add("M-166-84Q-110-26 0-34Q100-30 152-70Q130 6 0 6Q-130 6-166-84Z", Leaf).Inlay("M-156-68Q-100-6 0-12Q100-8 144-56", Lime, 5),
        ["sunflower"] = (a, _) =>
            Cape(a, () =>
                a.Rod("M-20-40Q-100-70-118-170", Leaf, 10)
                    .Add("M-84-90Q-130-116-152-76Q-110-56-84-90Z", Leaf)
                    .Around(-126, -196, 12, () => a.Add("M-11-28Q-18-52 0-68Q18-52 11-28Z", Gold))
                    .Ball(-126, -196, 33, Wood)
                    .Inlay("M-160-206H-90M-160-188H-90M-136-230V-160M-118-230V-160", Wood.Deep(.3f), 3)
            ),
        ["knitting"] = (a, _) =>
            Cape(a, () =>
                a.Rod("M-20-134C-80-110-110-180-150-150C-180-120-110-90-128-46", Coral, 28)
                    .Inlay("M-60-160L-50-100M-92-176L-100-120M-146-180L-130-134M-176-122L-130-130M-156-84L-110-104", Paper, 9)
                    .Ball(-134, -26, 27, Coral)
                    .Inlay("M-160-40Q-130-36-112-8M-150-52Q-122-46-106-22M-156-10L-140-34", Wine, 3)
            ),
        ["cloud-bed"] = (a, _) => a.Add(Shape.Scallop(0, -26, 128, 24, 13), Snow),
        ["catkins"] = (a, _) =>
            Cape(a, () =>
                a.Rod("M-30-50Q-120-130-132-276M-102-160Q-150-170-170-214", Wood, 7)
                    .Oval(-132, -282, 13, 21, Snow)
                    .Oval(-108, -238, 13, 19, Snow)
                    .Oval(-142, -226, 12, 18, Snow)
                    .Oval(-174, -222, 13, 20, Snow)
                    .Oval(-146, -158, 19, 12, Snow)
            ),
        ["comet-tail"] = (a, _) =>
            Cape(a, () =>
                a.Add("M0-70Q-90-50-176-110L-156-70L-190-56L-144-40L-160-14Q-70 6 0-20Z", Lemon)
                    .Inlay("M0-52Q-90-34-170-76", Rose, 10)
                    .Inlay("M0-34Q-80-16-160-32", Aqua, 10)
            ),
        ["ladder"] = (a, _) =>
            a.Joint(-56, -6, -17, () =>
                a.Rod("M-46 0V-290M6 0V-290M-46-40H6M-46-96H6M-46-152H6M-46-208H6M-46-262H6", Straw, 11)
                    .Line("M-46-280L-76-262", Slate, 3)
                    .Add(Shape.Star(-80, -244, 24), Gold)
            ),
        ["flower-mark"] = (a, _) =>
            a.AsLimb(Limb.Spark, -120, -200, () =>
                a.Add(Shape.Scallop(-118, -206, 44, 44, 8), Paper)
                    .Inlay(Shape.Scallop(-118, -206, 44, 44, 8), Scarlet, 13)
                    .Line("M-118-206a6 6 0 1 1 10 4a15 15 0 1 1-2-24a27 27 0 1 1-34 26", Scarlet, 5)
            ),
        ["great-chili"] = (a, _) =>
            a.Rod("M-118-196Q-116-228-140-234", Leaf, 10)
                .Add("M-146-180C-130-206-84-196-84-160C-80-90-100-30-172-20C-132-70-160-130-146-180Z", Scarlet)
                .Line("M-134-164Q-134-130-128-104", Gleam, 7)
                .Add("M-152-176Q-126-222-86-178L-106-182L-118-168L-130-184Z", Leaf),
        ["medicine-chest"] = (a, t) =>
            a.Joint(-84, -100, -5, () =>
                a.Add("M-54-110H40V66H-54Z", Wood)
                    .Inlay("M-54-66H40M-54-22H40M-54 22H40M-8-110V66", Wood.Deep(.4f), 3)
                    .Dots(5, t.Trim, -31, -88, -31, -44, -31, 0, -31, 44)
                    .Add("M-74-106L-8-142L58-106Z", t.Deep)
                    .Line("M-66-106V-70", Scarlet, 3)
                    .Ball(-72, -36, 18, Straw)
                    .Ball(-70, -60, 12, Straw)
            ),
        ["sun-balloon"] = (a, _) =>
            Cape(a, () =>
                a.Rod("M-40-70Q-120-120-128-216", Paper, 4)
                    .Add(Shape.Star(-130, -256, 58, 12, .72f), Orange)
                    .Ball(-130, -256, 36, Lemon)
                    .Line("M-146-260Q-142-268-138-260M-122-260Q-118-268-114-260M-140-246Q-130-236-120-246", Lip, 3.5f)
            ),
    };

    /// <summary>
    /// Ties a drawing to the cape limb with its pivot at the shoulders, at 0 -114. The drawing
    /// still uses the figure's coordinates, not ones relative to the pivot, which is why cape
    /// begins its path at -24 -126. It also serves things that aren't cloth, such as sunflower,
    /// wave and sun-balloon, so a change of the pivot affects them too. The sheltering-wing entry
    /// uses the same limb but sets its own pivot, at -20 -110.
    /// </summary>
    static void Cape(Cutout a, Action draw) => a.AsLimb(Limb.Cape, 0, -114, draw);

    /// <summary>
    /// Ties a drawing to the tail limb with its pivot at the base of the back. Drawings keep the
    /// figure's coordinates and should begin at or near the pivot: devil-tail starts exactly at -20
    /// -36, cat-tail at -20 -30. A root further off would swing about a point outside the tail.
    /// </summary>
    static void Tail(Cutout a, Action draw) => a.AsLimb(Limb.Tail, -20, -36, draw);

    /// <summary>
    /// Draws one fox tail, turned about its root. The sign of the angle chooses the side of the
    /// root: -84 gives x = -20, 72 gives x = 20, and 0 would give the middle. The last argument
    /// stretches the length only, so the 150 units of Brush become 165. The second path colours the
    /// tip: its lower edge zigzags between -88 and -106, and its top at -160 lies beyond the tip of
    /// Brush, so no hair colour is left above the zigzag. Call it within Tail, so that it belongs
    /// to the tail limb.
    /// </summary>
    static void FoxTail(Cutout a, Tones t, float degrees) =>
        a.Joint(
            MathF.Sign(degrees) * 20,
            -36,
            degrees,
            () => a.Add(Brush, t.Hair).Inlay("M-60-90L-26-106L-14-88L2-106L14-88L60-104V-160H-60Z", t.Cloth),
            1,
            1.1f
        );
}
