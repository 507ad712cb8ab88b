using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Battle;

/// <summary>Something good or bad that lies on a fighter.</summary>
sealed class Spell(ActiveAbilityEffectMaster effect, Technique source)
{
    public ActiveAbilityEffectMaster Effect => effect;
    public Technique Source => source;
    public Does Does => (Does)effect.Kind;

    /// <summary>Per cent; below 0 it harms.</summary>
    public int Power => effect.BuffRatio;
    public bool IsGood => Power > 0;

    /// <summary>It holds until it has taken enough, and then breaks.</summary>
    public bool IsGuard => Effect.CancelConditionKind != (int)ActiveAbilityEffectMaster.KIND.None;

    /// <summary>Who is credited with what it does; null for a seal's.</summary>
    public Fighter? Caster { get; init; }

    /// <summary>What each turn heals or hurts, or the life that it adds.</summary>
    public int Dose { get; init; }

    /// <summary>Turns of its bearer until it wears off; null if it stays until it is broken or used up.</summary>
    public int? Turns { get; set; }

    /// <summary>How often it was laid on, or how often it still works.</summary>
    public int Stacks { get; set; } = 1;

    /// <summary>The hits or the damage that a guard still takes.</summary>
    public int Holds { get; set; }
}
