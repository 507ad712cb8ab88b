/*
 * Builds the bosses, one method for each, in the same way as the smaller creatures but with more
 * layers and parts that move. The order of the calls is the order of painting, so tails, capes and
 * wings come first and faces come late. Teeth are added before the jaw or plate that must hide
 * their roots. A head is a group inside Nodding or a limb, and a face that should move with it
 * must be added inside that group. Flame serves the wax figure's candles and its head.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>The bosses of the lands.</summary>
sealed partial class Menagerie
{
    /// <summary>
    /// The body is only a few thick strokes that end at y -30; the waves added last cover those
    /// ends, so the serpent seems to rise from the sea.
    /// </summary>
    void WaveSerpent()
    {
        Swaying(-120, -30, () =>
            a.Rod("M-116-30Q-112-100-146-124", hue, 26)
                .Add("M-140-116Q-190-110-188-160Q-170-148-160-152Q-166-176-146-192Q-120-150-140-116Z", Aqua)
        );
        a.Rod("M-84-30C-84-120-20-120-20-30", hue.Deep(.12f), 36)
            .Rod("M56-30C110-100-10-130 20-210", hue, 62)
            .Inlay("M78-20C136-104 12-128 44-206", Paper, 24)
            .Inlay("M70-50L104-44M68-80L100-88M46-108L72-128M24-138L54-150", _deep.Fade(.4f), 3);
        Nodding(24, -190, () =>
        {
            // From back to front come the mane with its foam, the open mouth, the lower jaw, both
            // rows of teeth and the upper head, which hides the roots of the upper teeth.
            a.Add(
                    "M10-160Q-40-150-64-176Q-36-176-30-190Q-78-192-88-230Q-62-216-44-226Q-84-250-70-292Q-52-266-26-272Q-30-306 6-320Q0-296 50-280Z",
                    Aqua
                )
                .Inlay(
                    "M10-160Q-40-150-64-176Q-36-176-30-190Q-78-192-88-230Q-62-216-44-226Q-84-250-70-292Q-52-266-26-272Q-30-306 6-320",
                    White,
                    16
                )
                .Add("M40-210L140-214L122-164L40-176Z", Lip)
                .Add("M10-190Q70-186 132-172Q130-146 84-148Q20-152 10-190Z", hue.Deep(.12f))
                .Add("M84-180L96-198L104-178L118-192L124-174Z", White)
                .Add("M76-208L88-188L98-208L126-210L136-186L146-212Z", White)
                .Add("M-16-226C-16-296 80-298 104-254Q160-262 160-226Q158-206 130-206H50Q30-180 4-190Q-16-200-16-226Z", hue)
                .Dots(4, Night, 140, -238)
                .Rod("M58-284Q58-310 36-324", Gold, 11);
            // The head has jaws of its own, so the jaw is None and the mouth stays open in every
            // mood.
            Look(56, -246, 1, Gaze.Furious, Jaw.None, 28);
        });
        a.Add(
                "M-164 0Q-176-44-136-52Q-146-30-116-28Q-104-60-70-50Q-84-30-50-26Q-30-60 4-48Q-10-28 24-26Q50-62 84-48Q70-30 100-28Q124-70 160-54Q136-40 156 0Z",
                Indigo
            )
            .Inlay("M-168-20Q-170-46-136-52M-116-28Q-104-60-70-50M-50-26Q-30-60 4-48M24-26Q50-62 84-48M100-28Q124-70 160-54", White, 14);
    }

    void PageDragon()
    {
        Limbs(30, -130, () =>
        {
            // One page is drawn pointing up and turned around the shoulder three times. The
            // steepest comes last and lies on top, and the middle page has another colour so that
            // its neighbours stand out.
            foreach (var turn in (int[])[92, 66, 40])
                a.Joint(30, -130, turn, () =>
                    a.Add("M0 0L-34-160L34-152L14 0Z", turn == 66 ? Crease : Paper)
                        .Inlay("M-14-142L-2-70M2-140L7-84M17-138L15-100", Slate, 3.5f)
                );
            a.Rod("M30-130L108-276", _deep, 12);
        });
        Swaying(-40, -30, () =>
            a.Add("M-36-50Q-90-30-120-70L-170-56L-146-42L-160-16Q-100 6-36-16Z", Scarlet).Inlay("M-40-32Q-100-16-136-48", Gold, 3)
        );
        a.Mirrored(() => a.Add("M16-40H56L72 0L56-8L46 0L34-8L18 0Z", _deep))
            .Add("M-58-30L-44-130L0-180L44-130L58-30L0-14Z", hue)
            .Inlay("M0-170L30-110L32-30L0-14L-32-30L-30-110Z", Paper)
            .Inlay("M-30-104L0-92L30-104M-32-76L0-64L32-76M-32-50L0-38L32-50", Straw, 4);
        Nodding(0, -160, () =>
        {
            a.Mirrored(() => a.Add("M22-254L52-326L58-304L76-312L50-240Z", Gold))
                .Add("M0-274L56-250L86-256L68-218L80-200L52-190L30-142H-30L-52-190L-80-200L-68-218L-86-256L-56-250Z", hue)
                .Inlay("M0-274L90-260V-140H0Z", _deep.Fade(.22f));
            // The face follows the shade on the right half of the head, so that the shade does not
            // tint its eyes and mouth.
            Look(0, -216, 1.05f, Gaze.Raging, Jaw.Snarl, 29);
        });
    }

    void WaxSteward()
    {
        // One mix for the body, the hands and the head, so that they look like the same piece of
        // wax.
        var wax = Gold.Light(.35f);
        a.Mirrored(() =>
        {
            a.Rod("M50-160Q124-160 124-206", GoldDeep, 11).Add("M112-246H136V-206H112Z", Paper).Rod("M104-206H144", GoldDeep, 9);
            // The flame's root is at y -248, just above the candle's top at -246. The call is
            // inside the mirror, so both candles burn.
            Flame(124, -248, .7f);
        });
        a.Add("M-146-4Q-146-26-116-28C-124-110-84-176 0-176C84-176 124-110 116-28Q146-26 146-4Q0 6-146-4Z", wax)
            .Add("M-70-164L0-96L70-164Q116-130 116-52L52-40H-52L-116-52Q-116-130-70-164Z", hue.Deep(.15f))
            .Inlay("M-70-164L0-96L70-164", Gold, 14)
            .Add("M-52-76H52L58-14H-58Z", Sumi)
            .Line("M0-62L16-53V-36L0-27L-16-36V-53Z", Gold, 4);
        // The two hands differ, so each side has a limb of its own instead of one Limbs call. The
        // right hand is added after the board, so that it seems to hold it.
        a.AsLimb(Limb.LeftWing, -90, -120, () => a.Ball(-116, -84, 25, wax))
            .AsLimb(Limb.RightWing, 90, -120, () =>
                a.Joint(120, -104, -20, () =>
                    a.Add("M-46-26H50V26H-46Z", Wood)
                        .Inlay("M-38-18H42V18H-38Z", Sumi)
                        .Dots(6, Orange, -26, -10, -26, 10, -8, -2, -8, 10, 10, -10, 10, 2, 30, -10, 30, 10)
                        .Ball(-30, 26, 20, wax)
                )
            );
        Nodding(0, -150, () =>
        {
            // The flame comes before the head, whose upper edge covers its root.
            Flame(0, -262, 1.15f);
            a.Add("M-56-256H56Q60-200 70-170Q64-132 0-132Q-64-132-70-170Q-60-200-56-256Z", wax)
                .Add(
                    "M-60-260Q0-272 60-260Q72-214 56-218Q48-246 36-238Q20-228 10-242Q-20-232-34-244Q-46-236-50-206Q-72-196-60-260Z",
                    Paper
                );
            Look(0, -198, 1, Gaze.Scowling, Jaw.Gritted);
        });
    }

    /// <summary>
    /// The path grows upwards from (0, 0), so x and y name the root and the size leaves it in
    /// place. It is 62 high at size 1 and about 71 at 1.15.
    /// </summary>
    void Flame(float x, float y, float size) =>
        a.Joint(x, y, 0, () => a.Add("M0 0C-38-6-20-40 4-62C6-40 38-8 0 0Z", Violet).Inlay(Shape.Oval(0, -12, 9, 15), Lemon), size, size);

    /// <summary>
    /// None of the shapes added here takes the hue, so the body, cape and crown look the same for
    /// every element.
    /// </summary>
    void BlankKing()
    {
        Swaying(0, -200, () =>
            a.Add(
                    "M-50-200L-122-262L-100-180Q-130-90-158-20L-112-38L-90-4L-50-30L0-6L50-30L90-4L112-38L158-20Q130-90 100-180L122-262L50-200Z",
                    Night
                )
                .Dots(3, Lemon, -104, -90, -120, -56, 108, -76, 96, -130, -94, -220, 96, -222)
                .Mark(Shape.Star(-92, -130, 14), White)
                .Mark(Shape.Star(116, -52, 11), White)
        );
        a.Add("M-58-252H58L62-170L84-60L62-68L56-30L32-50L14-8L-6-44L-32-18L-44-58L-80-44L-62-170Z", White)
            .Inlay("M-30-140H30V-80H-30Z", Steel.Deep(.1f), 3)
            .Inlay("M0-140V-80M-30-110H30", Steel, 2);
        // The hand starts at x 112 while the body ends at 84, and nothing joins them: it floats,
        // and moves around the point at (70, -160).
        Limbs(70, -160, () => a.Add("M112-130L108-166L122-152L126-186L138-158L154-184L154-152L174-162L160-124Q136-104 112-130Z", White));
        Nodding(0, -240, () =>
            a.Add("M-58-256L-72-318L-34-288L0-334L34-288L72-318L58-256Z", Steel)
                .Inlay("M-60-262H60", Gold, 12)
                .Mark(Shape.Star(0, -288, 15), Night)
        );
        // The face is outside the crown's Nodding call, so the nod moves the crown alone. The
        // brows on the next line come after it to lie over the eyes.
        Look(0, -208, 1.25f, Gaze.Hollow, Jaw.Frown, 23);
        a.Line("M-50-238L-14-222M50-238L14-222", Night, 6);
    }

    void AvalancheDragon()
    {
        var hide = Aqua.Deep(.22f);
        Swaying(-110, -50, () => a.Rod("M-110-40Q-160-40-160-96", hide, 24).Add(Shape.Scallop(-160, -116, 24, 24, 7), Snow));
        a.Add("M-130-110L-122-196L-92-160L-66-244L-34-190L-20-110Z", Aqua)
            .Inlay("M-140-176L-110-168L-84-204L-66-192L-40-210V-260H-140Z", White)
            .Oval(-40, -78, 100, 68, hide)
            .Add(Shape.Scallop(-64, -128, 58, 18, 9), Snow);
        // The foot is drawn once around x 0 and placed three times by its joint; the white claws
        // follow the leg so that they lie on it.
        foreach (var x in (int[])[-96, 0, 96])
            a.Joint(x, 0, 0, () => a.Add("M-28-60H24L34-2H-30Z", hide.Deep(.12f)).Add("M-22 0L-12-20L-2 0L8-20L16 0L28-20L38 0Z", White));
        Nodding(40, -110, () =>
        {
            // The mane is centred on x 50. The joint inside moves the middle there too, so that
            // Mirrored reflects the horns around the head and not around x 0.
            a.Add(Shape.Scallop(50, -160, 108, 104, 13), Snow)
                .Inlay(Shape.Scallop(50, -154, 84, 82, 11), hue)
                .Joint(50, 0, 0, () =>
                    a.Mirrored(() => a.Add("M26-212Q44-280 96-312Q76-260 62-198Z", Aqua))
                        .Add("M-60-206Q0-236 60-206L76-140Q74-78 0-78Q-74-78-76-140Z", hide)
                        .Add(Shape.Scallop(0, -218, 36, 12, 8), Snow)
                        .Dots(3.5f, Night, -9, -148, 9, -148)
                        .Add("M-34-82L-24-48L-12-78L0-36L12-78L24-48L34-82Z", Aqua)
                );
            // Outside the inner joint again, so the face needs the 50 itself.
            Look(50, -170, 1.3f, Gaze.Burning, Jaw.Snarl, 26);
        });
    }

    void SafeMaw()
    {
        Limbs(110, -130, () =>
            a.Rod("M110-140Q150-140 154-104", Slate, 13).Rod("M154-100A17 17 0 1 0 155-100M154-66V-22H170M154-38H166", Gold, 9)
        );
        // The lower half goes from back to front: wheels, the dark inside, tongue and keys, then
        // teeth. Their roots at y -66 lie behind the front plate, which starts at -70.
        a.Mirrored(() => a.Ball(76, -16, 17, Sumi))
            .Add("M-108-190H108V-50H-108Z", Lip.Deep(.4f))
            .Oval(0, -72, 70, 30, Coral)
            .Rod("M-30-130A11 11 0 1 0-29-130M-22-112L6-84L14-92M40-104A9 9 0 1 1 41-104M42-104L50-76", Gold, 7)
            .Add("M-104-66L-86-112L-66-66L-50-92L-34-66H34L50-92L66-66L86-112L104-66Z", Steel)
            .Add(Shape.Round(new(-122, -70, 122, -20), 12), hue.Deep(.2f))
            .Dots(5, Steel, -100, -44, -50, -44, 0, -44, 50, -44, 100, -44);
        // The upper half is a limb of its own, so that it can move apart from the box. Its teeth,
        // plate and eyes are all in it and stay together.
        a.AsLimb(Limb.Lid, 0, -180, () =>
        {
            // Six spokes turn around the middle of the lid's upper edge, and the plate added after
            // them hides those that point down.
            a.Around(0, -282, 6, () => a.Rod("M0 0V-36", Gold, 10).Ball(0, -38, 8, Gold))
                .Add("M-104-176L-84-128L-64-176L-44-144L-22-176L0-146L22-176L44-144L64-176L84-128L104-176Z", Steel)
                .Add(Shape.Round(new(-120, -282, 120, -168), 20), hue.Deep(.1f))
                .Inlay(Shape.Round(new(-108, -270, 108, -180), 12), _pale, 4)
                .Ball(0, -204, 23, Steel)
                .Inlay("M0-228V-218M0-190V-180M-24-204H-14M14-204H24", Sumi, 3)
                .Dots(8, Scarlet, 0, -204);
            Look(0, -226, 1.4f, Gaze.Raging, Jaw.None, 42);
        });
    }

    void OwlCurator()
    {
        var gown = Indigo.Deep(.35f);
        // The books are part of the wing's call, so they move with it.
        Limbs(60, -170, () =>
            a.Add("M50-190Q120-250 178-232L164-196L180-176L156-150L168-122L136-104L140-72L104-66L96-36L50-50Z", gown)
                .Inlay("M80-140H150M76-92H130", Wood, 6)
                .Mark("M86-180H100V-143H86ZM104-128H116V-95H104Z", Coral)
                .Mark("M103-186H116V-143H103ZM86-124H101V-95H86Z", Mint)
                .Mark("M120-176L132-180L144-146L132-143Z", Gold)
        );
        a.Add("M-74 0V-22H74V0Z", Wine)
            .Inlay("M-60-11H76", Paper, 10)
            .Add("M-66-180H66Q92-80 52-26H-52Q-92-80-66-180Z", hue.Deep(.25f))
            .Inlay("M-30-160H30L36-26H-36Z", Paper)
            .Pair("M30-164L72-170Q92-80 52-26L24-40Q40-100 30-164Z", gown)
            .Rod("M-40-24H-18M18-24H40", Gold, 11)
            .Line("M-26-150L0-104L26-150", GoldDeep, 3)
            .Ball(0, -86, 22, Gold)
            .Inlay(Shape.Circle(0, -86, 16), White)
            .Line("M0-97V-86L8-81", Night, 3);
        Nodding(0, -160, () =>
        {
            a.Oval(0, -210, 82, 62, hue.Deep(.25f))
                .Inlay(Shape.Both(Shape.Circle(35, -206, 38)), Paper)
                .Pair("M0-222Q40-276 116-318Q104-290 108-284Q84-268 90-256Q50-246 0-222Z", Snow);
            // At size 1.25 the distance of 28 becomes 35, the middle of the pale circles added
            // before. The beak and the eyeglass come later and lie over the face.
            Look(0, -204, 1.25f, Gaze.Furious, Jaw.None, 28);
            Beak(-182);
            // The arc ends one unit beside its start, because an arc between two equal points
            // draws nothing. It runs almost full circle around the right eye.
            a.Line("M38-232A29 29 0 1 1 37-232M64-190Q82-160 66-140", GoldDeep, 4);
        });
    }

    void WrestlerRock()
    {
        var stone = Slate.To(Straw, .3f);
        // The mix goes three tenths of the way from Slate to Straw; legs, body and arms take it in
        // lighter or darker shades, so one change here recolours them together.
        a.Rod("M-14-240Q-34-276-6-292", Wood, 12)
            .Add(Shape.Scallop(12, -298, 36, 11, 9), hue.Deep(.15f))
            .Add(Shape.Scallop(-46, -280, 20, 8, 7), hue)
            .Mirrored(() => a.Add("M40-70L106-66L122-20L134 0H58Z", stone.Deep(.18f)));
        a.Add("M-112-120L-92-204L-40-246L44-242L96-200L114-116L84-44L0-28L-84-44Z", stone)
            .Inlay("M-100-196L-40-256L50-250L100-200Q70-196 56-214Q30-204 10-220Q-20-206-40-218Q-66-190-100-196Z", hue)
            .Inlay("M-100-130L-76-122L-70-104M96-160L78-146", stone.Deep(.4f), 3.5f)
            .Add("M-48-66L-30-62L-38-44L-26-40L-40-14L-52-36L-44-40ZM48-66L30-62L38-44L26-40L40-14L52-36L44-40Z", White)
            .Rod("M-102-88Q0-46 102-88", Straw, 26)
            .Inlay("M-84-100L-72-60M-48-90L-36-50M-8-86L4-46M32-88L44-50M68-98L80-60", Wood, 4);
        // Arms and fists follow the body and its rope belt, so they lie in front of both when they
        // move across.
        Limbs(96, -160, () =>
            a.Add("M92-184L134-170L146-126L104-118Z", stone.Deep(.1f))
                .Add("M116-140L118-200L132-202L136-176L140-214L154-212L156-178L166-202L178-196L172-134L146-116Z", stone.Light(.12f))
        );
        Look(0, -172, 1.4f, Gaze.Scowling, Jaw.Grin);
    }
}
