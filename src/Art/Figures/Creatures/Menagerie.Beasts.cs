/*
 * Builds the bats, crabs, owls and jellyfish, one method for each creature. The methods add shapes
 * to the shared cutout in painting order, what lies behind first, in coordinates with the ground
 * at y 0 and negative y above it. They share the element's hue with its pale and deep shades, and
 * end in a face from Look, placed by its middle, size, gaze, jaw and eye distance. Parts that move
 * are added inside Limbs, AsLimb, Swaying or Nodding, so whatever belongs to a moving part must
 * stay within the same call.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Bats, crabs, owls and jellyfish.</summary>
sealed partial class Menagerie
{
    /// <summary>
    /// The wings go in first because they start at x 36, inside the body, which reaches 58 and
    /// covers their roots.
    /// </summary>
    void StainBat()
    {
        Limbs(40, -130, () =>
            a.Add(
                    "M36-150C60-204 104-180 128-204C160-214 178-180 164-158C184-134 160-116 148-122C152-84 130-84 130-112C116-100 106-118 98-104C100-58 74-60 76-102Q50-96 36-110Z",
                    _pale
                )
                .Inlay("M40-142C70-176 104-160 130-182C156-178 150-140 128-138C100-126 70-120 40-122", hue, 6)
                .Inlay(Shape.Oval(104, -150, 18, 8), hue)
        );
        // The ball at y -14 is a loose drop: the longest run of the body ends near -39, so a gap
        // stays between them.
        a.Pair("M14-176Q20-220 46-224Q60-196 48-164Z", _deep)
            .Add("M-58-130C-62-204 62-204 58-130Q58-92 34-80C36-50 16-50 14-74Q4-70-4-74C0-26-30-26-26-78Q-58-90-58-130Z", hue)
            .Ball(-16, -14, 8, hue);
        Look(2, -138, 1, Gaze.Goggling, Jaw.Fangs, 23);
    }

    /// <summary>
    /// This one hangs by its feet from a pole at y -236. The head is therefore below the body, and
    /// the ears point down to the ground.
    /// </summary>
    void InkBat()
    {
        a.Rod("M-96-236H60", Straw, 15)
            .Add("M60-248C90-262 112-240 136-232C108-222 84-214 60-224Z", Night)
            .Rod("M-14-236V-200M14-236V-200", Coral, 8);
        Limbs(30, -180, () =>
            a.Add("M24-200C90-204 124-140 120-50L102-88L92-40L76-90L60-60L40-120Z", _deep)
                .Inlay("M50-186Q96-160 102-90M46-170Q72-140 76-92", Haze, 3)
        );
        a.Oval(0, -160, 40, 50, hue)
            .Pair("M12-44L46 0L52-64Z", hue)
            .Mark(Shape.Both(Shape.Svg("M26-44L42-20L44-54Z")), Rose)
            .Oval(0, -84, 58, 52, hue);
        // The joint turns the face by 180 degrees around its own middle, so Look gets (0, 0) here
        // and the position is in the joint.
        a.Joint(0, -74, 180, () => Look(0, 0, 1, Gaze.Goggling, Jaw.Fangs, 24, true));
    }

    /// <summary>
    /// A candle in a dish forms the body, and only the candle takes the hue; wings, dish and flame
    /// keep their colours for every element.
    /// </summary>
    void CandleBat()
    {
        Limbs(30, -110, () =>
            a.Add("M26-130Q80-206 156-170Q132-152 140-118Q110-132 100-94Q76-112 60-76L26-80Z", Orange.Deep(.2f))
                .Inlay("M34-124Q90-170 150-170M60-144L100-96M100-164L138-120", Gold, 3.5f)
        );
        a.Add("M-66-40H66Q50-10 0-10Q-50-10-66-40Z", GoldDeep)
            .Add("M-44-170H44V-40H-44Z", hue.Light(.25f))
            .Add(
                "M-48-150L-54-204L-26-178H26L54-204L48-150Q48-128 36-146Q24-160 14-150Q0-140-14-154Q-26-160-32-136Q-46-118-48-150Z",
                Paper
            );
        // The flame sways around a point on the wick, so its foot stays on the candle while the
        // tip moves.
        Swaying(0, -178, () =>
            a.Line("M0-178V-196", Night, 5)
                .Add("M0-190C-36-196-20-234 6-262C6-236 38-198 0-190Z", Coral)
                .Inlay(Shape.Oval(0, -204, 9, 15), Lemon)
        );
        Look(0, -110, .9f, Gaze.Glaring, Jaw.Round, 23);
    }

    /// <summary>
    /// The body stays snow white for every element. The hue shows in the wings and in the band over
    /// the head, with its four short runs.
    /// </summary>
    void PaleBat()
    {
        Limbs(36, -120, () =>
            a.Add("M30-130L92-250Q150-200 138-110Q124-134 106-112Q92-130 74-96Q60-104 40-84Z", hue.Deep(.25f))
                .Inlay("M92-246L106-114M92-246L74-98", _pale, 3)
        );
        a.Rod("M-20-50L-8-28L-24-12M20-50L8-28L24-12", _deep, 9)
            .Pair("M10-172L34-222L54-156Z", _deep)
            .Add(
                "M-56-130C-60-200 60-200 56-130L62-106L48-100L52-76L34-74L28-48L10-56L0-38L-10-56L-28-48L-34-74L-52-76L-48-100L-62-106Z",
                Snow
            )
            .Inlay("M-70-200H70V-160H-70Z", hue)
            .Inlay("M-30-164V-150M-10-164V-146M10-164V-146M30-164V-150", hue, 4)
            .Mirrored(() => a.Rod("M82-70L90-58L82-46L90-34", Aqua, 5));
        Look(0, -126, .9f, Gaze.Frightened, Jaw.Wail, 25);
    }

    /// <summary>
    /// The feet end at y -6 with a rod of 12, so half the width brings them down to the ground at
    /// 0. Call it before the shell, which covers the upper ends.
    /// </summary>
    void CrabLegs(SKColor color) => a.Mirrored(() => a.Rod("M40-40L66-30L62-6M54-54L94-42L96-6", color, 12));

    void ScissorCrab()
    {
        CrabLegs(_deep);
        // Only one blade and one handle are drawn, around the joint's own middle; the mirror adds
        // the other half, and the gold ball sits where they cross.
        Limbs(66, -70, () =>
            a.Rod("M60-70Q104-70 112-104", _deep, 15)
                .Joint(114, -150, 8, () =>
                    a.Mirrored(() => a.Add("M-8 14L-2-20L34-96Q40-40 8 10Z", Steel).Rod("M-16 14A13 16 0 1 0-15 14", Coral, 9))
                        .Ball(0, -4, 6, Gold)
                )
        );
        a.Rod("M-26-100V-132M26-100V-132", _deep, 11)
            .Add("M-84-70L-66-108Q0-130 66-108L84-70Q60-24 0-24Q-60-24-84-70Z", hue)
            .Inlay("M-70-42Q0-62 70-42V0H-70Z", _pale)
            .Inlay("M-60-100H-44M-32-104H-16M-4-105H12M24-104H40M52-100H64", Paper, 4)
            .Ball(-26, -142, 22, hue)
            .Ball(26, -142, 22, hue);
        // The eyes are 26 from the middle, the same as the balls on the stalks; move them
        // together. The jaw is None because the mouth belongs lower down, on the shell, so the
        // next line draws it and no mood changes it.
        Look(0, -142, 1, Gaze.Goggling, Jaw.None, 26);
        a.Line("M-24-80Q0-58 26-82", Night, 5);
    }

    void SulkyCrab()
    {
        // The bottle comes first and leans by 20 degrees, so the crab sits in front of it.
        a.Joint(-34, -112, -20, () =>
            a.Add(Shape.Round(new(-30, -122, 30, -84), 8), Wood)
                .Add("M-28-88H28V-70Q74-62 74-26V56H-74V-26Q-74-62-28-70Z", _deep)
                .Inlay("M-76-34H76V6H-76Z", Paper)
                .Mark("M0-30Q20 0 0 2Q-20 0 0-30Z", hue)
                .Line("M-58-46Q-50-58-36-58", Gleam, 6)
        );
        // Moves the whole crab 24 to the right of the bottle, so that its parts can be written as
        // if it stood in the middle.
        a.Joint(24, 0, 0, () =>
        {
            CrabLegs(hue.Deep(.2f));
            a.Oval(0, -72, 72, 48, hue);
            Look(4, -90, 1, Gaze.Weary, Jaw.None);
            Limbs(60, -50, () => a.Add("M70-56Q60-16 4-22L26-36L2-48Q36-72 70-56Z", _pale));
            a.Line("M-6-68L14-54M14-68L-6-54", Paper, 7);
        });
    }

    void OneClawCrab()
    {
        // The body stands 44 to the left to make room for the huge claw.
        a.Joint(-44, 0, 0, () =>
        {
            CrabLegs(_deep);
            a.AsLimb(Limb.LeftWing, -60, -70, () => a.Rod("M-60-76L-88-104", Paper, 22).Inlay("M-90-84L-68-104M-80-74L-60-94", Slate, 3));
            a.Add(
                    "M-72-60L-78-104L-54-100L-46-134L-22-116L0-146L20-116L46-134L52-100L76-104L72-60Q50-22 0-22Q-50-22-72-60Z",
                    hue.Deep(.15f)
                )
                .Inlay("M-44-114L-20-70M-42-92L-26-102", _pale, 4);
            Look(2, -82, .9f, Gaze.Glaring, Jaw.Gritted);
        });
        // This limb is outside the body's joint, so its coordinates are not shifted. It starts at
        // x 24, just inside the shell, whose right edge lands at 72 - 44 = 28.
        a.AsLimb(Limb.RightWing, 24, -64, () =>
            a.Rod("M24-60Q76-44 88-90", _deep, 22)
                .Add("M108-140Q136-190 124-232Q176-190 144-116Z", Steel)
                .Add("M90-78C10-100 20-220 96-250L84-216L100-206L86-186L102-176L92-152Q150-160 150-120Q140-76 90-78Z", hue)
                .Dots(6, _pale, 62, -140, 76, -112, 60, -176)
                .Ball(122, -124, 9, Gold)
        );
    }

    /// <summary>
    /// The casts keep decimals out of the path text, where some cultures would write a comma. For
    /// -122 the path is "M-11 -122Q0 -131 11 -122L0 -98Z", with the tip 24 below y.
    /// </summary>
    void Beak(float y) => a.Add($"M-11 {(int)y}Q0 {(int)y - 9} 11 {(int)y}L0 {(int)y + 24}Z", Gold);

    void NightOwl()
    {
        a.Add(Shape.Round(new(-96, -32, 92, 0), 6), Indigo).Inlay("M-80-16H96", Paper, 16);
        a.AsLimb(Limb.LeftWing, -70, -130, () => a.Add("M-66-140Q-120-110-104-50Q-72-56-60-90Z", _deep));
        a.Add("M-78-160L-104-214L-48-192Q0-206 48-192L104-214L78-160C104-70 66-32 0-32C-66-32-104-70-78-160Z", hue)
            .Inlay(Shape.Oval(0, -52, 54, 44), Paper)
            .Inlay("M-32-72l9 9 9-9M-6-60l9 9 9-9M18-74l9 9 9-9", hue, 4)
            .Mark(Shape.Both(Shape.Circle(34, -140, 35)), _pale)
            .Rod("M-34-32H-16M16-32H34", Gold, 10);
        Look(0, -146, 1.2f, Gaze.Weary, Jaw.None, 28);
        Beak(-122);
        // Wing, cup and steam form one limb, so the cup moves with the wing. It comes last to lie
        // over the body, unlike the left wing.
        a.AsLimb(Limb.RightWing, 70, -110, () =>
            a.Rod("M134-112C160-114 158-82 134-84M108-138Q98-150 110-160T112-182", Snow, 7)
                .Add("M90-122H136V-80Q113-66 90-80Z", Snow)
                .Inlay("M88-120H138", Wood, 12)
                .Add("M66-122Q104-108 104-84Q76-72 62-90Z", _deep)
        );
    }

    void ScholarOwl()
    {
        a.AsLimb(Limb.RightWing, 46, -124, () =>
            a.Rod("M96-126L136-222", Straw, 7).Ball(136, -222, 8, Coral).Add("M44-134Q80-120 104-146Q108-96 50-86Z", _deep)
        );
        a.Rod("M-18-24V-5H-30M18-24V-5H32", Gold, 9)
            .Add("M-52-196H52Q68-100 44-22L0-14L-80-10Q-56-90-52-196Z", hue)
            .Inlay("M-26-130H30L24-30H-20Z", Steel)
            .Pair("M0-112L24-124V-100Z", Coral)
            .Mirrored(() => a.Ball(27, -162, 27, Gold).Inlay(Shape.Circle(27, -162, 22), Paper));
        // The eye distance grows with the face: 30 * .9 is 27, the middle of each lens. Change the
        // size or the distance only together with the spectacles.
        Look(0, -162, .9f, Gaze.Beady, Jaw.None, 30);
        Beak(-144);
        // The tassel is inside the same call as the cap, so both nod together.
        Nodding(0, -196, () =>
            a.Add("M-40-216H40V-192H-40Z", Night)
                .Add("M-88-224L0-250L88-224L0-204Z", Sumi)
                .Rod("M0-228L-74-220V-190", Gold, 5)
                .Oval(-74, -182, 7, 12, Gold)
        );
        a.Joint(-66, -86, -12, () => a.Add("M-26-34H26V34H-26Z", Wine).Inlay("M-16-34V34M-4-14H16", Gold, 4));
    }

    void TearJelly()
    {
        // Each pair is a thread's x and the height of its drop. The thread stops at end - 14 while
        // the drop begins at end - 24, so they overlap by 10 and no gap shows.
        foreach (var (x, end) in ((int, int)[])[(-56, -52), (-20, -24), (20, -44), (56, -28)])
            Swaying(0, -120, () =>
                a.Rod($"M{x} -110q-12 18 0 32V{end - 14}", _pale, 8)
                    .Joint(x, end, 0, () => a.Add("M0-24C22 4 14 16 0 16C-14 16-22 4 0-24Z", Aqua))
            );
        a.Add(Shape.Scallop(0, -112, 86, 10, 14), _pale)
            .Add("M-88-116C-100-256 100-256 88-116Q0-100-88-116Z", hue.Light(.2f))
            .Inlay("M-100-140Q-60-156-30-140T30-140T100-144V-90H-100Z", hue)
            .Line("M-62-178Q-50-204-22-208", Gleam, 9);
        Look(2, -160, 1.1f, Gaze.Tearful, Jaw.Wobble);
    }

    /// <summary>
    /// The icicles start at y -130, above the bell's lower edge, and the bell is added after them
    /// to cover their tops.
    /// </summary>
    void ThawJelly()
    {
        Swaying(0, -120, () =>
            a.Add("M-84-130L-68-56L-50-116L-32-20L-12-112L8-44L26-114L48-8L62-114L78-70L86-130Z", Aqua)
                .Inlay("M-34-110V-56M46-110V-50M6-110V-76", White, 4)
                .Ball(8, -20, 7, Aqua)
        );
        a.Add("M-96-120L-70-196L0-222L70-196L96-120Q0-100-96-120Z", hue)
            .Add("M-82-176C-84-250 84-250 82-180Q78-156 64-180Q44-196 26-186Q0-178-20-190Q-46-196-56-180Q-72-144-82-176Z", Snow)
            .Rod("M14-230V-250", Leaf, 5)
            .Add("M14-248Q-14-246-12-270Q14-270 14-248Q22-276 44-266Q40-244 14-248Z", Lime);
        Look(0, -158, .9f, Gaze.Beady, Jaw.Frown, 32);
    }

    void DreamJelly()
    {
        // The threads and their charms share one call, so they swing as one piece. Each charm
        // reaches above the end of its thread: the first star has its middle at -72 and a radius
        // of 21, and the thread ends at -84.
        Swaying(0, -130, () =>
            a.Rod("M-84-126V-84M-34-126V-44M30-126V-76M84-126V-50", _pale, 5)
                .Add(Shape.Star(-84, -72, 21), Lemon)
                .Add(Shape.Star(30, -64, 19), Rose)
                .Ball(84, -40, 13, Aqua)
                .Add("M-38-54A22 22 0 1 0-12-26A17 17 0 0 1-38-54Z", Lemon)
        );
        a.Add(Shape.Scallop(0, -130, 120, 12, 16), Rose.Light(.3f))
            .Add("M-126-138Q-80-150-66-184C-44-232 44-232 66-184Q80-150 126-138Q0-112-126-138Z", hue)
            .Dots(4, Lemon, -30, -200, 10, -208, 40, -192, -90, -142, 92, -142);
        Look(0, -172, .9f, Gaze.Asleep, Jaw.Round, 30);
        a.AsLimb(Limb.Spark, 60, -190, () => a.Ball(88, -204, 9, Snow).Add(Shape.Scallop(122, -236, 24, 16, 7), Snow));
    }
}
