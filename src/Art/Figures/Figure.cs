namespace Tarvo.Art;

/// <summary>A character from (seed, element, pose): big head, few shapes, one hue. The same seed is the same person everywhere.</summary>
public sealed record Figure(int Seed, Element Element, Pose Pose = Pose.Idle, Mood? Feels = null, bool Armed = true)
{
    /// <summary>The weapon, where the game's rules set it; else a lot decides.</summary>
    public Weapon? Arms { get; init; }

    static readonly SKColor[] _hairs =
    [
        new(0xFF5A4482),
        new(0xFFF6BC62),
        new(0xFFEC7792),
        new(0xFF55B4C8),
        new(0xFFF6ECDC),
        new(0xFF966342),
        new(0xFFB9C6E4),
        new(0xFF6FC7A0),
        new(0xFFF08A58),
        new(0xFF3F3D62),
    ];
    static readonly SKColor[] _skins = [new(0xFFFFE6D4), new(0xFFFDD8BD), new(0xFFFFEEE2), new(0xFFD9A078), new(0xFFA87052)];

    static Stance Stand(Pose p) =>
        p switch
        {
            Pose.Walk => new()
            {
                Lean = 5,
                Lift = 6,
                Nod = 2,
                Right = -40,
                Weapon = 22,
                Left = 44,
                Step = 20,
                Mood = Mood.Smile,
            },
            Pose.Attack => new()
            {
                Lean = 9,
                Nod = 3,
                Right = -98,
                Weapon = 66,
                Left = 66,
                Step = 24,
                Mood = Mood.Shout,
            },
            Pose.Cast => new()
            {
                Lift = 8,
                Nod = -4,
                Right = -112,
                Left = 112,
                Step = 6,
                Mood = Mood.Calm,
            },
            Pose.Hurt => new()
            {
                Lean = -13,
                Nod = -5,
                Right = -74,
                Weapon = 40,
                Left = 96,
                Step = -14,
                Mood = Mood.Ouch,
            },
            Pose.Down => new()
            {
                Lean = -82,
                Lift = 66,
                Right = -40,
                Weapon = 160,
                Left = 40,
                Step = 8,
                Mood = Mood.Ouch,
            },
            Pose.Win => new()
            {
                Lift = 22,
                Nod = -3,
                Right = -122,
                Weapon = 32,
                Left = 142,
                Step = 16,
                Mood = Mood.Joy,
            },
            _ => new()
            {
                Right = -46,
                Weapon = 13,
                Left = 26,
                Mood = Mood.Smile,
            },
        };

    public Weapon Weapon => Arms ?? Lot.Of(Seed, "weapon", Enum.GetValues<Weapon>());

    /// <summary>How this person stands in a pose. At ease everybody has a face and a habit of their own.</summary>
    internal Stance Stance(Pose pose)
    {
        var s = Stand(pose);
        if (pose is not Pose.Idle)
            return s;
        return s with
        {
            Nod = Lot.Of(Seed, "nod", -4, 0, 0, 4),
            Left = Armed ? Lot.Of(Seed, "arm", 26, 26, 40, 138) : s.Left,
            Weapon = s.Weapon + (Weapon is Weapon.Mirror ? 26 : 0),
            Mood = Lot.Of(Seed, "mood", Mood.Smile, Mood.Smile, Mood.Calm, Mood.Wink, Mood.Cool, Mood.Joy),
        };
    }

    public void Draw(SKCanvas c, float x, float foot, float height, bool flip = false, float rim = 9) =>
        Cut().Draw(c, x, foot, height / 300, flip, rim);

    /// <summary>Head and shoulders, filling a frame that the caller has clipped.</summary>
    public void Bust(SKCanvas c, SKRect r) =>
        (this with { Armed = false }).Cut().Draw(c, r.MidX, r.Bottom + r.Width * .34f, r.Width / 200, false, 5);

    public Cutout Cut()
    {
        var s = Stance(Pose);
        return Cut(s with { Right = Armed ? s.Right : -s.Left }, Feels ?? s.Mood);
    }

    /// <summary>The person standing as told; all angles 0 gives the puppet that live figures are made of.</summary>
    internal Cutout Cut(Stance s, Mood mood)
    {
        var a = new Cutout();
        int Pick(string trait, int n) => Lot.Pick(Seed, trait, n);
        SKColor cloth = Element.Hue(),
            deep = cloth.Deep(.4f),
            hair = _hairs[Pick("hair", _hairs.Length)],
            skin = _skins[Pick("skin", _skins.Length)],
            tress = hair.Deep(.16f),
            trim = Lot.Of(Seed, "trim", Paper, Gold, cloth.Light(.6f), cloth.Deep(.6f));
        int style = Pick("style", 9),
            race = Pick("race", 8),
            wear = Pick("wear", 5);

        void Head(Action draw) => a.AsLimb(Limb.Head, 0, -112, () => a.Joint(0, -112, s.Nod, () => a.Joint(0, 112, 0, draw)));

        void Leg(Limb limb, int side) =>
            a.AsLimb(limb, side * 15, -44, () =>
                a.Joint(side * 15, -44, -side * s.Step, () =>
                    a.Add("M-11-8H11L10 26Q21 30 20 40Q19 44 13 44H-9Q-14 30-11-8Z", deep.Deep(.25f)).Line("M-9 20H9", trim, 5)
                )
            );

        void Arm(Limb limb, int side, float turn, Action? hand = null) =>
            a.AsLimb(limb, side * 26, -101, () => a.Joint(side * 26, -101, turn, () =>
                {
                    hand?.Invoke();
                    a.Add(Shape.Circle(0, 44, 9.5f), skin)
                        .Add("M-9-2Q0-12 9-2L12 36Q0 42-12 36Z", wear == 3 ? trim : cloth)
                        .Line("M-10 33Q0 38 10 33", trim.Deep(.12f), 4);
                }));

        a.Joint(-100 * MathF.Sin(s.Lean * MathF.PI / 180), -s.Lift, s.Lean, () =>
        {
            Wardrobe.Behind(a, race, deep, trim);
            Head(() => a.AsLimb(Limb.Hair, 0, -200, () => Wardrobe.Back(a, style, tress, trim)));
            Leg(Limb.LeftLeg, -1);
            Leg(Limb.RightLeg, 1);
            Wardrobe.Dress(a, wear, cloth, deep, trim);
            Arm(Limb.LeftArm, -1, s.Left);
            Head(() =>
            {
                a.Add("M-66-178C-68-236 68-236 66-178C66-138 38-111 0-111C-38-111-66-138-66-178Z", skin);
                Face.Draw(a, mood, cloth.Deep(.25f), 4, -156, 1.1f, 25);
                Wardrobe.Front(a, style, Pick("fringe", 6), hair);
                Face.Brows(a, mood, tress.Deep(.45f), 4, -185);
                Wardrobe.Hat(a, race, Pick("hat", 12), cloth, deep, trim, hair);
            });
            Arm(Limb.RightArm, 1, s.Right, () =>
            {
                if (Armed)
                    a.AsLimb(Limb.Weapon, 0, 44, () => a.Joint(0, 44, s.Weapon - s.Right, () => Items.Arm(a, Weapon, cloth)));
            });
        });
        return a;
    }
}
