/*
 * Builds a creature's body by adding path shapes to one shared cutout, in the element's colour and
 * shades of it. Draw picks one body method by kind; that method adds its shapes from back to front
 * and usually calls Eyes for the face. Parts added inside AsLimb belong to a joint, which
 * FigureParts later turns or lifts, so a shape's place inside or outside that call decides whether
 * it moves along. Heights are negative, as y grows downwards from the feet.
 */
namespace Tarvo.Art;

/// <summary>The bodies of the twelve kinds of creatures, feet at (0, 0), some 250 high.</summary>
sealed class Menagerie(Cutout a, SKColor hue, Mood mood)
{
    readonly SKColor _bone = Paper,
        _deep = hue.Deep(.4f),
        _pale = hue.Light(.55f);

    public void Draw(CreatureKind kind)
    {
        // A kind without a line of its own becomes a Wisp, so a new kind raises no error here
        // until it gets one.
        Action body = kind switch
        {
            CreatureKind.Slime => Slime,
            CreatureKind.Bat => Bat,
            CreatureKind.Golem => Golem,
            CreatureKind.Ghost => Ghost,
            CreatureKind.Dragon => Dragon,
            CreatureKind.Mushroom => Mushroom,
            CreatureKind.Chest => Chest,
            CreatureKind.Crab => Crab,
            CreatureKind.Owl => Owl,
            CreatureKind.Jelly => Jelly,
            CreatureKind.Flower => Flower,
            _ => Wisp,
        };
        body();
    }

    /// <summary>
    /// The default x of 4 sets the face a little to the right, the way the creature looks. Pass
    /// false for mouth where the body brings its own, as the chest does with its teeth and the owl
    /// with its beak.
    /// </summary>
    void Eyes(float y, float size = 1.2f, float gap = 27, float x = 4, bool mouth = true)
    {
        Face.Draw(a, mood, hue.Deep(.2f), x, y, size, gap, mouth);
        // Brows takes no size, so the distances are scaled here: the slime's face at -76 with size
        // 1.3 gets brows at -109.8 and a gap of 35.1.
        if (mood is Mood.Shout or Mood.Cool)
            Face.Brows(a, mood, _deep.Deep(.5f), x, y - 26 * size, gap * size);
    }

    void Slime()
    {
        // The tip comes first and reaches down to -140, 14 units below the body's top at -154, so
        // the body hides its lower edge.
        a.Add("M-14-140C-22-168 2-196 32-188C18-178 18-160 18-140Z", hue)
            .Add("M-104-14C-116-78-66-154 0-154C66-154 116-78 104-14C96 4-96 4-104-14Z", hue);
        a.Mark("M-78-92C-70-118-48-134-26-138C-44-120-58-104-62-84Q-72-78-78-92Z", White.Fade(.65f))
            .Mark("M-84-18Q0 2 84-18Q60-6 0-5Q-60-6-84-18Z", _deep.Fade(.4f));
        Eyes(-76, 1.3f);
    }

    void Bat()
    {
        // The wings' joint at x 42 lies well inside the body's half-width of 68, so the oval added
        // next covers their roots as they beat.
        a.Wings(42, -112, "M36-128C72-206 158-214 190-150C170-148 160-134 162-106C142-122 122-112 114-90C96-106 72-102 56-80Z", _deep);
        a.Pair("M16-174C22-206 44-226 62-228C68-206 64-184 54-164Z", _deep).Pair("M12-48L20-22L28-34L36-24L36-52Z", _deep);
        a.Add(Shape.Oval(0, -112, 68, 66), hue).Mark(Shape.Oval(0, -78, 38, 28), _pale);
        Eyes(-122, 1.15f);
        a.Mark("M-9-92L-4-80L1-92ZM9-92L14-80L18-92Z", _bone);
    }

