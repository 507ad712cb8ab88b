/*
 * Paints the blots, ghosts, letters and flames that Draw picks by kind. Each method adds vector
 * paths to the shared cutout a from back to front, so later shapes cover earlier ones. Shapes
 * wrapped in Swaying, Nodding, Limbs or AsLimb belong to a limb with its own pivot, and the rest
 * stay with the body. Look adds the face, and calling it inside or outside a limb decides whether
 * the face moves with that limb.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Blots, shadows and flames.</summary>
sealed partial class Menagerie
{
    void InkBlot()
    {
        a.Add(
                "M-112-4Q-126-24-92-30Q-72-38-92-58C-134-62-128-100-98-88Q-72-78-72-104C-104-140-70-164-56-134Q-42-114-26-136C-30-178 12-180 8-142Q20-120 44-136C62-176 100-150 72-122Q64-100 88-96C130-106 130-66 96-66Q76-52 96-32Q130-26 116-4Q0 6-112-4Z",
                hue.Deep(.2f)
            )
            .Inlay(Shape.Scallop(0, -64, 58, 46, 7), hue)
            .AsLimb(Limb.Spark, 0, -60, () => a.Ball(-104, -150, 9, hue).Ball(40, -186, 11, hue).Ball(118, -134, 7, hue));
        // The face is added outside the Spark limb, so the three loose drops can move without it.
        Look(2, -78, 1.05f, Gaze.Goggling, Jaw.Wobble);
    }

    void RedStain()
    {
        a.Rod("M0-206V-222Q20-228 16-242Q4-256-10-242", Slate, 6);
        // Only the right sleeve is described, and Limbs mirrors it. Its inner edge at x 50 to 56
        // lies within the shirt, whose side is near x 60, so the shirt must come afterwards to
        // hide the seam.
        Limbs(56, -186, () => a.Add("M50-198L132-150L108-112L56-140Z", Snow).Inlay("M126-158L100-116", Aqua, 8));
        a.Add("M-60-196L-24-208H24L60-196L66-40Q0-26-66-40Z", Snow)
            .Pair("M0-190L24-212L38-198L20-174Z", Aqua)
            .Add(
                "M-52-120L-78-156L-36-146L-24-176L0-150L34-172L38-140L82-140L56-108L84-80L50-74C54-10 30-10 28-56Q18-62 10-54C16 16-22 16-16-56L-34-60Q-40-20-52-34L-50-78L-84-92Z",
                hue
            )
            .Dots(6, hue, 96, -156, -90, -160);
        Look(0, -120, .9f, Gaze.Glaring, Jaw.Grin, 24);
    }

    void FadedGhost()
    {
        // The strands start at y -110, just above the body's ragged lower edge at -88 to -106. The
        // body is added later and so hides their tops.
        Swaying(0, -110, () =>
            a.Rod("M-44-110Q-46-76-72-62M-16-110Q-14-60-52-36M14-110Q20-54-20-22M44-110Q54-60 22-28", hue, 24)
                .Rod("M-98-52L-112-50M-80-24L-98-20M-46-10L-62-7M-130-50H-134M-118-18H-122", hue, 12)
        );
        Limbs(56, -140, () => a.Add("M52-156Q104-166 108-116L98-126L92-108L82-124Q66-118 52-124Z", hue));
        a.Add("M-58-104C-84-200-46-238 8-238C62-238 80-190 58-104L44-92L30-106L14-88L0-104L-16-88L-30-106L-46-92Z", hue.Light(.4f))
            .Inlay("M-54-196Q-30-228 10-226M-60-150V-130M-48-120V-104M48-128V-108", Slate.Light(.3f), 3.5f);
        Look(6, -176, 1, Gaze.Hollow, Jaw.Grin);
    }

    void LostShadow()
    {
        var dark = hue.Deep(.58f);
        a.Add("M-150-4L-96-20H50L24-2Z", dark);
        // The arms differ, one hanging and one raised to y -164, so each has its own AsLimb call
        // instead of the mirrored Limbs.
        a.AsLimb(Limb.LeftWing, -20, -100, () => a.Rod("M-20-102Q-66-96-78-58", dark, 15).Ball(-80, -52, 12, dark))
            .AsLimb(Limb.RightWing, 20, -100, () => a.Rod("M20-100Q96-112 66-164", dark, 15));
        a.Add("M-24-124H26C56-70 0-50 30-12H-30C-50-50-10-70-24-124Z", dark)
            .Inlay("M-40-70L50-90M-40-50L50-70M-40-30L50-50", hue.Deep(.35f), 4)
            .Pair("M0-108L26-120V-96Z", hue);
        Nodding(0, -116, () =>
        {
            a.Add("M-56-160Q-60-206-14-214L-6-238L8-214L30-228L30-206Q58-194 56-160C52-100-52-100-56-160Z", dark)
                .Rod("M-92-232C-92-264-46-262-52-234Q-56-224-68-218V-210", hue, 11)
                .Ball(-68, -190, 7, hue);
            // The head is filled with the dark tone, so the last argument switches the face from
            // Night to Paper to keep it readable.
            Look(2, -172, .9f, Gaze.Goggling, Jaw.Wobble, 26, true);
        });
    }

    void ScorchedLetter()
    {
        Swaying(0, -90, () =>
            a.Add(
                    "M-86-100C-120-150-80-170-76-206Q-56-190-50-168C-46-210-10-220-6-262C30-236 36-206 34-182Q56-190 66-222C108-180 112-140 86-100Z",
                    Orange
                )
                .Inlay("M-60-110Q-70-140-50-146Q-24-140-6-204Q14-150 30-146Q52-150 62-170Q80-130 60-110Z", hue.Light(.3f))
        );
        a.Joint(0, -80, -7, () =>
        {
            // The wide brown band repeats the outline but stops at (52, 56) without closing, which
            // leaves the bottom and left edges unburnt. Change both paths together.
            a.Add("M-94-50L-66-62L-46-46L-16-62L10-48L40-64L62-48L94-56V24L76 30L70 46L52 56H-94Z", Paper)
                .Inlay("M-94-50L-66-62L-46-46L-16-62L10-48L40-64L62-48L94-56V24L76 30L70 46L52 56", Wood.Deep(.3f), 20)
                .Inlay("M-94-34L0 30L94-34M-94 56L-34 8M60 34L34 8", Straw.Deep(.15f), 4);
            Look(0, -16, 1, Gaze.Glaring, Jaw.None, 30);
            a.Add(Shape.Scallop(0, 28, 13, 13, 8), Scarlet);
        });
    }

    void LetterWisp()
    {
        // The same path is drawn twice, 20 wide in the hue and 5 wide in the pale tone, to give
        // the tail a bright core. Both strings must stay equal or the core leaves the tail.
        Swaying(0, -130, () =>
            a.Rod("M20-130C-10-40-70-10-86-56C-104-120 70-150 84-74Q90-30 34-14", hue, 20)
                .Inlay("M20-130C-10-40-70-10-86-56C-104-120 70-150 84-74Q90-30 34-14", _pale, 5)
        );
        a.Add(
                "M14-108C-56-108-64-180-26-208Q-24-194-14-192C-20-230-50-236-70-250C0-270 40-236 48-210Q58-214 58-228C100-180 84-108 14-108Z",
                hue
            )
            .Inlay(Shape.Oval(14, -152, 48, 42), Aqua.Light(.4f));
        a.AsLimb(Limb.Spark, 0, -150, () => a.Rod("M104-196L112-180M124-206L132-190", Aqua, 9));
        Look(14, -164, .85f, Gaze.Hollow, Jaw.Wobble, 24);
    }

    void DawnFlame()
    {
        a.Rod("M60-30C110-56 116-4 60-14", GoldDeep, 9).Add("M-84-44H76Q62-10 24-10L36 0H-44L-32-10Q-62-14-84-44Z", Gold);
        // The pivot lies on the holder's top edge at y -44, so the flame bends from there while
        // the holder, added outside the limb, stays still.
        Nodding(0, -44, () =>
        {
            a.Add(
                    "M-4-42C-90-46-58-130-66-180Q-42-172-32-152C-34-200 4-216-4-258C40-230 34-196 30-166Q50-176 58-204C70-140 90-46-4-42Z",
                    hue.Light(.5f)
                )
                .Inlay(Shape.Oval(-2, -44, 70, 26), Rose)
                .Inlay("M-80-150Q-30-128 0-152Q40-134 80-160V-270H-80Z", Lilac);
            Look(-2, -114, 1, Gaze.Beady, Jaw.Round, 24);
            a.Mirrored(() => a.Oval(44, -76, 13, 17, Snow))
                .Add(Shape.Star(-92, -206, 17, 4, .4f), Lemon)
                .Add(Shape.Star(94, -150, 13, 4, .4f), Lemon);
        });
    }
}
