using Tarvo.Data.Battle.EventInfo;

namespace Tarvo.Server.Battle;

/// <summary>One use of an ability, while its effects are being calculated.</summary>
/// <param name="actor">Null for a seal.</param>
sealed class Deed(Technique technique, Fighter? actor)
{
    public Technique Technique => technique;
    public Fighter? Actor { get; } = actor;

    /// <summary>The acting fighter, or the one whose special ability a seal joins.</summary>
    public Fighter? Self { get; init; } = actor;

    /// <summary>Multiplies the damage and healing of a special ability that seals join.</summary>
    public double Boost { get; init; } = 1;

    public OrderedDictionary<Fighter, List<EffectInfo>> Targets { get; } = [];

    /// <summary>Reflected damage, which the actor takes afterwards.</summary>
    public int ThrownBack => ThrownBy.Sum(part => part.Damage);
    public List<(Fighter Thrower, int Damage)> ThrownBy { get; } = [];

    /// <summary>Life drained from foes for the actor's side.</summary>
    public int Drained { get; set; }

    /// <summary>Whether it interrupted a stance, or felled a fighter in one, so that clients have to remove the warning.</summary>
    public bool EndsStance { get; set; }

    public void Note(Fighter target, EffectInfo effect)
    {
        if (!Targets.TryGetValue(target, out var effects))
            Targets.Add(target, effects = []);
        effects.Add(effect);
    }
}