    void Golem()
    {
        // Stone has the same colour for every element; the hue shows in the gem on the chest and
        // tints the eyes.
        SKColor stone = new(0xFFA6A3BE),
            dark = stone.Deep(.25f);
        // The arms are passed as wings, with the shoulder as their joint, so they need no limb of
        // their own.
        a.Pair("M14-48H54L58-6Q58 0 50 0H16Q8 0 10-8Z", dark).Wings(88, -132, "M66-142L104-136L128-96L122-40L96-22L70-36L74-84Z", dark);
        a.Add("M-78-150L-30-168L38-166L80-146L86-84L60-40L-56-38L-86-82Z", stone)
            .Add("M-50-232L-8-246L44-236L62-196L48-150L-44-148L-60-190Z", stone);
        a.Add("M0-128L24-100L0-62L-24-100Z", hue)
            .Mark("M0-120L-16-100H0Z", White.Fade(.6f))
            .Mark("M-52-228L-8-246L44-236L56-210Q40-222 26-212Q12-224-4-212Q-22-226-34-212Q-46-220-56-206Z", new(0xFF7CC48A));
        Eyes(-190, .95f, 25);
    }

    void Ghost()
    {
        a.Add(
                "M-78-40C-92-120-82-222 0-222C82-222 92-120 80-58C78-30 100-22 116-30C104-2 66 4 48-18C34 2 12 2 2-14C-14 4-34 2-42-14C-60 0-76-14-78-40Z",
                _pale.Light(.4f)
            )
            .Wings(66, -110, "M64-124C92-132 112-116 110-100C100-88 78-90 66-98Z", _pale.Light(.4f));
        // This shade starts at (-78, -40), the point where the body's outline starts too, and runs
        // along its left edge; reshape both together.
        a.Mark("M-78-40C-82-70-82-100-78-130C-70-90-62-50-46-18C-62-4-76-16-78-40Z", hue.Fade(.35f));
        Eyes(-140, 1.3f);
    }

    void Dragon()
    {
        a.Wings(
            36,
            -112,
            "M30-124C50-210 130-250 196-214C176-204 172-186 178-160C156-168 140-156 138-130C118-140 98-132 92-108C74-116 50-108 40-96Z",
            _deep
        );
        // The golden tip is added inside the same limb, so it swings with the tail. The joint lies
        // within the body, which is added later and covers the root.
        a.AsLimb(Limb.Tail, -48, -40, () =>
            a.Add("M-40-20C-90-10-140-20-150-62C-156-80-150-92-142-100C-134-72-110-52-60-56Z", hue)
                .Add("M-142-92L-168-118L-136-128L-124-98Z", Gold)
        );
        a.Pair("M14-30H58Q70-2 52 0H16Q8-4 14-30Z", _deep);
        a.Add("M-62-30C-78-90-50-140 0-140C50-140 78-90 62-30Q0 0-62-30Z", hue)
            .Mark("M-36-26C-46-70-30-110 0-112C30-110 46-70 36-26Q0-10-36-26Z", _bone)
            .Line("M-36-54Q0-44 36-54M-36-80Q0-70 36-80", Crease.Deep(.12f), 4);
        // The head reaches down to -114 and the body up to -140, so the two overlap by 26 units
        // around the joint and a nod opens no gap.
        a.AsLimb(Limb.Head, 0, -120, DragonHead);
    }

    void DragonHead()
    {
        a.Pair("M34-226C40-254 62-272 88-268C74-256 72-238 70-214Z", _bone);
        a.Add("M-78-176C-84-246 84-246 78-176C94-150 74-114 0-114C-74-114-94-150-78-176Z", hue)
            .Add("M0-262L14-232L0-212L-14-232Z", Gold)
            .Mark(Shape.Oval(4, -136, 46, 18), _pale);
        Eyes(-172, 1.1f, 30);
    }

    void Mushroom()
    {
        a.Pair("M10-24H44Q50 0 34 0H12Q4-4 10-24Z", _deep);
        a.Add("M-52-110C-66-50-66-16-40-14H40C66-16 66-50 52-110Z", _bone);
        // Only the cap nods. The face sits on the stem and is drawn outside the limb, so it stays
        // still.
        a.AsLimb(Limb.Head, 0, -104, Cap);
        Eyes(-66, 1.05f);
    }

