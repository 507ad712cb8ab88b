/*
 * Maps a look's words to whatever is worn on or around the head, drawn in the figure's coordinates
 * with y growing downwards. Costume.Named returns the entries in the order of the look's words, so
 * a look may combine several, such as spectacles with a hat, and one without such a word gets
 * nothing from here. Tilted hats are built around their own origin in a Joint that sets them on
 * the head; the rest use head positions directly. Ears of hounds, foxes and cats take the hair
 * colour from Tones, so they match the tails in Burdens.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>Hats, ears, horns and glasses. The crown of the head is at -246, the eyes are at -155.</summary>
static class Headwear
{
    /// <summary>
    /// Paired pieces give only the side with positive x, and Mirrored adds the other. In a Joint, y
    /// counts from the joint: top-hat sits at -230 and rises by 92, so it reaches about -322 before
    /// its tilt. Eyewear must centre on the eye line: monocle's circle starts at -176 with a radius
    /// of 21, which puts its centre at -155. That arc ends at x = 31, not 32, because an SVG arc
    /// with equal ends draws nothing. Costume also writes out halo, horns, beret and headband, so
    /// rename those in both places.
    /// </summary>
    public static readonly Pieces All = new()
    {
        ["halo"] = (a, _) => a.Joint(4, -276, 8, () => a.Rod("M-44 0A44 11 0 1 1 44 0A44 11 0 1 1-44 0", Lemon, 10)),
        ["horns"] = (a, _) =>
            a.Mirrored(() =>
                a.Add("M44-226C62-232 74-248 72-274C100-250 94-214 66-202Z", Paper).Inlay("M60-240L92-228M66-256L94-248", Slate, 3)
            ),
        ["beret"] = (a, t) =>
            a.Rod("M-24-268L-30-286", t.Deep, 9).Add("M-80-190C-128-224-70-282 14-272C76-266 92-228 70-212Q-10-232-80-190Z", t.Trim),
        ["headband"] = (a, t) =>
            a.Add("M-76-204Q-112-236-126-216Q-106-200-76-200Q-112-196-120-172Q-92-170-76-200Z", Paper)
                .Rod("M-74-200Q0-228 74-200", Paper, 15)
                .Inlay("M-56-196L-46-222M-26-200L-16-228M4-200L14-228M34-196L44-224", t.Cloth, 6),
        ["sailor-cap"] = (a, t) =>
            a.Add("M-66-214C-116-250-60-280 4-280C70-280 112-250 66-214Z", Snow)
                .Add("M-70-228Q0-246 70-228V-208H-70Z", t.Deep)
                .Add("M-70-208Q0-226 70-208Q84-196 60-194Q0-206-70-200Z", Sumi)
                .Add(Shape.Star(4, -246, 15, 4), Gold),
        ["antlers"] = (a, _) =>
            a.Mirrored(() =>
                a.Rod("M44-236Q66-266 62-306M58-264Q84-268 98-292", Wood, 11)
                    .Add("M62-302Q40-318 54-340Q78-326 62-302ZM98-290Q96-316 122-318Q124-292 98-290Z", Lime)
            ),
        ["blossoms"] = (a, _) => a.Mirrored(() => a.Ball(74, -214, 11, Lemon).Ball(54, -238, 11, Lemon).Ball(72, -236, 14, Gold)),
        ["nightcap"] = (a, t) =>
            a.Add("M72-206C70-290-40-316-100-268Q-140-234-140-180Q-112-226-76-226L-74-204Z", t.Cloth)
                .Inlay("M20-300L-10-210M-40-300L-52-210M-110-270L-76-226M70-270L36-210", t.Pale, 13)
                .Rod("M-72-202Q0-232 72-202", Paper, 19)
                .Add(Shape.Star(-140, -168, 23), Gold),
        ["comb"] = (a, _) =>
            a.Mirrored(() =>
                    a.Rod("M30-236L104-262M34-230L110-232", Gold, 7)
                        .Ball(104, -262, 8, Scarlet)
                        .Line("M106-230V-196", Gold, 3)
                        .Ball(106, -192, 7, Scarlet)
                )
                .Add("M-36-236L-52-272Q0-306 52-272L36-236Q0-248-36-236Z", Gold)
                .Inlay("M0-240V-296M-16-240L-28-290M16-240L28-290", GoldDeep, 4),
        ["hound-ears"] = (a, t) =>
            a.Mirrored(() =>
                a.Add("M46-238C92-262 132-210 124-158C100-134 74-170 66-210Z", t.Hair).Inlay("M80-176Q110-196 134-176V-130H80Z", Straw)
            ),
        ["post-cap"] = (a, _) =>
            a.Joint(6, -232, 8, () =>
                a.Add("M-44 0L-48-42Q0-56 48-42L44 0Z", Indigo)
                    .Inlay("M-48-8H48", Scarlet, 9)
                    .Add("M-46-2Q20-10 66 4Q20 18-46 4Z", Sumi)
                    .Mark("M-12-38H12V-21H-12Z", Paper)
                    .Line("M-11-37L0-28L11-37", Indigo, 2)
            ),
        ["veil"] = (a, t) =>
            a.Add(
                    "M0-274C70-268 98-210 116-104Q86-108 74-134C72-200 40-216 0-228C-40-216-72-200-74-134Q-86-108-116-104C-98-210-70-268 0-274Z",
                    t.Deep.Light(.12f)
                )
                .Inlay("M74-134C72-200 40-216 0-228C-40-216-72-200-74-134", Gold, 10)
                .Add("M0-226Q18-200 0-192Q-18-200 0-226Z", Aqua),
        ["crescent"] = (a, _) => a.Add("M-34-316A38 38 0 1 0 34-316A35 35 0 0 1-34-316Z", Gold),
        ["kerchief"] = (a, t) =>
            a.Add("M0-250Q-20-296-48-282Q-40-256 0-250Q20-298 50-286Q42-256 0-250Z", Snow)
                .Add("M-80-182C-92-278 92-278 80-182Q0-238-80-182Z", Snow)
                .Dots(5, t.Cloth, -52, -216, -24, -234, 8, -224, 36, -236, 58, -212),
        ["monocle"] = (a, _) => a.Line("M32-176A21 21 0 1 1 31-176M52-146Q72-120 56-100", GoldDeep, 4),
        ["spectacles"] = (a, _) => a.Line("M-48-172H-6V-144Q-26-132-48-144ZM12-172H54V-144Q34-132 12-144ZM-6-162H12", Wine, 3.5f),
        ["keys"] = (a, _) =>
            a.Joint(8, -236, 24, () => a.Rod("M0 0V-46M0-46A13 13 0 1 1 1-46M0-14H13M0-26H10", Gold, 8))
                .Joint(-14, -238, -14, () => a.Rod("M0 0V-36M0-36L-12-50L0-64L12-50ZM0-14H-12", Steel, 8)),
        ["fox-ears"] = (a, t) =>
            a.Mirrored(() =>
                a.Add("M14-242L78-304Q98-250 74-202Z", t.Hair)
                    .Inlay("M38-238L72-274Q80-244 68-218Z", Rose)
                    .Inlay("M50-286L100-270V-330H50Z", t.Deep)
            ),
        ["wide-fox-ears"] = (a, t) =>
            a.Mirrored(() =>
                a.Add("M36-240Q92-276 142-256Q124-204 74-190Z", t.Hair)
                    .Inlay("M60-228Q92-252 120-246Q106-214 76-204Z", Rose)
                    .Inlay("M118-280L126-210L160-260Z", t.Deep)
            ),
        ["cat-ears"] = (a, t) =>
            a.Mirrored(() => a.Add("M34-238Q58-268 88-272Q96-236 76-200Z", t.Hair).Inlay("M52-234L80-256Q84-234 72-216Z", Rose)),
        ["tea-hat"] = (a, t) =>
            a.Joint(-8, -230, -11, () =>
                a.Oval(0, 0, 122, 24, t.Cloth)
                    .Inlay(Shape.Oval(0, 0, 114, 18), t.Trim, 3)
                    .Add("M-52-2Q-56-56 0-56Q56-56 52-2Q0 12-52-2Z", t.Cloth)
                    .Inlay("M-56-12Q0 2 56-12", Wine, 14)
                    .Add("M-44-20Q-96-30-100-78Q-52-70-44-20Z", Rose)
                    .Ball(-46, -16, 14, Wine)
                    .Ball(-26, -6, 12, Violet)
                    .Ball(-60, 0, 11, Violet)
            ),
        ["soft-serve"] = (a, _) =>
            a.Add("M-22-280Q-16-306 16-322Q8-304 28-284Z", Snow)
                .Rod("M-30-270Q0-264 32-276", Aqua, 30)
                .Rod("M-50-242Q0-236 52-250", Snow, 34)
                .Rod("M-64-214Q0-216 66-222", Aqua, 32)
                .Ball(44, -282, 12, Scarlet),
        ["straw-hat"] = (a, _) =>
            a.Joint(0, -210, -6, () =>
                a.Add("M-132 4Q-50-34 0-80Q50-34 132 4Q0 18-132 4Z", Straw)
                    .Inlay("M0-80L-80 14M0-80L-28 16M0-80L28 16M0-80L80 14M-70-24Q0-8 70-24", Wood.Light(.2f), 3)
            ),
        ["top-hat"] = (a, t) =>
            a.Joint(6, -230, 9, () =>
                a.Add("M-42 0L-54-92Q0-106 54-92L42 0Z", t.Deep)
                    .Inlay("M-50-18H50", t.Trim, 17)
                    .Add("M-80-12Q0 8 80-12Q76 16 0 16Q-76 16-80-12Z", t.Deep)
                    .Add(Shape.Scallop(-76, 52, 8, 16, 6), Lilac)
                    .Add(Shape.Scallop(-74, 20, 15, 20, 8), Lilac)
            ),
        ["strawberry-hat"] = (a, _) =>
            a.Add("M-88-186C-108-296 108-296 88-186Q0-226-88-186Z", Scarlet)
                .Dots(3.5f, Lemon, -62, -216, -36, -234, -8, -220, 22, -232, 50, -218, 66, -236, -58, -242)
                .Rod("M0-270Q0-296 16-302", Leaf, 9)
                .Add("M0-278L48-278L34-266L52-248L18-254L0-238L-18-254L-52-248L-34-266L-48-278Z", Leaf),
        ["rain-cloud"] = (a, _) =>
            a.Rod("M-66-284L-72-268M-24-280L-28-266M20-282L16-266M58-284L52-268", Aqua, 7)
                .Add(Shape.Scallop(-4, -322, 76, 22, 9), Slate.Light(.2f)),
        ["sugar-cap"] = (a, _) =>
            a.Add(Shape.Scallop(-38, -258, 26, 26, 11), Aqua)
                .Add(Shape.Scallop(34, -256, 22, 22, 10), Lemon)
                .Add(Shape.Scallop(0, -276, 30, 30, 12), Rose)
                .Rod("M-56-224Q0-250 56-224", Paper, 17),
        ["goggles"] = (a, _) =>
            a.Rod("M-76-204Q0-236 76-204", Wood, 13)
                .Mirrored(() => a.Ball(28, -228, 25, Gold).Inlay(Shape.Circle(28, -228, 17), Aqua).Line("M20-230L30-238", White, 4)),
        ["witch-hat"] = (a, t) =>
            a.Add("M-126-196C-80-244 80-248 126-208C70-196-60-208-126-196Z", t.Cloth)
                .Add("M-60-224Q-40-290-14-330L-64-306L-88-318L-16-360L22-336Q40-280 60-228Q0-210-60-224Z", t.Cloth)
                .Inlay("M-62-234Q0-220 62-238", t.Trim, 17)
                .Ball(-92, -312, 12, Snow),
        ["feelers"] = (a, _) =>
            a.Mirrored(() => a.Rod("M22-240Q26-286 56-290", Sumi, 6).Ball(60, -290, 12, Gold))
                .Add("M-26-234L-30-262L-13-250L0-270L13-250L30-262L26-234Z", Gold),
        ["plumed-helm"] = (a, t) =>
            a.Add("M0-256C-6-322-80-330-122-270Q-100-278-88-272Q-104-258-104-238Q-60-290-16-250Z", t.Cloth)
                .Add("M-82-168C-100-288 100-288 82-168L68-196Q0-214-68-196Z", Steel)
                .Add("M-74-214Q0-250 74-214L66-194Q0-214-66-194Z", Slate)
                .Inlay("M-36-222V-208M-12-226V-212M12-226V-212M36-222V-208", Sumi, 5),
        ["pumpkin-hat"] = (a, _) =>
            a.Joint(22, -256, 14, () =>
                a.Rod("M0-36Q0-56 14-58", Leaf, 11)
                    .Oval(0, 0, 66, 42, Orange)
                    .Inlay("M-16-42Q-60 0-24 42M16-42Q60 0 24 42", Orange.Deep(.2f), 3)
                    .Mark("M-32-2L-20-20L-10-2ZM10-2L20-20L32-2ZM-32 10L-16 16L-8 9L0 17L8 9L16 16L32 10Q0 48-32 10Z", Sumi)
            ),
        ["laurel"] = (a, _) => a.Mirrored(() => a.Add("M68-196Q96-200 118-240Q94-236 88-226Q98-246 96-264Q66-240 68-196Z", Gold)),
        ["toque"] = (a, _) =>
            a.Add(Shape.Scallop(0, -304, 52, 26, 8), Snow)
                .Add("M-42-226L-44-290H44L42-226Q0-238-42-226Z", Snow)
                .Inlay("M-22-290V-250M0-290V-252M22-290V-250", Steel.Deep(.15f), 3)
                .Inlay("M-44-236Q0-248 44-236", Scarlet, 8),
        ["flying-cap"] = (a, _) =>
            a.Add("M-82-130C-112-296 112-296 82-130Q68-122 66-140L62-198Q0-222-62-198L-66-140Q-68-122-82-130Z", Wood)
                .Rod("M-62-202Q0-226 62-202", Paper, 15),
        ["clover-sprig"] = (a, _) =>
            a.Rod("M0-244Q-6-262 4-276", Leaf, 6).Around(6, -286, 3, () => a.Add("M0 0C-28-14-12-36 0-24C12-36 28-14 0 0Z", Lime)),
        ["eggshell"] = (a, _) =>
            a.Add("M-14-280Q-34-312-10-310Q0-332 14-310Q40-312 16-280Z", Scarlet)
                .Add("M-86-186C-92-322 92-322 86-186L62-208L42-188L20-210L0-190L-22-210L-42-188L-62-208Z", Paper)
                .Dots(6, Crease.Deep(.1f), 40, -250, 56, -232, -44, -240),
    };
}
