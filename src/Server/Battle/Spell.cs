using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Battle;

/// <summary>A lasting effect on a fighter, good or bad.</summary>
sealed class Spell(ActiveAbilityEffectMaster effect, Technique source)
{
    public ActiveAbilityEffectMaster Effect => effect;
    public Technique Source => source;
    public Does Does => (Does)effect.Kind;

    /// <summary>Per cent; below 0 it harms.</summary>
    public int Power => effect.BuffRatio;
    public bool IsGood => Power > 0;

    /// <summary>Whether it absorbs hits or damage, and breaks after enough of them.</summary>
    public bool IsGuard => Effect.CancelConditionKind != (int)ActiveAbilityEffectMaster.KIND.None;

    /// <summary>The fighter who gets the credit for its effect; null for a seal's.</summary>
    public Fighter? Caster { get; init; }

    /// <summary>The HP that it restores or takes each turn, or adds to the maximum.</summary>
    public int Dose { get; init; }

    /// <summary>The bearer's turns until it wears off; null if it lasts until it is broken or used up.</summary>
    public int? Turns { get; set; }

    /// <summary>How often it was cast, or how often it still works.</summary>
    public int Stacks { get; set; } = 1;

    /// <summary>The hits or the damage that a guard still absorbs.</summary>
    public int Holds { get; set; }
}
