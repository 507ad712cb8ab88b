/*
 * Paints parts of a person that are chosen by number, with a switch or a chain of tests in each
 * method. The methods keep no state and don't call one another, so the caller decides the layering
 * by the order of its calls. Back and Front share the meaning of style and need the same value for
 * one head. Numbers without a case don't throw: they fall to a default look, or draw nothing in
 * Behind and Hat.
 */
namespace Tarvo.Art;

/// <summary>Hair, clothes and hats of persons, each drawn where it sits on a figure whose feet stand at (0, 0).</summary>
static class Wardrobe
{
    /// <summary>What some races and travellers wear on the back: feathers, bat wings, a cape.</summary>
    public static void Behind(Cutout a, int race, SKColor deep, SKColor trim)
    {
        // Both pairs of wings pass the first point of their path as the anchor, so a change to the
        // root of the path has to be made in both places. The cape hangs from its top edge at
        // -114, and only race 4 wears it in the trim colour. Other races get nothing.
        if (race == 0)
            a.Wings(
                18,
                -92,
                "M18-92C50-150 120-160 142-130C134-122 138-112 126-106C126-96 114-92 108-92C102-78 84-74 74-78C56-70 34-72 18-92Z",
                Paper
            );
        else if (race == 1)
            a.Wings(
                18,
                -88,
                "M18-88C44-140 88-158 136-146C122-132 122-118 128-100C112-108 100-102 94-84C80-96 66-92 60-74C46-84 30-80 18-88Z",
                deep
            );
        else if (race is 2 or 3 or 4)
            a.AsLimb(Limb.Cape, 0, -114, () => a.Add("M-24-114C-66-84-72-44-66-14Q0 4 66-14C72-44 66-84 24-114Z", race == 4 ? trim : deep));
    }

    /// <summary>
    /// Style 4 has no case here and gets the short back, because Front adds its spikes. The ribbon
    /// colour matters only for styles 2 and 3.
    /// </summary>
    public static void Back(Cutout a, int style, SKColor c, SKColor ribbon)
    {
        // The back of the head for the tied styles, with its crown at -248. Where tails or buns
        // are added before it, it covers their roots: a bun centred at -248 with radius 29 still
        // rises to -277.
        const string cap = "M-80-176C-92-272 92-272 80-176C80-140 66-122 50-116H-50C-66-122-80-140-80-176Z";
        // One loop of a bow, starting at the origin, so that Pair mirrors it about the knot and
        // the joint puts the knot where the hair is tied.
        const string tie = "M0 0C8-14 22-14 24-8C26 4 12 10 0 0Z";
        // A switch expression can't stand alone as a statement, hence the discard. The arms are
        // used for their drawing, not for the Cutout they return.
        _ = style switch
        {
            0 => a.Add(
                "M-82-180C-94-272 94-272 82-180C84-150 92-130 106-118C88-98 62-98 42-106H-42C-62-98-88-98-106-118C-92-130-84-150-82-180Z",
                c
            ), // flicked bob
            1 => a.Add(
                "M-80-182C-94-274 94-274 80-182C84-130 104-92 96-34C84-44 74-24 60-30C46-18 34-32 22-30H-22" // long
                    + "C-34-32-46-18-60-30C-74-24-84-44-96-34C-104-92-84-130-80-182Z",
                c
            ),
            2 => a.Pair("M58-224C104-250 140-196 130-142C126-108 116-88 98-70C100-96 90-118 78-142C66-170 56-200 58-224Z", c)
                .Add(cap, c) // two tails
                .Joint(-74, -222, 0, () => a.Pair(tie, ribbon))
                .Joint(74, -222, 0, () => a.Pair(tie, ribbon)),
            3 => a.Add("M-30-240C-92-276-140-222-128-158C-124-122-112-96-90-78C-94-112-88-136-70-158Z", c)
                .Add(cap, c) // one tail
                .Joint(-58, -240, 0, () => a.Pair(tie, ribbon)),
            5 => a.Add(Shape.Scallop(0, -180, 84, 74, 13), c), // curls
            6 => a.Add(cap, c)
                .Pair("M78-70L90-44L72-50L62-42Z", c)
                .Joint(0, 0, 0, () => // braids
                {
                    // Runs from the lowest oval to the highest so that each overlaps the one
                    // below. Centres go from -75 up to -138 in steps of 21, less than the height
                    // of 28, which leaves no gaps. The half-width grows from 11.5 to 16 on the way
                    // up.
                    for (var i = 3; i >= 0; i--)
                        a.Add(Shape.Both(Shape.Oval(80 - i * 1.5f, -138 + i * 21, 16 - i * 1.5f, 14)), c);
                }),
            7 => a.Add(Shape.Both(Shape.Circle(54, -248, 29)), c).Add(cap, c), // buns
            _ => a.Add("M-76-176C-86-262 86-262 76-176C74-152 66-142 58-138H-58C-66-142-74-152-76-176Z", c), // short, or on end
        };
    }

