/*
 * Builds the table of motions from functions that take a figure's stance at ease and return timed
 * key stances. Each Motion runs its function once with a default stance, to read its length from
 * the last key, and again in Keys for a real figure, so key times must not depend on the stance
 * passed in. Named and Find look motions up in a dictionary built from the table. Several motions
 * are joined from others with Later, so the length and the end stances of one method can matter to
 * another.
 */
using static Tarvo.Art.Motion;

namespace Tarvo.Art;

/// <summary>
/// All motions by name. Each is a series of key stances, written as changes to the stance at ease, so that it fits people and creatures.
/// </summary>
public static class Motions
{
    /// <summary>
    /// The seconds that one breath takes, in and out. QuestWait and Standby write the same rhythm
    /// as plain .8 and 1.6, so a change here doesn't reach them, and Greet would then join its
    /// parts at the wrong times.
    /// </summary>
    const float Breath = 1.6f;

    /// <summary>
    /// The second argument may be true only if the keys end in the stance they start with, or the
    /// motion jumps at each repetition. Cue times are seconds that match keys in the methods below,
    /// such as the landing at .3 in Arrive, so move both together. A motion that doesn't loop also
    /// gets a PlayEffect cue at half its length: "attack" lasts .66 s and sends it at .33. Looping
    /// ones get no such cue.
    /// </summary>
    public static IReadOnlyList<Motion> All { get; } =
    [
        new("wait", true, Breathe(3)),
        new("wait_R", true, s => Breathe(3)(s with { Nod = s.Nod + 4, Lean = 2 })),
        new("quest_wait", true, QuestWait),
        new("standby", true, Standby),
        new("off_screen_wait", true, Breathe(3)),
        new("move", true, Walk),
        new("attack", false, Strike, new Cue(.16f, "PlaySe,se_swing")) { Between = Greet },
        new("magic", false, Conjure, new Cue(.1f, "PlaySe,se_charge")),
        new("damage", false, Wince),
        new("dead", false, Fall, new Cue(.42f, "PlaySe,se_fall")),
        new("win", true, Rejoice),
        new("end", false, Bow),
        new("area_liberation", false, Leap, new Cue(.3f, "PlaySe,se_jump")),
        new("map_clear", false, Twirl, new Cue(.2f, "PlaySe,se_jump")),
        new("in", false, Arrive, new Cue(.3f, "PlaySe,se_land")),
        new("select", false, Nod, new Cue(.05f, "PlaySe,se_jump")),
        new("shop_motion_in", false, StepIn),
        new("shop_wait", true, Breathe(3)),
        new("shop_motion_1", false, Leap, new Cue(.3f, "PlaySe,se_jump")),
        new("shop_motion_2", false, Bow),
        Feeling("calm", Mood.Smile, 0),
        Feeling("joy", Mood.Joy, -6),
        Feeling("anger", Mood.Anger, 4, 3),
        Feeling("shout", Mood.Shout, -3, 5),
        Feeling("panic", Mood.Panic, -4, -5),
        Feeling("sorrow", Mood.Sad, 9, 2),
        Feeling("surprise", Mood.Gasp, -6, -4),
        Feeling("thought", Mood.Thought, -10),
        Feeling("shy", Mood.Shy, 8, -2),
    ];

    /// <summary>
    /// Must stay below All, because static initialisers run in the order of the text and All would
    /// still be null. Two motions with the same name make ToDictionary throw, which fails the whole
    /// class at its first use.
    /// </summary>
    static readonly Dictionary<string, Motion> _known = All.ToDictionary(m => m.Name);

    /// <summary>Returns the motion with exactly this name, or null.</summary>
    public static Motion? Named(string name) => _known.GetValueOrDefault(name);

    /// <summary>
    /// For names that have to exist: an unknown one throws here, where Named would return null. A
    /// null name throws already in the dictionary lookup.
    /// </summary>
    public static Motion Find(string name) => Named(name) ?? throw new ArgumentException($"No motion is named {name}.", nameof(name));

    /// <summary>A face with a matching posture, held while the player reads a line of a story.</summary>
    static Motion Feeling(string name, Mood mood, float nod, float lean = 0) =>
        new("face_" + name, true, s => Breathe(3)(s with { Mood = mood, Nod = nod, Lean = lean }));

