namespace Tarvo.Art;

/// <summary>A person with a big head, few shapes and clothes in the element's colour. Without a look, the seed decides.</summary>
public sealed record Figure(int Seed, Element Element, Pose Pose = Pose.Idle, Mood? Feels = null, bool Armed = true)
{
    /// <summary>The weapon that the game's rules give the person; null to let the seed choose.</summary>
    public Weapon? Arms { get; init; }

    /// <summary>Build, hair, clothes, belongings and habit in words, such as "tall ponytail navy-hair hakama katana fencing".</summary>
    public string Look { get; init; } = "";

    /// <summary>Whether the person is in the second form: shining hair, gold trim, and a blaze of the element behind.</summary>
    public bool Awakened { get; init; }

    public Weapon Weapon => Arms ?? Lot.Of(Seed, "weapon", Enum.GetValues<Weapon>());

    /// <summary>The words of the look that no table has.</summary>
    public IReadOnlyList<string> UnknownWords => Costume.UnknownWords;

    internal Costume Costume => Costume.Of(Look.Length > 0 ? Look : Costume.ByLot(Seed));

    /// <summary>Returns this person's stance in a pose. At ease, everyone has their own face and habit.</summary>
    internal Stance Stance(Pose pose) =>
        pose switch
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
            Pose.Flourish => Costume.Habit.Flourish with
            {
                Mood = Costume.Temper switch
                {
                    Mood.Smile when Costume.Eyes is EyeShape.Soft or EyeShape.Closed => Mood.Smile,
                    Mood.Smile or Mood.Thought or Mood.Shy => Mood.Shout,

                    var temper => temper,
                },
            },
            _ when Armed => Costume.Habit.Ease with { Mood = Costume.Temper },
            _ => Costume.Habit.Ease with
            {
                Mood = Costume.Temper,
                Right = -30,
                Left = Costume.Habit.Ease.Left > 100 ? Costume.Habit.Ease.Left : 30,
            },
        };

    public void Draw(SKCanvas c, float x, float foot, float height, bool flip = false, float rim = 9) =>
        Cut().Draw(c, x, foot, height / 300, flip, rim);

    /// <summary>Draws head and shoulders to fill a frame that the caller has clipped. Faces have the same size for every build.</summary>
    public void Bust(SKCanvas c, SKRect r, float zoom = 1)
    {
        var (build, ease) = (Costume.Build, Stance(Pose.Idle));
        var scale = zoom * r.Width / 232 / build.Head;
        var eyes = 112 * build.Tall + 46 * build.Head;
        (this with { Armed = false })
            .Cut(
                new()
                {
                    Left = 24,
                    Right = -24,
                    Nod = ease.Nod / 2,
                },
                Feels ?? ease.Mood
            )
            .Draw(c, r.MidX, r.Top + r.Height * .55f + eyes * scale, scale, false, 5);
    }

    public Cutout Cut()
    {
        var s = Stance(Pose);
        return Cut(s, Feels ?? s.Mood);
    }

    /// <summary>Returns this person's own weapon, tilted as on an icon.</summary>
    public Cutout WeaponAlone()
    {
        var a = new Cutout();
        return a.Joint(0, 0, 40, new Puppet(a, this, new(), Mood.Smile).Weapon);
    }

    /// <summary>Returns the person in a stance. With all angles at 0, this is the puppet for live figures.</summary>
    internal Cutout Cut(Stance s, Mood mood) => new Puppet(new(), this, s, mood).Whole();
}