    public static void Front(Cutout a, int style, int fringe, SKColor c)
    {
        // The first piece runs over the crown from (-75, -158) to (75, -158). A fringe must carry
        // on from there and come back to (-75, -158) before it closes, or the hairline breaks.
        // Numbers other than 0 to 4 give curls.
        var cap = Shape.Svg(
            "M-75-158C-92-272 92-272 75-158"
                + fringe switch
                {
                    0 => "Q66-184 54-196Q46-176 30-200Q18-174 2-202Q-14-176-28-200Q-42-178-54-196Q-66-184-75-158Z", // soft points
                    1 => "C80-134 76-116 64-108C54-122 56-158 56-190Q0-182-56-190C-56-158-54-122-64-108C-76-116-80-134-75-158Z", // straight, side locks
                    2 => "Q74-196 40-222C24-188-20-176-58-184Q-72-176-75-158Z", // swept aside
                    3 => "C76-190 44-196 6-228C-30-196-72-194-75-158Z", // parted
                    4 =>
                        "Q68-184 52-206Q48-184 34-172Q24-186 20-206Q14-178 0-164Q-10-184-16-206Q-24-184-38-172Q-46-188-50-206Q-66-186-75-158Z", // long points
                    _ => "A15 15 0 0 1 52-186A17 17 0 0 1 20-194A17 17 0 0 1-14-195A17 17 0 0 1-46-190A16 16 0 0 1-75-158Z", // curls
                }
        );
        // The only style that changes the front. The spikes, which reach -296 against a crown at
        // about -244, are joined to the cap first so that a single Add paints both.
        if (style == 4)
            cap = cap.Plus(
                Shape.Svg(
                    "M-74-170C-92-178-108-176-118-168C-112-192-102-204-92-212C-104-216-114-214-124-206C-112-238-88-254-66-256" // on end
                        + "C-72-266-80-270-90-270C-56-290-18-286 4-272C6-282 14-292 24-296C26-282 34-270 44-264C54-270 64-272 76-270C70-260 68-252 72-244"
                        + "C90-238 108-226 116-204C106-208 98-208 92-204C102-196 110-182 112-166C100-176 88-176 74-170Q0-260-74-170Z"
                )
            );
        // The highlight is drawn last, left of the middle, in a lighter tint of the same hair
        // colour.
        a.Add(cap, c).Line("M-46-222Q-34-232-20-235M-8-237L2-237", c.Light(.6f), 7);
    }

    /// <summary>
    /// Returns the Cutout so that calls can be chained; a number other than 0 to 3 gives the open
    /// coat. The coat's fronts come after the shirt and its buttons, and leave a gap that widens
    /// from 10 either side at the neck to 26 at the hem. The frock's hem is six arcs of radius 11
    /// whose ends lie 21 to 22 apart, so they are nearly half circles.
    /// </summary>
    public static Cutout Dress(Cutout a, int wear, SKColor cloth, SKColor deep, SKColor trim) =>
        wear switch
        {
            0 => a.Add("M-28-114H28C40-92 45-66 47-34Q0-20-47-34C-45-66-40-92-28-114Z", cloth)
                .Mark("M-42-66Q0-56 42-66L44-54Q0-44-44-54Z", trim) // tunic and scarf
                .Mark(Shape.Circle(0, -55, 7), Gold)
                .Add("M-36-112Q0-88 36-112Q40-98 30-92Q0-80-30-92Q-40-98-36-112Z", trim),
            1 => a.Add("M-28-114H28C46-84 54-44 58-12Q0 6-58-12C-54-44-46-84-28-114Z", cloth)
                .Mark("M-11-110H11L17 -4Q0-1-17-4Z", trim) // robe
                .Line("M0-84V-78M0-62V-56M0-40V-34", deep, 7),
            2 => a.Add(
                    "M-26-114H26C34-92 34-84 38-74C52-56 60-42 64-26A11 11 0 0 1 43-21A11 11 0 0 1 21-18A11 11 0 0 1 0-17" // frock with a bow
                        + "A11 11 0 0 1-21-18A11 11 0 0 1-43-21A11 11 0 0 1-64-26C-60-42-52-56-38-74C-34-84-34-92-26-114Z",
                    cloth
                )
                .Line("M-53-36Q0-24 53-36", trim, 6)
                .Pair("M0-92C8-104 24-106 26-96C26-84 12-80 0-92Z", trim)
                .Mark(Shape.Circle(0, -92, 5), deep),
            3 => a.Add("M-34-58L34-58L48-28Q24-18 0-18Q-24-18-48-28Z", deep)
                .Add("M-32-114H32C42-94 42-72 36-52Q0-40-36-52C-42-72-42-94-32-114Z", new(0xFFD6DEEF)) // armour
                .Mark("M0-104L12-88L0-66L-12-88Z", cloth)
                .Pair("M22-114C44-118 54-104 52-88Q34-86 24-98Z", cloth),
            _ => a.Add("M-24-114H24L32-40Q0-30-32-40Z", Paper)
                .Line("M0-92V-88M0-74V-70M0-56V-52", GoldDeep, 7) // open coat
                .Pair("M10-114H30C44-88 50-48 54-14Q42-6 26-14C26-50 22-84 10-114Z", cloth)
                .Line("M18-106Q26-70 28-20M-18-106Q-26-70-28-20", trim, 4),
        };

