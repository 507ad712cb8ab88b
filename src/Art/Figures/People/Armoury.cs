/*
 * Holds drawing functions for weapons, looked up by name. Each takes a cutout to draw on and a
 * second argument that supplies the colours Cloth, Trim and Pale, adds its parts in a chain of
 * calls, and returns the cutout. Shaft, Hilt and Mirror add the parts that several weapons have in
 * common. All coordinates share one system with the grip at the origin and negative y towards the
 * tip, so the fixed ends of those helpers and the paths in the table have to match.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>
/// The heroes' own weapons, pointing up, with the grip at (0, 0). Each is still recognisable as a sword, hammer, spear, staff or mirror.
/// </summary>
static class Armoury
{
    /// <summary>
    /// Nothing is drawn when the table is made; a function draws when it is called with a cutout.
    /// Where the second parameter is "_", the weapon keeps its own colours whoever carries it.
    /// Nesting decides the order of parts: in Hilt(a.Add(...), ...) the blade is added first and
    /// the hilt after it, while Shaft(a, ...).Add(...) adds the shaft first and the head after it.
    /// The lambdas given to Joint and Around draw on the same cutout with coordinates near their
    /// own origin: the arm of "snowflake" starts at (0, 0), though the centre passed to Around is
    /// (0, -150).
    /// </summary>
    public static readonly Pieces All = new()
    {
        // Swords
        ["glue-knife"] = (a, t) =>
            Hilt(
                a.Add("M-10-20L-20-124Q0-164 20-124L10-20Z", Steel).Inlay("M-30-170H30V-108Q18-88 12-108Q4-70-4-104Q-16-92-30-108Z", Mint),
                t.Cloth
            ),
        ["paper-fan"] = (a, t) =>
            a.Add("M-6-14L-36-134L-22-128L-14-146L0-134L14-146L22-128L36-134L6-14Z", Paper)
                .Inlay("M0-10L-22-130M0-10V-136M0-10L22-130", Crease.Deep(.2f), 3)
                .Inlay("M-36-108H36", t.Trim, 9)
                .Rod("M0-16V20", t.Trim, 15),
        ["letter-opener"] = (a, _) =>
            Hilt(
                a.Add("M-9-20V-110L12-150V-20Z", Steel)
                    .Joint(2, -78, 16, () =>
                        a.Add("M-28-18H28V18H-28Z", Paper).Line("M-26-16L0 4L26-16", Slate, 2.5f).Dots(6, Scarlet, 0, 4)
                    ),
                Gold
            ),
        ["katana"] = (a, t) =>
            a.Add("M-7-18Q-4-110-26-176Q14-140 8-18Z", Steel)
                .Inlay("M-30-190H30V-96Q0-80-30-100Z", t.Cloth)
                .Inlay("M-30-190H30V-132Q0-120-30-136Z", Indigo)
                .Rod("M0-12V30", Indigo, 13)
                .Oval(0, -16, 19, 6, Gold),
        ["leaf-blade"] = (a, _) =>
            a.Rod("M0-20V24", Straw, 10).Add("M0-14C-34-50-20-120 8-166C26-110 30-50 0-14Z", Lime).Inlay("M0-14Q-2-90 8-160", Leaf, 4),
        ["greatsword"] = (a, _) =>
            Hilt(
                a.Add("M-19-20V-150L0-180L19-150V-20Z", Slate)
                    .Inlay("M0-184L22-150V-20H0Z", Steel)
                    .Mark("M4-70A13 13 0 1 1 4-44A16 16 0 0 0 4-70Z", Gold),
                Sumi
            ),
        ["red-pencil"] = (a, _) =>
            a.Add("M-16-140L0-190L16-140Z", Straw)
                .Inlay("M-20-170H20V-200H-20Z", Scarlet)
                .Add("M-16 26V-142L-8-136L0-144L8-136L16-142V26Z", Scarlet)
                .Inlay("M-6 26V-140M6 26V-140", Scarlet.Deep(.25f), 2.5f)
                .Rod("M-24-20H24", Gold, 10),
        ["bookmark-blade"] = (a, t) =>
            Hilt(a.Add("M-16-20V-160L0-142L16-160V-20Z", t.Pale).Inlay("M0-30V-110", t.Cloth, 5).Dots(6, Gold, 0, -124), Gold),
        ["flame-blade"] = (a, _) =>
            Hilt(
                a.Add("M-10-20Q-26-46-10-68Q-28-96-10-116Q-16-150 10-176Q4-146 18-126Q6-100 20-78Q6-50 12-20Z", Orange)
                    .Inlay("M0-24Q-8-50 4-72Q-8-100 4-124", Lemon, 6),
                Violet
            ),

        // Hammers
        ["great-stamp"] = (a, _) =>
            a.Rod("M0 30V-110", Sumi, 12)
                .Add("M-38-178H34V-96H-38Q-58-137-38-178Z", Straw)
                .Inlay("M-24-180Q-42-137-24-94", Wood, 7)
                .Oval(34, -137, 28, 42, Scarlet)
                .Inlay(Shape.Oval(34, -137, 19, 32), Paper, 4)
                .Line("M26-150H42M34-158V-118M25-128Q34-142 43-128", Paper, 3.5f),
        ["pestle"] = (a, _) =>
            a.Rod("M0 30V-116", Wood, 11)
                .Add(Shape.Round(new(-30, -146, 70, -104), 14), Straw)
                .Inlay("M50-150Q36-134 50-124Q38-112 52-100H80V-150Z", Lime),
        ["drumstick"] = (a, t) => a.Rod("M0 20V-84", Straw, 14).Ball(0, -98, 25, Paper).Inlay("M-26-98H26", t.Cloth, 11),
        ["paint-roller"] = (a, t) =>
            a.Rod("M0-20V-76L44-88V-128H30", Slate, 7)
                .Rod("M0 22V-30", t.Trim, 14)
                .Add("M-44-148H32V-110H-8Q-10-84-20-90Q-24-96-24-110H-44Q-54-128-44-148Z", Coral)
                .Line("M-36-138H18", Gleam, 5),
        ["claw-hammer"] = (a, _) =>
            a.Rod("M0 26V-104", Orange, 14).Add("M-58-100Q-46-142 0-140H22V-146H48V-100H22V-108H-8Q-34-118-58-100Z", Steel),

        // Spears
        ["leaf-spear"] = (a, _) =>
            Shaft(a, Wood)
                .Add("M0-118C-44-140-24-190 0-216C24-190 44-140 0-118Z", Lime)
                .Inlay("M0-118V-200M0-140L-18-160M0-140L18-160M0-166L-12-182M0-166L12-182", Leaf, 3.5f),
        ["berry-fork"] = (a, _) =>
            Shaft(a, Wood)
                .Rod("M-26-186V-140Q0-112 26-140V-186M0-126V-208", Steel, 9)
                .Add("M0-194C34-170 24-146 0-148C-24-146-34-170 0-194Z", Scarlet)
                .Dots(2, Lemon, -8, -162, 8, -162, 0, -174),
        ["furled-umbrella"] = (a, t) =>
            a.Rod("M0-200V52Q0 70-16 66Q-22 62-22 54", t.Trim, 8)
                .Add("M0-186L27-46L13-54L0-40L-13-54L-27-46Z", t.Cloth)
                .Inlay("M0-186L-13-54M0-186L13-54", t.Pale, 3)
                .Inlay("M-24-84L24-94", t.Trim, 7),
        ["honey-lance"] = (a, _) =>
            Shaft(a, Sumi)
                .Add("M-9-166L0-218L9-166Z", Steel)
                .Oval(0, -162, 18, 10, Gold)
                .Oval(0, -145, 26, 11, GoldDeep)
                .Add("M14-124Q30-92 20-88Q8-90 14-124Z", Gold)
                .Oval(0, -127, 21, 10, Gold),
        ["weather-vane"] = (a, _) =>
            Shaft(a, Steel).Add("M0-204L20-162L6-166V-120H-6V-166L-20-162Z", Gold).Add("M6-150H58L44-136L58-122H6Z", Coral),
        ["tilting-lance"] = (a, t) =>
            a.Rod("M0 30V-20", Wood, 11)
                .Add("M-22-22L0-180L22-22Z", Paper)
                .Inlay("M-26-40L26-64M-26-80L26-104M-26-120L26-144", t.Trim, 13)
                .Oval(0, -20, 28, 9, Gold),

        // Staffs
        ["lighthouse"] = (a, t) =>
            Shaft(a, Wood)
                .Add("M6-176L66-202Q76-174 66-148Z", Lemon)
                .Add("M-21-96L-14-160H14L21-96Z", Snow)
                .Inlay("M-24-108L24-118M-24-136L24-146", t.Cloth, 11)
                .Add("M-13-188H13V-162H-13Z", Gold)
                .Rod("M-19-160H19", Sumi, 6)
                .Add("M-21-186L0-210L21-186Z", Scarlet),
        ["moon-wand"] = (a, _) => a.Rod("M0 30V-96", Sumi, 9).Add("M-8-168A40 40 0 1 0 42-118A32 32 0 0 1-8-168Z", Lemon),
        ["fire-quill"] = (a, t) =>
            Shaft(a, Sumi)
                .Add("M0-112C-44-130-30-176-14-186Q-12-170-4-170Q-6-204 18-222C12-190 54-140 0-112Z", t.Cloth)
                .Inlay("M0-116Q-22-140 6-176Q26-138 0-116Z", Aqua)
                .Rod("M-12-110H12", Gold, 11),
        ["ice-cone"] = (a, _) =>
            a.Add("M0 30L-22-84H22Z", Straw)
                .Inlay("M-22-70L14-40M-18-44L10-16M22-70L-14-40M18-44L-10-16", Wood, 2.5f)
                .Ball(0, -98, 27, Rose)
                .Ball(2, -132, 23, Mint)
                .Ball(30, -166, 9, Aqua),
        ["trick-wand"] = (a, _) =>
            a.Rod("M0 20V-90", Sumi, 10)
                .Inlay("M0-76V-100", White, 14)
                .Around(0, -122, 5, () => a.Oval(0, -18, 10, 15, Rose))
                .Ball(0, -122, 8, Lemon),
        ["snowflake"] = (a, _) =>
            Shaft(a, Steel)
                .Around(0, -150, 6, () => a.Rod("M0 0V-46M-13-40L0-27L13-40", Aqua, 8))
                .Add(Shape.Star(0, -150, 19, 6, .7f), Snow),
        ["carrot"] = (a, _) =>
            a.Add("M0-124Q-42-160-26-180L-6-152Q-10-192 6-196L10-150Q30-184 40-166Q30-140 0-124Z", Leaf)
                .Add("M0 50C-14 0-34-100-20-126Q0-140 20-126C34-100 14 0 0 50Z", Orange)
                .Inlay("M-30-100H-4M6-72H30M-24-44H-2", Orange.Deep(.3f), 3.5f),
        ["lyre-staff"] = (a, _) =>
            Shaft(a, Snow)
                .Line("M-10-124V-180M0-120V-180M10-124V-180", Aqua, 3)
                .Rod("M-30-196Q-16-190-24-166C-46-106 46-106 24-166Q16-190 30-196M-20-180H20", Gold, 9),
        ["frying-pan"] = (a, _) =>
            a.Add("M-30-124C-50-160-22-170-20-190Q-6-180-4-168Q0-196 20-208C16-176 56-166 30-124Z", Orange)
                .Inlay("M-16-130Q-18-160 0-154L12-176Q30-150 16-130Z", Lemon)
                .Rod("M0 22V-56", Wood, 13)
                .Ball(0, -94, 44, Sumi)
                .Inlay(Shape.Circle(0, -94, 35), Slate, 3)
                .Mark(Shape.Scallop(0, -94, 20, 18, 6), Snow)
                .Dots(10, Gold, 2, -95),
        ["bell-staff"] = (a, _) =>
            a.Rod("M0 44V-130Q0-164 28-160Q44-156 42-138", Scarlet, 9)
                .Ball(42, -118, 21, Gold)
                .Inlay("M20-124H64M42-110V-96", GoldDeep.Deep(.2f), 4),

        // Mirrors
        ["inkstone-mirror"] = (a, _) => Mirror(a, Shape.Round(new(-32, -124, 32, -36), 10), Sumi, Lilac),
        ["water-mirror"] = (a, _) => Mirror(a, Shape.Svg("M0-140C20-110 40-94 40-72C40-24-40-24-40-72C-40-94-20-110 0-140Z"), Steel, Aqua),
        ["loupe"] = (a, _) => Mirror(a, Shape.Circle(0, -80, 42), Gold, Aqua.Light(.5f)),
        ["heart-mirror"] = (a, _) => Mirror(a, Shape.Svg("M0-36C-70-84-34-140 0-108C34-140 70-84 0-36Z"), Gold, Rose),
        ["sun-mirror"] = (a, _) => Mirror(a, Shape.Star(0, -84, 54, 10, .72f), Orange, Lemon),
        ["cracker-mirror"] = (a, _) => Mirror(a, Shape.Svg("M12-118A42 42 0 1 0 41-86Q26-82 26-96Q10-98 12-118Z"), Wood.Light(.2f), Aqua),
        ["paw-mirror"] = (a, _) =>
            Mirror(
                a.Ball(-32, -102, 15, Paper).Ball(0, -118, 16, Paper).Ball(32, -102, 15, Paper).Dots(8, Rose, -32, -103, 0, -119, 32, -103),
                Shape.Oval(0, -70, 38, 34),
                Paper,
                Rose
            ),
        ["star-mirror"] = (a, _) => Mirror(a, Shape.Star(0, -82, 58, 5, .6f), Coral, Lemon),
        ["sugar-mirror"] = (a, _) => Mirror(a, Shape.Scallop(0, -76, 36, 36, 12), Rose, Aqua.Light(.4f)),
        ["clover-mirror"] = (a, t) =>
            Mirror(
                a.Around(0, -96, 4, () => a.Add("M0 0C-60-34-24-76 0-52C24-76 60-34 0 0Z", Leaf), 45).Rod("M0-30V-76", t.Trim, 8),
                Shape.Circle(0, -96, 26),
                t.Trim,
                Mint
            ),
    };

    /// <summary>
    /// Adds the long pole for spears and staffs, from 62 below the grip to 126 above it. A head
    /// drawn by the caller has to reach down to about y -126 or it floats free: the leaf of
    /// "leaf-spear" starts at -118 and so overlaps the pole by 8. Call it first and chain the head
    /// to its result, as the entries do. Weapons with a pole of another length or shape, such as
    /// "furled-umbrella", add their own rod instead.
    /// </summary>
    static Cutout Shaft(Cutout a, SKColor color) => a.Rod("M0 62V-126", color, 10);

    /// <summary>
    /// Adds a wooden grip from y -14 to 22, then a guard and a pommel in the given colour. The
    /// guard is a shallow curve whose ends lie at y -21 and whose middle dips to -17.5, so it meets
    /// the blades passed in here, which all have their base at y -20. A blade that starts higher
    /// would show a gap. The pommel, at y 26 with radius 8, covers the lower end of the grip.
    /// </summary>
    static Cutout Hilt(Cutout a, SKColor color) => a.Rod("M0-14V22", Wood, 12).Rod("M-23-21Q0-14 23-21", color, 11).Ball(0, 26, 8, color);

    /// <summary>
    /// Adds a handle, a frame, a smaller glass of the same shape and a gleam. The frame comes in
    /// weapon coordinates and should reach down to the top of the handle at y -44: the circle of
    /// "loupe" ends at -38 and overlaps it. The circle of "clover-mirror" ends at -70, so that
    /// entry first adds its own rod from -30 to -76 to bridge the distance. The glass shrinks
    /// towards x 0, so a frame should be centred there.
    /// </summary>
    static Cutout Mirror(Cutout a, SKPath frame, SKColor color, SKColor glass)
    {
        // TightBounds measures the curve itself, whereas Bounds would include the control points,
        // which can lie far outside it. The frame of "water-mirror" runs from y -140 to -36, so
        // its middle is -88; its lowest control points are at -24 and would move the middle to
        // -82, putting the glass and the gleam off centre.
        var middle = frame.TightBounds.MidY;
        // Scaling by .72 works from the origin at the grip, so it also pulls the glass down
        // towards the hand. Moving it by .28 of the middle makes up for that, as .72 + .28 = 1.
        // For "loupe", the centre at -80 scales to -57.6, and the shift of -22.4 brings it back to
        // -80, while the radius falls from 42 to about 30 and leaves a rim of about 12. Change
        // both factors together. The gleam is drawn around (0, 0) and only moved to the middle, so
        // it has the same size on small and large mirrors.
        return a.Rod("M0 22V-44", color, 11)
            .Add(frame, color)
            .Mark(frame.At(0, middle * .28f, .72f), glass)
            .Inlay(Shape.Svg("M-30 14L14-34M-14 22L30-26").At(0, middle), Gleam, 7);
    }
}