    void Cap()
    {
        a.Add("M-126-104C-128-180-62-226 0-226C62-226 128-180 126-104C118-84 60-96 0-96C-60-96-118-84-126-104Z", hue);
        a.Mark(Shape.Oval(-56, -160, 23, 19), _bone)
            .Mark(Shape.Oval(22, -194, 25, 17), _bone)
            .Mark(Shape.Oval(76, -138, 19, 18), _bone)
            .Mark(Shape.Oval(8, -130, 15, 12), _bone);
    }

    void Chest()
    {
        a.AsLimb(Limb.Lid, 0, -124, () =>
            a.Add("M-92-124L-106-196Q0-248 106-196L92-124Z", new(0xFFA06C48)).Line("M-104-190Q0-240 104-190", Gold, 13)
        );
        // The dark opening spans -138 to -78, but the front added below starts at -88, so 50 units
        // of it stay in sight. The order of the steps matters here: opening, upper teeth, tongue,
        // front, lower teeth.
        a.Add("M-90-138H90V-78H-90Z", Night);
        for (var i = 0; i < 5; i++)
            a.Mark($"M{-80 + i * 34}-140h24l-12 22Z", _bone);
        a.Mark("M-24-92Q0-112 24-92V-76H-24Z", Coral).Add("M-96-88H96L90-10Q90 0 80 0H-80Q-90 0-90-10Z", new(0xFFA06C48));
        for (var i = 0; i < 5; i++)
            a.Mark($"M{-84 + i * 36}-86h24l-12-20Z", _bone);
        a.Line("M-90-82H90M-62-82V-6M62-82V-6", Gold, 12).Add("M-17-92H17V-62Q0-42-17-62Z", hue);
        // The lid is entered a second time, with the same joint, so that the eyes rise with it
        // although they are added after the box.
        a.AsLimb(Limb.Lid, 0, -124, () => Eyes(-162, 1.05f, 30, 0, false));
    }

    void Crab()
    {
        // Each pair of legs starts higher and further out than the last: from (50, -30) over (62,
        // -44) to (74, -58). The minus before each height is part of the text, so the number after
        // it must not become negative.
        for (var i = 0; i < 3; i++)
            a.Pair(
                $"M{50 + i * 12}-{30 + i * 14}L{104 + i * 8}-{22 + i * 22}L{100 + i * 8}-{4 + i * 24}L{44 + i * 12}-{10 + i * 14}Z",
                _deep
            );
        a.Wings(
            84,
            -82,
            "M70-86C110-92 104-120 108-128C84-140 82-184 112-202C108-186 114-174 122-170C126-182 138-196 150-196C168-166 156-130 128-124C126-96 112-74 80-68Z",
            hue
        );
        a.Pair("M20-120H34V-168H20Z", _deep);
        a.Add("M-96-64C-96-112-52-134 0-134C52-134 96-112 96-64C90-22 50-10 0-10C-50-10-90-22-96-64Z", hue)
            .Mark("M-70-96C-50-118-20-122 0-122C-20-112-44-104-56-88Z", White.Fade(.5f));
        a.Pair("M27-198C48-198 52-166 27-160C2-166 6-198 27-198Z", _bone);
        // The pupils are mirrored at 29 and -29, but the glints are not: both sit 3 units to the
        // right, at 32 and -26, so the light comes from one side.
        a.Mark(Shape.Both(Shape.Circle(29, -178, 10)), Night)
            .Mark(Shape.Circle(32, -182, 4), _bone)
            .Mark(Shape.Circle(-26, -182, 4), _bone);
        // The eyes are on stalks, so the crab skips Eyes and changes only its mouth. It has to be
        // an expression, because FigureParts redraws no other layer for a new mood.
        a.Expression(() => a.Line(mood is Mood.Ouch ? "M-18-56Q-9-68 0-58Q9-48 18-60" : "M-20-66Q0-44 20-66", _deep.Deep(.6f), 6));
    }