    /// <summary>
    /// Makes two keys for a breath and one to close: 3 breaths give keys 0 to 6, from 0 to 4.8 s.
    /// Even keys are the stance itself and odd ones the inhaled stance, so the last key equals the
    /// first and the result can loop. Callers change the stance before passing it in, which keeps
    /// their nod, lean or mood through the whole breath.
    /// </summary>
    static Func<Stance, Key[]> Breathe(int breaths) =>
        s => [.. Enumerable.Range(0, breaths * 2 + 1).Select(i => new Key(i * Breath / 2, i % 2 == 0 ? s : Inhale(s)))];

    /// <summary>
    /// Arms move relative to the given stance and the nod shrinks to .6 of it, so a nod of -10
    /// eases to -6 and back. Tall, Wide, Sway and Flap are set outright and replace what the stance
    /// had; Lean and Mood stay.
    /// </summary>
    static Stance Inhale(Stance s) =>
        s with
        {
            Tall = 1.025f,
            Wide = .99f,
            Right = s.Right - 2,
            Left = s.Left + 3,
            Nod = s.Nod * .6f,
            Sway = 2,
            Flap = 5,
        };

    // A bob from foot to foot, and a wave now and then: "over here".
    static Key[] QuestWait(Stance s)
    {
        // The top of the wave. The keys below alternate its Left between 146 and 122, .2 s apart.
        var up = s with { Left = 146, Lean = 3, Tall = 1.02f, Flap = 14, Mood = Mood.Joy };
        // One breath, then the wave, then back to the stance at ease. The end at 3.2 is two
        // breaths long, and Greet counts on that.
        return
        [
            new(0, s),
            new(.8f, Inhale(s)),
            new(1.6f, s),
            new(1.85f, up),
            new(2.05f, up with { Left = 122 }),
            new(2.25f, up),
            new(2.45f, up with { Left = 122 }),
            new(2.65f, up),
            new(3.2f, s),
        ];
    }

    /// <summary>
    /// Fills the rest between two attacks: two breaths to 3.2 s, the wave to 6.4, two more breaths
    /// to 9.6, which becomes the motion's Rest. Neighbouring parts meet in the same stance at the
    /// same time, so the doubled keys at 3.2 and 6.4 cause no jump.
    /// </summary>
    static Key[] Greet(Stance s) => [.. Breathe(2)(s), .. Later(2 * Breath, QuestWait(s)), .. Later(4 * Breath, Breathe(2)(s))];

    /// <summary>
    /// After one breath the figure turns its head one way, then the other. The second key of each
    /// pair leaves out Sway, which lets it settle back while the nod is held.
    /// </summary>
    static Key[] Standby(Stance s) =>
        [
            new(0, s),
            new(.8f, Inhale(s)),
            new(1.6f, s),
            new(2, s with { Nod = -9, Lean = -2, Sway = 4 }),
            new(2.8f, s with { Nod = -9, Lean = -2, Tall = 1.02f }),
            new(3.2f, s with { Nod = 9, Lean = 2, Sway = -4 }),
            new(4, s with { Nod = 9, Lean = 2, Tall = 1.02f }),
            new(4.8f, s),
        ];

    /// <summary>
    /// One cycle of two steps in .6 s. It begins and ends in mid-stride, not at ease, and StepIn
    /// relies on its length.
    /// </summary>
    static Key[] Walk(Stance s)
    {
        // Arms are offsets from the stance at ease, so figures that hold them differently keep
        // their own look. The other values are absolute.
        var step = s with
        {
            Lean = 6,
            Lift = 0,
            Step = 26,
            Right = s.Right + 16,
            Left = s.Left + 24,
            Tall = .97f,
            Wide = 1.02f,
            Sway = 5,
            Flap = -8,
        };
        // The airborne moment between two steps, with the arms back at ease. It serves both halves
        // of the cycle.
        var hop = step with { Lift = 13, Step = 0, Tall = 1.03f, Wide = .98f, Sway = 8, Flap = 16, Right = s.Right, Left = s.Left };
        // The opposite stride: Step changes sign and the arms swing the other way, while the lean
        // and squash stay those of the first.
        var other = step with { Step = -26, Right = s.Right - 14, Left = s.Left - 14 };
        // A key's pace shapes the way towards it. Slower brakes on the way up and Faster gains
        // speed on the way down, so the hops look weighted: halfway in time to the top, the eased
        // share is already .75, but halfway down it is only .25.
        return
        [
            new(0, step),
            new(.15f, hop, Pace.Slower),
            new(.3f, other, Pace.Faster),
            new(.45f, hop, Pace.Slower),
            new(.6f, step, Pace.Faster),
        ];
    }

