/*
 * Paints objects and plants that have come alive, one method for each creature, by adding paths to
 * the shared cutout a in the tints of the hue. The order of calls is the order of depth: parts
 * that must look attached start behind a shape that is added after them. Limb pivots are given in
 * body coordinates and leave the paths inside unshifted, whereas Joint moves the origin and may
 * tilt it, so paths inside a Joint are relative to that point. Several methods nest the two, with
 * the limb for motion and the joint for a fixed tilt.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Things and plants that have come alive.</summary>
sealed partial class Menagerie
{
    void EraserGolem()
    {
        var crumb = Steel.Deep(.16f);
        a.Mirrored(() => a.Oval(36, -16, 30, 17, crumb));
        // Arm, fist and finger lines are added in one action, so they move as one piece and are
        // mirrored together for the left side.
        Limbs(64, -140, () =>
            a.Rod("M70-146L98-128", crumb, 30)
                .Rod("M96-104L116-98", crumb, 26)
                .Add(Shape.Scallop(110, -56, 28, 27, 7), crumb)
                .Line("M96-62Q108-72 120-60M100-46H116", Slate, 3.5f)
        );
        // The white block ends at y -130 and the coloured sleeve starts at y -136. The overlap of
        // 6 units keeps a gap from showing between them.
        a.Add("M-60-130V-214Q-60-232-42-232H16Q58-222 62-180V-130Z", Snow)
            .Inlay("M6-240Q44-214 70-170V-240Z", Slate.Light(.2f))
            .Add("M-66-136H68V-30H-66Z", hue)
            .Inlay("M-70-126H70M-70-40H70", _pale, 5)
            .Mark(Shape.Oval(1, -84, 40, 24), Paper)
            .Line("M-24-82q8-18 12 0t12 0t12 0", Slate, 4)
            .Rod("M66-238L78-244M88-216L98-212", crumb, 9);
        Look(0, -186, .95f, Gaze.Weary, Jaw.Frown);
    }

    void GarbledStatue()
    {
        // The stone tone is itself derived from the hue, and the arms and base deepen it once more
        // by .1 and .2, which sets them apart from the block in front.
        var stone = hue.Deep(.2f);
        a.Add("M-84 0L-74-34H74L84 0Z", stone.Deep(.2f));
        // The arms have different shapes, so they are separate limbs. Both begin at x 50 on their
        // side, inside the block that reaches x 58, and the block must follow to cover the
        // shoulders.
        a.AsLimb(Limb.RightWing, 54, -120, () =>
                a.Add("M50-132H84V-186H116V-102H50Z", stone.Deep(.1f)).Inlay("M95-186V-168M106-186V-168", Sumi, 3)
            )
            .AsLimb(Limb.LeftWing, -54, -120, () => a.Add("M-50-134H-98V-60H-70V-106H-50Z", stone.Deep(.1f)));
        a.Add("M-58-32V-236L-34-262H14L22-240L40-248L58-228V-32Z", stone)
            .Inlay("M-60-240L-34-266H0Q-6-236-26-240Q-36-214-60-220Z", Leaf)
            .Inlay("M22-240L14-222L24-210", Sumi, 3)
            .Line(
                "M-42-124h22v22h-22ZM-42-124l22 22M-6-122q20-8 14 8l-8 6M0-100v1M22-124h22M33-128v28l-10-8M-42-82l20 8-20 10M-8-84h18v22h-18M-8-73h12M24-62l10-22 10 22M-40-48h30M6-48h34",
                Violet.Deep(.2f),
                4.5f
            );
        Look(0, -192, .95f, Gaze.Hollow, Jaw.Gritted);
    }

    void TornUmbrella()
    {
        a.Add("M-34-140H34Q30-70 46-24Q60-14 76-8Q40 6 0 0Q-44 6-70-6Q-50-14-44-26Q-30-70-34-140Z", _deep);
        // This body is filled with the deep tone, so the face is drawn for a dark ground. It is
        // outside the Nodding limb, and only the canopy nods.
        Look(2, -84, .8f, Gaze.Dizzy, Jaw.Tongue, 21, true);
        // The limb pivot and the joint share the point (0, -130). Paths inside count from there,
        // so the canopy's peak at -92 stands at about y -222 before the tilt of -8. The five ribs
        // end on points of the hem, such as (-86, 8) and (34, 4), and must be moved along with
        // them.
        Nodding(0, -130, () =>
            a.Joint(0, -130, -8, () =>
                a.Add("M-132 6L0-92L132 6L98 0L84-24L70 10L34 4L0 16L-36 4L-58 10L-70-14L-86 8Z", Paper)
                    .Inlay("M-70-52Q0-22 70-52", hue, 17)
                    .Inlay("M-120-20Q0 22 120-20", _pale, 11)
                    .Inlay("M0-92L-86 8M0-92L-36 4M0-92V16M0-92L34 4M0-92L98 0", Wood, 2.5f)
                    .Add("M-12-84L-8-108H8L12-84Z", _deep)
                    .Add("M-122 18Q-106 44-122 46Q-138 44-122 18Z", hue)
            )
        );
    }

    void BlownUmbrella()
    {
        // The ribs run from (0, -100) to slightly beyond the canopy's tips, for example to (112,
        // -236) where the tip is at (102, -222). The canopy is added later, so only their ends
        // stick out.
        a.Rod("M0-110V-30Q0-6-24-8Q-42-10-42-30", Wood, 15).Rod("M0-100L-112-236M0-100L112-236M0-100V-256", Slate, 5);
        Limbs(10, -80, () => a.Rod("M4-76Q44-66 58-96", Wood, 8).Ball(60, -100, 11, _pale));
        Nodding(0, -96, () =>
        {
            // The pale inlay covers the outer panels and leaves the middle one in the hue, as a
            // ground for the face.
            a.Add("M0-92Q-80-116-102-222Q-70-200-52-232Q-24-208 0-240Q24-208 52-232Q70-200 102-222Q80-116 0-92Z", hue)
                .Inlay("M0-92Q-50-140-52-232L-110-230V-90ZM0-92Q50-140 52-232L110-230V-90Z", _pale)
                .Inlay("M56-176L80-170L74-148L50-154Z", Straw);
            Look(0, -172, .9f, Gaze.Glaring, Jaw.Gritted, 24);
        });
    }

    void PoisonTaster()
    {
        // The arm is added after the spoon and ends at (98, -80), on top of the handle, so the
        // spoon looks held. Being in one limb, the two move together.
        a.AsLimb(Limb.RightWing, 40, -70, () =>
            a.Rod("M96-44L108-140", Steel, 9)
                .Oval(111, -164, 19, 27, Steel)
                .Inlay(Shape.Oval(111, -162, 12, 18), Violet)
                .Rod("M40-74L98-80", Lilac, 15)
        );
        a.Mirrored(() => a.Oval(26, -9, 22, 10, _deep))
            .Add("M-42-140H42Q70-20 30-14H-30Q-70-20-42-140Z", Lilac)
            .Add("M-46-58Q0-44 46-58L0-14Z", Paper);
        Look(0, -102, .85f, Gaze.Weary, Jaw.Tongue, 25);
        // Hair, hat and bubbles nod as one, but the face was added before and outside this limb,
        // so it stays with the body and lies behind the hat.
        Nodding(0, -130, () =>
            a.Ball(-58, -244, 12, Violet)
                .Ball(-82, -216, 7, Violet)
                .Add("M-26-206V-228H26V-206Z", Sumi)
                .Add("M-92-136Q-96-84-80-88Q-70-92-70-124H56Q60-100 70-104L80-136Z", Violet)
                .Add("M-96-130Q-84-212 0-212Q84-212 96-130Z", hue.Deep(.25f))
                .Inlay("M-100-138H100", Sumi, 14)
                .Inlay("M-70-164q14-20 28 0t28 0t28 0t28 0t28 0", Gold, 4)
        );
    }

    void BitingChest()
    {
        // The mouth lining comes first, so the box covers its lower part and it shows only in the
        // gap below the lid. The lower teeth stand on the box's top edge at y -84.
        a.Add("M-88-70L-84-150L84-170L88-70Z", Lip)
            .Add("M-96-84H96L88 0H-88Z", Wood)
            .Inlay("M-96-50H96M-96-26H96", Wood.Deep(.3f), 3)
            .Inlay("M-96-78H96M-66-80V0M66-80V0", hue, 14)
            .Add("M-84-84L-70-110L-54-84L-38-108L-22-84H40L56-112L70-84L80-106L90-84Z", Paper);
        Swaying(0, -100, () =>
            a.Add("M-20-100Q30-124 48-84Q56-50 84-42Q60-10 22-36Q0-60-20-100Z", Coral).Inlay("M14-98Q30-56 52-40", CoralDeep, 3)
        );
        // The lid comes last, to lie over the tongue and lining. Its teeth start at y 0 and the
        // lid reaches down to y 2, which hides their roots. The eyes are inside the joint and so
        // open with the lid, and Jaw.None is used because lid and box already form the mouth.
        a.AsLimb(Limb.Lid, 0, -140, () => a.Joint(0, -150, -10, () =>
            {
                a.Add("M-84 0L-70 26L-54 0L-36 30L-18 0L0 30L18 0L36 30L54 0L72 32L88 0Z", Paper)
                    .Add("M-98 2V-36Q-94-80 0-80Q94-80 98-36V2Z", Wood)
                    .Inlay("M-98-4H98M-70 0V-80M70 0V-80", hue, 14);
                Look(0, -42, 1.1f, Gaze.Goggling, Jaw.None, 25);
            }));
    }

    void ChangeBox()
    {
        // The paper strip's lower end at y -150 lies below the body's top edge at y -168, so the
        // body added later makes it seem to come out from inside.
        Swaying(-50, -160, () =>
            a.Add("M-70-150C-70-210-100-216-126-190L-130-206L-144-204C-110-262-36-236-36-150Z", Paper)
                .Inlay("M-62-180H-46M-74-206L-58-214M-94-216L-90-228", Slate, 3)
        );
        a.AsLimb(Limb.RightWing, 70, -100, () => a.Rod("M70-100H104V-146H122", Slate, 9).Ball(128, -146, 12, Coral));
        // The stack runs from the display at the back to the tray in front. A coin centred at y
        // -42 with radius 15 reaches down to -27, and the tray starting at -36 hides its lowest 9
        // units, so the coins seem to lie in it.
        a.Add(Shape.Round(new(-14, -218, 58, -160), 8), GoldDeep)
            .Mark("M-4-208H48V-180H-4Z", Paper)
            .Line("M8-202V-186M20-202H28V-186H20ZM36-202H42V-186H36Z", Scarlet, 3)
            .Add("M-62-168H62Q76-130 84-64H-84Q-76-130-62-168Z", hue)
            .Dots(7, Paper, -56, -82, -28, -82, 0, -82, 28, -82, 56, -82)
            .Add("M-86-66H86V-30H-86Z", Lip)
            .Ball(-46, -42, 15, Gold)
            .Ball(-14, -46, 15, Lemon)
            .Ball(20, -42, 15, Gold)
            .Ball(54, -46, 15, Steel)
            .Add("M-98-36H102L94 0H-90Z", GoldDeep)
            .Rod("M-14-18H18", Paper, 8);
        Look(0, -130, 1.15f, Gaze.Sly, Jaw.None);
    }

    void CryingFlower()
    {
        a.Rod("M0-120Q-14-60 0-10", Leaf, 15).Pair("M0-4Q40-44 76-8Q40 4 0-4Z", _deep);
        Limbs(8, -60, () => a.Add("M0-56Q50-50 66-104Q20-104 0-56Z", hue));
        Nodding(0, -104, () =>
        {
            // The tears are added before the petals, which cover their inner ends, and inside the
            // limb, so they follow the nodding head.
            a.Mirrored(() => a.Rod("M50-164Q104-204 126-136", Aqua, 12).Ball(130, -108, 8, Aqua).Ball(110, -118, 5, Aqua));
            a.Add("M-40-200L0-252L40-200Z", Coral)
                .Add("M-62-240L-24-206L0-226L24-206L62-240C88-150 56-102 0-102C-56-102-88-150-62-240Z", Rose);
            Look(0, -166, 1, Gaze.Asleep, Jaw.Wail);
        });
    }

    void ProudRose()
    {
        // The thorns go in before the stem, which covers their bases.
        a.Add("M-20-90L-46-80L-18-68ZM14-56L44-50L12-34ZM-10-36L-38-26L-6-16Z", Straw)
            .Rod("M-6-130Q-24-70 2-40Q10-20-4-8H-40M0-8H44", Leaf.Deep(.2f), 17);
        Limbs(10, -104, () => a.Rod("M0-108L70-98L30-62", Leaf.Deep(.2f), 10).Add("M64-104L94-104L72-90Z", Straw));
        // The bloom nods about (0, -120), near the top of the stem, but is drawn around its own
        // centre at (-4, -178) with a fixed tilt of -12. The face at (2, 0) therefore sits almost
        // in the middle of the bloom.
        Nodding(0, -120, () => a.Joint(-4, -178, -12, () =>
            {
                a.Add(Shape.Star(0, 26, 66, 7, .55f), Leaf)
                    .Add(Shape.Scallop(0, -6, 68, 50, 7), _deep.To(hue, .5f))
                    .Oval(0, -44, 42, 24, hue)
                    .Line("M0-44a8 4 0 1 1 12 2a22 11 0 1 1 8-14", _deep, 4)
                    .Add("M-60-32Q-20-34 0-20Q20-34 60-32C68 66-68 66-60-32Z", hue.Light(.12f))
                    .Joint(34, -66, 22, () => a.Add("M-16 0L-22-28L-8-16L0-32L8-16L22-28L16 0Z", Gold));
                Look(2, 0, .85f, Gaze.Sly, Jaw.Frown, 30);
            }));
    }

    void GrumblingMum()
    {
        a.Rod("M-56-50C-100-150-70-230 10-190", Leaf.Deep(.3f), 13)
            .Add("M-78-120Q-128-130-130-76Q-90-80-78-120Z", Leaf.Deep(.2f))
            .Add("M-100-52H-10L-22 0H-88Z", Wood)
            .Inlay("M-100-44H-10", Wood.Light(.3f), 14)
            .Inlay("M-46-36L-56-22L-46-10", Sumi, 3);
        Nodding(0, -186, () =>
        {
            // Each petal is drawn once, pointing up, and repeated around the centre. The petals
            // begin 40 and 36 units out, so the disc of radius 46 must come after them to cover
            // their inner ends.
            a.Around(40, -138, 18, () => a.Add("M-9-40Q-14-84 4-88Q14-76 9-40Z", hue))
                .Around(40, -138, 14, () => a.Add("M-9-36Q-12-66 2-70Q12-60 9-36Z", Lilac), 9)
                .Ball(40, -138, 46, Straw);
            Look(40, -148, .8f, Gaze.Weary, Jaw.Wobble, 26);
        });
        // The cloud turns about the bloom's centre, not its own, so a small turn swings it along a
        // wide arc. It is outside the head limb and does not nod.
        a.AsLimb(Limb.Spark, 40, -138, () =>
            a.Add(Shape.Scallop(112, -34, 28, 15, 8), Steel).Dots(3.5f, Sumi, 98, -34, 112, -34, 126, -34)
        );
    }

    void GlueBlob()
    {
        Limbs(60, -80, () =>
            a.Add("M56-104Q96-110 110-144Q140-156 138-124Q130-108 128-70Q134-46 122-46Q112-48 118-70Q120-96 108-94Q90-70 60-60Z", _pale)
        );
        a.Add("M-124-6Q-120-26-88-26C-70-60-84-150-40-168H44C84-140 68-56 92-26Q126-26 128-6Q0 8-124-6Z", _pale)
            .Inlay("M-130-10Q-60-30-30-14T40-16T130-12V10H-130Z", hue.Light(.2f))
            .Line("M-58-70Q-60-110-48-128", White, 7);
        // The cap is drawn upright around (4, -164) and tilted by 14. Its gold rim at local y 0 is
        // added last and covers the seam where cap and blob meet.
        Nodding(0, -160, () =>
            a.Joint(4, -164, 14, () =>
                a.Add("M-52 0L-44-72H44L52 0Z", hue)
                    .Mark(Shape.Round(new(-32, -60, 32, -18), 10), Paper)
                    .Line("M-14-48C-18-22-32-36-22-46C-10-56 2-36-12-28M10-50V-38M22-51Q25-32 14-26", _deep, 3.5f)
                    .Rod("M-54 0H54", Gold, 15)
            )
        );
        Look(2, -104, 1.05f, Gaze.Beady, Jaw.Tongue);
    }
}
