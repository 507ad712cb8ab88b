using Tarvo.Data.Battle.EventInfo;

namespace Tarvo.Server.Battle;

/// <summary>One use of an ability, while its effects are worked out.</summary>
/// <param name="actor">Null for a seal.</param>
sealed class Deed(Technique technique, Fighter? actor)
{
    public Technique Technique => technique;
    public Fighter? Actor { get; } = actor;

    /// <summary>The fighter who acts, or whose finale a seal joins.</summary>
    public Fighter? Self { get; init; } = actor;

    /// <summary>Multiplies the damage and healing of a finale that seals join.</summary>
    public double Boost { get; init; } = 1;

    public OrderedDictionary<Fighter, List<EffectInfo>> Targets { get; } = [];

    /// <summary>Damage that comes back to the actor afterwards.</summary>
    public int ThrownBack => ThrownBy.Sum(part => part.Damage);
    public List<(Fighter Thrower, int Damage)> ThrownBy { get; } = [];

    /// <summary>Life that was taken from foes for the actor's side.</summary>
    public int Drained { get; set; }

    /// <summary>It stopped or felled somebody in a stance, so a client has to take the warning away.</summary>
    public bool EndsStance { get; set; }

    public void Note(Fighter target, EffectInfo effect)
    {
        if (!Targets.TryGetValue(target, out var effects))
            Targets.Add(target, effects = []);
        effects.Add(effect);
    }
}