    /// <summary>
    /// Wind-up, blow, follow-through and a hop back to the stance at ease, where the motion ends.
    /// </summary>
    static Key[] Strike(Stance s)
    {
        // Drawn back against the direction of the blow, so that the swing has a long way to
        // travel.
        var back = s with
        {
            Shift = -24,
            Lean = -9,
            Tall = .92f,
            Wide = 1.06f,
            Right = -152,
            Weapon = -22,
            Left = 20,
            Step = 12,
            Flap = 26,
            Sway = -6,
            Mood = Mood.Shout,
        };
        // From the wind-up, Shift goes from -24 to 60 and Weapon from -22 to 96, in only .08 s.
        var hit = s with
        {
            Shift = 60,
            Lean = 15,
            Tall = 1.05f,
            Wide = 1.02f,
            Right = -86,
            Weapon = 96,
            Left = 74,
            Step = 30,
            Flap = -22,
            Sway = 14,
            Nod = 3,
            Mood = Mood.Shout,
        };
        // The swing sound's cue at .16 falls on the wind-up key, just as the blow starts. The key
        // at .36 carries the blow slightly further, so that it doesn't stop dead.
        return
        [
            new(0, s),
            new(.16f, back, Pace.Slower),
            new(.24f, hit, Pace.Faster),
            new(.36f, hit with { Shift = 64, Weapon = 106, Tall = 1, Sway = -3 }, Pace.Slower),
            new(.48f, s with { Shift = 20, Lift = 12 }),
            new(.58f, s with { Tall = .96f, Wide = 1.03f }, Pace.Faster),
            new(.66f, s),
        ];
    }

    static Key[] Conjure(Stance s)
    {
        // Crouches with a calm face before rising, which sets off the shout of the cast.
        var gather = s with { Tall = .93f, Wide = 1.05f, Right = -70, Weapon = 4, Left = 70, Nod = 4, Mood = Mood.Calm };
        var rise = s with
        {
            Lift = 16,
            Tall = 1.03f,
            Right = -116,
            Weapon = 0,
            Left = 116,
            Nod = -4,
            Sway = 6,
            Flap = 22,
            Mood = Mood.Calm,
        };
        // Starts from the risen stance, so it keeps the raised head (Nod -4) unless that is
        // changed there.
        var cast = rise with
        {
            Lift = 20,
            Lean = 8,
            Shift = 12,
            Right = -100,
            Weapon = 38,
            Left = 150,
            Tall = 1.06f,
            Sway = -10,
            Flap = 32,
            Mood = Mood.Shout,
        };
        // The figure stays in the air from .4 to .84, drifting between Lift 16 and 20 so that it
        // doesn't freeze. PlayEffect comes at .55, as the arms start towards the cast at .62.
        return
        [
            new(0, s),
            new(.16f, gather, Pace.Slower),
            new(.4f, rise),
            new(.52f, rise with { Lift = 19, Sway = 2 }),
            new(.62f, cast, Pace.Faster),
            new(.84f, cast with { Lift = 16, Sway = -4 }),
            new(1, s with { Tall = .95f, Wide = 1.04f }, Pace.Faster),
            new(1.1f, s),
        ];
    }

