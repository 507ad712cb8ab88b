namespace Tarvo.Art;

/// <summary>A monster or the mascot, in the hue of its element. Unless it feels otherwise, it wears the face of its kind.</summary>
public sealed record Creature(int Seed, Element Element, Pose Pose = Pose.Idle, Mood? Feels = null)
{
    /// <summary>The kind, where somebody chose it; else the seed's.</summary>
    public CreatureKind? Shape { get; init; }

    /// <summary>The second form: a blaze of its element stands behind it.</summary>
    public bool Awakened { get; init; }

    public CreatureKind Kind => Shape ?? (CreatureKind)((uint)Seed % Enum.GetValues<CreatureKind>().Length);

    internal Stance Stance(Pose pose) =>
        pose switch
        {
            Pose.Walk => new()
            {
                Lean = 5,
                Lift = 10,
                Mood = Mood.Smile,
            },
            Pose.Attack or Pose.Flourish => new()
            {
                Lean = 14,
                Lift = 6,
                Wide = 1.06f,
                Tall = .98f,
                Mood = Mood.Shout,
            },
            Pose.Hurt => new()
            {
                Lean = -14,
                Wide = 1.08f,
                Tall = .88f,
                Mood = Mood.Ouch,
            },
            Pose.Down => new()
            {
                Wide = 1.25f,
                Tall = .5f,
                Mood = Mood.Ouch,
            },
            Pose.Win => new()
            {
                Lift = 24,
                Wide = .96f,
                Tall = 1.06f,
                Mood = Mood.Joy,
            },
            Pose.Cast => new()
            {
                Lift = 24,
                Wide = .96f,
                Tall = 1.06f,
                Mood = Mood.Smile,
            },
            _ => new() { Mood = Mood.Smile },
        };

    public void Draw(SKCanvas c, float x, float foot, float height, bool flip = false, float rim = 9) =>
        Cut().Draw(c, x, foot, height / 250, flip, rim);

    public Cutout Cut()
    {
        var s = Stance(Pose);
        return Cut(s, Feels ?? s.Mood);
    }

    internal Cutout Cut(Stance s, Mood mood)
    {
        var a = new Cutout();
        if (Awakened)
            Blaze.Draw(a, Element.Hue(), -140);
        return a.Joint(0, -s.Lift, s.Lean, () => new Menagerie(a, Element.Hue(), mood).Draw(Kind), s.Wide, s.Tall);
    }
}
