namespace Tarvo.Art;

/// <summary>What a body does of itself, whatever the motion: wings beat, ghosts float, slimes wobble.</summary>
/// <param name="Soft">How much more than a person it is squashed and stretched.</param>
/// <param name="Float">How far it drifts up and down.</param>
/// <param name="Beat">How far its wings beat, in degrees.</param>
sealed record Life(float Soft = 1, float Float = 0, float Beat = 0, float Pace = 2)
{
    public static readonly Life Person = new();

    public static Life Of(CreatureKind kind) =>
        kind switch
        {
            CreatureKind.Bat => new(1, 9, 22, 4),
            CreatureKind.Ghost => new(1.4f, 8, 8),
            CreatureKind.Wisp => new(2.2f, 7, 6),
            CreatureKind.Jelly => new(2.6f, 9, 5),
            CreatureKind.Dragon => new(1, 0, 9),
            CreatureKind.Slime => new(2.6f),
            CreatureKind.Mushroom => new(1.8f),
            CreatureKind.Crab => new(1, 0, 7, 3),
            CreatureKind.Golem => new(.7f),
            _ => new(1.3f),
        };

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
