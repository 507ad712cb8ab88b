namespace Tarvo.Art;

/// <summary>An enemy from (seed, element, pose). Twelve kinds take turns with the seed; its lots give the mood.</summary>
public sealed record Creature(int Seed, Element Element, Pose Pose = Pose.Idle, Mood? Feels = null)
{
    /// <summary>The kind, where somebody chose it; else the seed's.</summary>
    public CreatureKind? Shape { get; init; }

    public CreatureKind Kind => Shape ?? (CreatureKind)((uint)Seed % 12);

    internal Stance Stance(Pose pose) =>
        pose switch
        {
            Pose.Walk => new()
            {
                Lean = 5,
                Lift = 10,
                Mood = RestingMood,
            },
            Pose.Attack => new()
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
                Mood = RestingMood,
            },
            _ => new() { Mood = RestingMood },
        };

    Mood RestingMood => Lot.Of(Seed, "mood", Mood.Smile, Mood.Cool, Mood.Cool, Mood.Gasp);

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
        return a.Joint(0, -s.Lift, s.Lean, () => new Menagerie(a, Element.Hue(), mood).Draw(Kind), s.Wide, s.Tall);
    }
}