    /// <summary>
    /// Starts in the hurt stance rather than at ease, so the hit shows from the first frame.
    /// </summary>
    static Key[] Wince(Stance s)
    {
        // Leaves out Shift and Flash, which the keys below vary on their own.
        var hurt = s with
        {
            Lean = -13,
            Tall = .92f,
            Wide = 1.06f,
            Nod = -6,
            Right = -74,
            Weapon = 40,
            Left = 96,
            Step = -14,
            Sway = 10,
            Flap = 20,
            Mood = Mood.Ouch,
        };
        // Shift jerks between -14 and -2 at a steady pace, since easing would soften the shake.
        // The key at .07 repeats the one at .06 without Flash, so the flash goes out within .01 s
        // instead of fading through the shake.
        return
        [
            new(0, hurt with { Shift = -6, Flash = 1 }, Pace.Steady),
            new(.06f, hurt with { Shift = -14, Flash = .8f }, Pace.Steady),
            new(.07f, hurt with { Shift = -14 }, Pace.Steady),
            new(.1f, hurt with { Shift = -2 }, Pace.Steady),
            new(.14f, hurt with { Shift = -14 }, Pace.Steady),
            new(.18f, hurt with { Shift = -4 }, Pace.Steady),
            new(.24f, hurt with { Shift = -10 }),
            new(.36f, hurt with { Shift = -8, Tall = .98f }),
            new(.5f, s),
        ];
    }

    /// <summary>
    /// Ends lying down and not at ease. As the motion doesn't loop, the figure stays down.
    /// </summary>
    static Key[] Fall(Stance s)
    {
        var hurt = s with
        {
            Lean = -10,
            Lift = 20,
            Tall = 1.05f,
            Right = -90,
            Weapon = 50,
            Left = 110,
            Step = -16,
            Sway = 10,
            Flap = 24,
            Mood = Mood.Ouch,
        };
        // The lying stance rests at Lift 62. The keys hit below it at 54, bounce to 74 and then
        // settle.
        var down = s with { Lean = -82, Lift = 62, Right = -40, Weapon = 160, Left = 40, Step = 8, Flap = -20, Mood = Mood.Ouch };
        // The fall sound at .42 belongs to the first impact. Only the first key sets Flash, so it
        // fades until .16.
        return
        [
            new(0, s with { Flash = 1, Mood = Mood.Ouch }),
            new(.16f, hurt, Pace.Slower),
            new(.42f, down with { Tall = .94f, Lift = 54 }, Pace.Faster),
            new(.54f, down with { Lift = 74, Lean = -78 }, Pace.Slower),
            new(.66f, down, Pace.Faster),
            new(1, down with { Mood = Mood.Calm }),
        ];
    }

    // Starts and ends crouching with raised arms, so that it loops seamlessly, and holds as a pose when played once.
    static Key[] Rejoice(Stance s)
    {
        var land = s with
        {
            Tall = .94f,
            Wide = 1.05f,
            Right = -118,
            Weapon = 30,
            Left = 136,
            Step = 4,
            Sway = 5,
            Flap = 6,
            Mood = Mood.Joy,
        };
        // Built on the landing stance, so the joyful mood carries over and the arms only rise a
        // little further.
        var top = land with
        {
            Lift = 34,
            Tall = 1.05f,
            Wide = .98f,
            Right = -134,
            Weapon = 14,
            Left = 152,
            Step = 20,
            Sway = -8,
            Flap = 34,
            Nod = -5,
        };
        // The landing stance without its squash: Tall and Wide are 1, and the arms stay up.
        var stand = land with { Tall = 1, Wide = 1 };
        // Two jumps, the second lower (Lift 20 after 34), then a quiet stretch from 1.1 to 2. The
        // first and last keys must stay equal for the loop.
        return
        [
            new(0, stand),
            new(.12f, land),
            new(.34f, top, Pace.Slower),
            new(.56f, land, Pace.Faster),
            new(.76f, top with { Lift = 20, Nod = 5 }, Pace.Slower),
            new(.94f, land, Pace.Faster),
            new(1.1f, stand),
            new(1.6f, stand with { Tall = 1.02f, Sway = 0 }),
            new(2, stand),
        ];
    }

    /// <summary>
    /// StepIn drops the first key, so that key has to remain the plain stance at time 0.
    /// </summary>
    static Key[] Bow(Stance s)
    {
        var bow = s with { Lean = 16, Nod = 14, Tall = .97f, Left = -24, Mood = Mood.Calm };
        // Two equal keys at .3 and .75 hold the bow, because blending equal stances changes
        // nothing.
        return [new(0, s), new(.3f, bow), new(.75f, bow), new(1, s with { Tall = 1.02f, Mood = Mood.Smile }), new(1.2f, s)];
    }

