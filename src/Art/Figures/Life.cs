namespace Tarvo.Art;

/// <summary>The movement that a body adds to every motion: wings beat, ghosts float, blots wobble.</summary>
/// <param name="Soft">How strongly it is squashed and stretched, compared with a person.</param>
/// <param name="Float">How far it drifts up and down.</param>
/// <param name="Beat">How far its wings beat, in degrees.</param>
sealed record Life(float Soft = 1, float Float = 0, float Beat = 0, float Pace = 2)
{
    public static readonly Life Person = new();
    public static readonly Life Lively = new(1.4f, 0, 3);
    public static readonly Life Flying = new(1, 9, 20, 4);
    public static readonly Life Drifting = new(1.8f, 8, 6);
    public static readonly Life Wobbling = new(2.4f);
    public static readonly Life Heavy = new(.7f);
    public static readonly Life Waving = new(1, 0, 7);

    public Stance Apply(Stance s, float time)
    {
        var alive = s.Mood is Mood.Ouch ? 0 : 1;
        var turn = time * MathF.Tau / 1.6f;
        if (this != Person) // a person falls over, a creature falls flat
        {
            var flat = Math.Clamp((-s.Lean - 13) / 69, 0, 1);
            s = s with { Lean = s.Lean * (1 - flat), Lift = s.Lift * (1 - flat), Wide = s.Wide + .25f * flat, Tall = s.Tall - .5f * flat };
            if (flat > 0)
                return s;
        }
        return s with
        {
            Tall = 1 + (s.Tall - 1) * Soft,
            Wide = s.Wide < .9f ? s.Wide : 1 + (s.Wide - 1) * Soft,
            Lift = s.Lift + alive * Float * (1 + MathF.Sin(turn)),
            Flap = s.Flap + alive * Beat * MathF.Sin(turn * Pace),
            Sway = s.Sway + alive * Float * .5f * MathF.Sin(turn),
        };
    }
}
