using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>
/// What an ability does, and how its card tells it: {0} is the strength of the first effect, {1} that of the second; after them comes
/// what it takes to break its guard. The card adds by itself what the ability costs, needs and turns into.
/// </summary>
/// <param name="Recast">Seconds of rest. A seal that needs none has no turns of its own: it joins every finale.</param>
sealed record Skill(string Text, int Recast, params Skill.Effect[] Effects)
{
    public const int UsualCost = 1000;

    /// <summary>Special points that a hero of the main squad gains with it, if it is no finale: the rarer, the more.</summary>
    public int Gain => Recast > Skills.Strike.Recast ? 120 : 90;

    /// <param name="Power">
    /// At level 1. For attacks a percentage of attack, for healing one of healing power, for revival one of life; buffs say by how many
    /// per cent a value changes, and below 0 they harm. Special points are plain points.
    /// </param>
    /// <param name="Times">How often it strikes, for how many turns a buff holds, or how many stacks or charges it gives.</param>
    public sealed record Effect(Does Does, Target Whom, int Power, int Times = 1)
    {
        /// <summary>
        /// A guard holds until it has taken so many hits, blows of so much damage, or of so many per cent of its bearer's life. That is their
        /// strength before it weakens them.
        /// </summary>
        public (ActiveAbilityEffectMaster.KIND By, int Amount) Breaks { get; init; }
    }

    public Does Main => Effects[0].Does;

    /// <summary>Special points, if it is a finale.</summary>
    public int Cost { get; init; } = UsualCost;

    /// <summary>Per cent of the user's life.</summary>
    public int LifeCost { get; init; }

    /// <summary>Stacks of spirit that a finale uses up.</summary>
    public int Spirit { get; init; }

    /// <summary>The element that its ward keeps off.</summary>
    public UnitEnum.ELEMENT Ward { get; init; }

    /// <summary>What a monster calls out before it does this.</summary>
    public string Stance { get; init; } = "";

    /// <summary>After so many uses it is another for one use.</summary>
    public (int Uses, Skill Skill)? Becomes { get; init; }
}
