namespace Tarvo.Art;

/// <summary>A monster or the mascot, in the colour of its element. It has the face of its kind unless <see cref="Feels"/> is set.</summary>
public sealed record Creature(int Seed, Element Element, Pose Pose = Pose.Idle, Mood? Feels = null)
{
    /// <summary>The kind of creature; null to let the seed choose.</summary>
    public CreatureKind? Shape { get; init; }

    /// <summary>Whether it is in its second form, with a blaze of its element behind it.</summary>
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