    /// <summary>
    /// Race is tested first: 0 and 1 get a halo or horns whatever the hat, and the others choose
    /// from 0 to 6 or stay bareheaded. The halo is one path stroked twice, 13 wide and then 8,
    /// which leaves a dark rim of 2.5 on either side. The crown's joint turns about the feet, not
    /// the head, so 8 degrees also carries its centre at -250 about 35 to the right. Only the ears
    /// use the hair colour.
    /// </summary>
    public static Cutout Hat(Cutout a, int race, int hat, SKColor cloth, SKColor deep, SKColor trim, SKColor hair) =>
        (race, hat) switch
        {
            (0, _) => a.Line("M-44-268A44 12 0 1 1 44-268A44 12 0 1 1-44-268", GoldDeep, 13)
                .Line("M-44-268A44 12 0 1 1 44-268A44 12 0 1 1-44-268", Gold, 8), // halo
            (1, _) => a.Pair("M30-232C30-262 46-276 70-278C60-264 62-248 62-224Q46-220 30-232Z", deep.Deep(.3f)), // horns
            (_, 0) => a.Add(
                    "M-58-224C-42-262-26-302 16-328C42-338 64-326 68-308C54-314 44-312 42-302C46-276 54-250 60-224Q0-206-58-224Z",
                    deep
                ) // pointed hat
                .Add("M-100-206C-70-240 70-240 100-206C60-190-60-190-100-206Z", deep)
                .Line("M-56-226Q0-212 58-226", trim, 10)
                .Add(Shape.Star(30, -222, 16), Gold),
            (_, 1) => a.Joint(0, 0, 8, () =>
                a.Add("M-36-236L-44-280L-20-262L0-292L20-262L44-280L36-236Q0-226-36-236Z", Gold).Mark(Shape.Circle(0, -250, 7), cloth)
            ), // crown
            (_, 2) => a.Pair("M26-236C34-262 50-284 66-290C78-272 80-240 74-210Q46-212 26-236Z", hair) // ears
                .Mark(Shape.Both(Shape.Svg("M42-240C48-256 56-268 62-272C68-258 68-244 66-228Q52-230 42-240Z")), new(0xFFFFA6AE)),
            (_, 3) => a.Add("M-84-200C-104-262-20-280 40-262C88-250 96-214 78-196Q0-236-84-200Z", cloth)
                .Add(Shape.Circle(-10, -268, 9), trim), // beret
            (_, 4) => a.Add(Shape.Scallop(-52, -222, 19, 19, 5), trim).Add(Shape.Circle(-52, -222, 8), Gold), // flower
            (_, 5) => a.Pair("M0-246C16-284 62-286 64-262C66-236 26-232 0-246Z", cloth).Add(Shape.Oval(0, -248, 11, 13), deep), // bow
            (_, 6) => a.Line("M-74-204Q0-230 74-204", deep, 13)
                .Line("M-72-204Q0-230 72-204", trim, 7)
                .Add(Shape.Circle(0, -218, 12), cloth), // circlet
            _ => a,
        };
}
