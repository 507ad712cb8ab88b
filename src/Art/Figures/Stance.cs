namespace Tarvo.Art;

/// <summary>
/// A figure's stance at one moment. Angles are clockwise, in degrees. Lengths are in the figure's own units, in which a person is 300 high.
/// </summary>
readonly record struct Stance()
{
    /// <summary>The whole body: moved forward and up, leaning, and squashed or stretched from the feet.</summary>
    public float Shift { get; init; }
    public float Lift { get; init; }
    public float Lean { get; init; }
    public float Wide { get; init; } = 1;
    public float Tall { get; init; } = 1;

    public float Nod { get; init; }

    /// <summary>Arms hang down at 0. The weapon's angle is relative to the ground, not to the arm.</summary>
    public float Right { get; init; }
    public float Weapon { get; init; }
    public float Left { get; init; }
    public float Step { get; init; }

    /// <summary>Wings, claws and lids: up. Hair, capes and tails: to the left.</summary>
    public float Flap { get; init; }
    public float Sway { get; init; }

    /// <summary>How white the figure flashes, from 0 to 1.</summary>
    public float Flash { get; init; }
    public Mood Mood { get; init; }

    /// <summary>
    /// Whether an arm is raised so far that it is drawn behind the head with everything that it holds. Thus nothing ever covers the face.
    /// </summary>
    public static bool IsRaised(float arm) => MathF.Abs(arm) > 100;

    public static Stance Between(in Stance a, in Stance b, float t)
    {
        float To(float from, float to) => from + (to - from) * t;
        return new()
        {
            Shift = To(a.Shift, b.Shift),
            Lift = To(a.Lift, b.Lift),
            Lean = To(a.Lean, b.Lean),
            Wide = To(a.Wide, b.Wide),
            Tall = To(a.Tall, b.Tall),
            Nod = To(a.Nod, b.Nod),
            Right = To(a.Right, b.Right),
            Weapon = To(a.Weapon, b.Weapon),
            Left = To(a.Left, b.Left),
            Step = To(a.Step, b.Step),
            Flap = To(a.Flap, b.Flap),
            Sway = To(a.Sway, b.Sway),
            Flash = To(a.Flash, b.Flash),
            Mood = t < .5f ? a.Mood : b.Mood,
        };
    }

    /// <summary>Returns the stance without rounding noise, so that equal moments compare equal.</summary>
    public static Stance Rounded(in Stance s)
    {
        static float Fine(float v) => MathF.Round(v * 512) / 512;
        static float Degree(float v) => MathF.Round(v * 4) / 4;
        return s with
        {
            Lean = Degree(s.Lean),
            Wide = Fine(s.Wide),
            Tall = Fine(s.Tall),
            Nod = Degree(s.Nod),
            Right = Degree(s.Right),
            Weapon = Degree(s.Weapon),
            Left = Degree(s.Left),
            Step = Degree(s.Step),
            Flap = Degree(s.Flap),
            Sway = Degree(s.Sway),
        };
    }
}