    static Key[] Leap(Stance s)
    {
        var crouch = s with { Tall = .86f, Wide = 1.09f, Right = s.Right + 20, Left = s.Left - 10, Nod = 5 };
        var top = s with
        {
            Lift = 74,
            Tall = 1.07f,
            Wide = .97f,
            Right = -140,
            Weapon = 8,
            Left = 150,
            Step = 24,
            Sway = -12,
            Flap = 36,
            Nod = -6,
            Mood = Mood.Joy,
        };
        // The keys after the peak build on it, so the arms stay raised through the landing and the
        // small bounce until 1.3. Two motions use these keys, each with a jump cue at .3, just
        // after the crouch.
        return
        [
            new(0, s),
            new(.26f, crouch),
            new(.56f, top, Pace.Slower),
            new(.84f, top with { Lift = 0, Tall = .88f, Wide = 1.09f, Sway = 12, Flap = -10 }, Pace.Faster),
            new(.98f, top with { Lift = 8, Tall = 1.03f }, Pace.Slower),
            new(1.3f, top with { Lift = 0, Tall = 1 }),
            new(1.6f, s),
        ];
    }

    // One turn on tiptoe. The figure is flat, so it turns by becoming narrow twice.
    static Key[] Twirl(Stance s)
    {
        var up = s with { Lift = 26, Right = -60, Weapon = 0, Left = 60, Sway = 12, Flap = 20, Step = 8, Mood = Mood.Joy };
        // Wide changes sign between .3 and .42 and again between .54 and .68, passing zero each
        // time. The turn is over at .68, and Rejoice follows from .8, so the motion lasts 2.8 s
        // and ends with raised arms.
        return
        [
            new(0, s),
            new(.16f, s with { Tall = .9f, Wide = 1.06f }),
            new(.3f, up with { Wide = .06f }, Pace.Faster),
            new(.42f, up with { Wide = -1, Lift = 38 }, Pace.Slower),
            new(.54f, up with { Wide = -.06f, Lift = 34 }, Pace.Faster),
            new(.68f, up with { Wide = 1 }, Pace.Slower),
            .. Later(.8f, Rejoice(s)),
        ];
    }

    // Falls onto the sheet like a sticker that is pressed on.
    static Key[] Arrive(Stance s) =>
        [
            new(0, s with { Lift = 420, Tall = 1.1f, Wide = .95f, Right = -120, Left = 130, Sway = -14, Flap = 34, Mood = Mood.Gasp }),
            new(.3f, s with { Tall = 1.12f, Wide = .94f, Right = -120, Left = 130, Sway = -14, Flap = 34, Mood = Mood.Gasp }, Pace.Faster),
            new(.38f, s with { Tall = .8f, Wide = 1.14f, Sway = 10, Nod = 6, Mood = Mood.Calm }, Pace.Slower),
            new(.54f, s with { Lift = 10, Tall = 1.06f, Wide = .97f, Mood = Mood.Joy }),
            new(.68f, s with { Tall = .97f, Wide = 1.02f, Mood = Mood.Joy }),
            new(1, s),
        ];

    /// <summary>
    /// A small hop with one arm up, which leaves the Nod value alone. PlayEffect, at half of .8 s,
    /// coincides with the landing at .4.
    /// </summary>
    static Key[] Nod(Stance s) =>
        [
            new(0, s),
            new(.08f, s with { Tall = .93f, Wide = 1.05f, Mood = Mood.Joy }),
            new(.24f, s with { Lift = 28, Tall = 1.05f, Left = 120, Flap = 26, Sway = -6, Mood = Mood.Joy }, Pace.Slower),
            new(.4f, s with { Tall = .93f, Wide = 1.05f, Left = 110, Mood = Mood.Joy }, Pace.Faster),
            new(.52f, s with { Tall = 1.02f, Left = 100, Mood = Mood.Joy }),
            new(.8f, s),
        ];

    /// <summary>
    /// Shifts the walk so that it ends in place: (0 - .6) * 260 = -156 at the start, -78 at .3 and
    /// 0 at .6. Both .6 values must equal the length of Walk. Skip(1) drops the bow's opening key,
    /// which would share the time .6 with the last step and snap the figure upright. The whole
    /// lasts 1.8 s.
    /// </summary>
    static Key[] StepIn(Stance s) =>
        [.. Walk(s).Select(k => k with { Stance = k.Stance with { Shift = (k.Time - .6f) * 260 } }), .. Later(.6f, Bow(s)).Skip(1)];
}