    void Owl()
    {
        a.Wings(66, -136, "M60-140C104-130 118-70 96-30C82-34 66-50 58-70Z", _deep).Pair("M12-14H40L46 0H8Z", GoldDeep);
        a.Pair("M22-208C40-232 66-244 88-240C88-216 82-196 74-180Z", _deep);
        a.Add("M-78-150C-84-224 84-224 78-150C92-80 76-6 0-6C-76-6-92-80-78-150Z", hue)
            .Mark("M-48-84C-50-30-26-14 0-14C26-14 50-30 48-84Q0-112-48-84Z", _bone);
        a.Line("M-24-70L-14-62L-4-70M8-70L18-62L28-70M-8-46L2-38L12-46", _deep, 5).Mark(Shape.Both(Shape.Circle(33, -146, 32)), _bone);
        Eyes(-146, 1.1f, 28, 0, false);
        // The beak comes after the eyes, so that it lies over the inner edges of their white
        // discs.
        a.Add("M-11-130Q0-138 11-130L0-108Z", Gold);
    }

    void Jelly()
    {
        // Each arm is a limb of its own but shares the joint at (0, -120), so all four swing
        // together from a point inside the bell.
        foreach (var x in new[] { -52, -18, 18, 52 })
            a.AsLimb(Limb.Tail, 0, -120, () =>
                a.Add($"M{x - 12}-92C{x - 26}-60 {x + 14}-50 {x - 6}-10C{x + 24}-34 {x + 6}-58 {x + 14}-92Z", _deep.Light(.3f))
            );
        a.Add(
            "M-98-94C-110-178-56-226 0-226C56-226 110-178 98-94A16 16 0 0 1 66-90A17 17 0 0 1 33-87A17 17 0 0 1 0-86A17 17 0 0 1-33-87A17 17 0 0 1-66-90A16 16 0 0 1-98-94Z",
            hue
        );
        a.Mark("M-72-150C-66-180-46-200-22-206C-40-188-50-168-54-144Q-66-138-72-150Z", White.Fade(.65f))
            .Mark(Shape.Oval(44, -190, 10, 8), _pale)
            .Mark(Shape.Oval(66, -164, 7, 7), _pale);
        Eyes(-136, 1.2f);
    }

    void Flower()
    {
        SKColor leaf = new(0xFF5CB570);
        a.Add("M-12-100H12C6-60 10-30 16-6H-16C-10-30-6-60-12-100Z", leaf)
            .Pair("M6-14C30-70 80-84 118-70C108-36 70-2 10-4Z", leaf)
            .Pair("M14-12C40-14 52-6 54 0H-2Z", leaf.Deep(.2f));
        // The face is part of the blossom and nods with it, while stem and leaves stand still. The
        // joint is at the stem's top, which the disc covers by 10 units.
        a.AsLimb(Limb.Head, 0, -100, Blossom);
    }

    void Blossom()
    {
        // Petals stand 45 degrees apart, from 22 to 337. Their inner corners lie some 57 units
        // from the centre, under the disc of radius 62 that is added next.
        for (var i = 0; i < 8; i++)
            a.Joint(0, -152, i * 45 + 22, () => a.Add("M-24-52C-36-92-18-106 0-106C18-106 36-92 24-52Z", hue));
        a.Add(Shape.Circle(0, -152, 62), Gold.Light(.35f));
        Eyes(-160, 1.1f, 25);
    }

    void Wisp()
    {
        a.Add(
            "M-6-6C-78-10-104-72-78-126C-70-112-62-106-52-106C-62-166-18-196 8-236C14-206 34-196 42-168C52-174 56-188 54-200C104-140 106-14-6-6Z",
            hue
        );
        // The two sparks lie on either side of their joint, so when the sway lifts one, the other
        // sinks.
        a.Mark("M0-16C-50-20-64-64-46-92C-38-84-30-80-24-82C-26-120 4-140 14-160C22-130 42-122 44-96C74-60 50-16 0-16Z", _pale)
            .AsLimb(Limb.Spark, 0, -170, () => a.Add(Shape.Circle(-108, -150, 10), hue).Add(Shape.Circle(96, -206, 8), hue));
        Eyes(-66, 1.1f);
    }
}
