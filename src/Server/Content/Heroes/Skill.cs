using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>
/// What an ability does, and how its card describes it: {0} is the strength of the first effect, {1} that of the second, and after them
/// comes what breaks its guard. The card adds what the ability costs, needs and turns into.
/// </summary>
/// <param name="Recast">Cooldown in seconds. A seal with 0 never acts on its own, but joins every special ability.</param>
sealed record Skill(string Text, int Recast, params Skill.Effect[] Effects)
{
    public const int UsualCost = 1000;

    /// <summary>Special points that a hero of the main squad gains by using it. An ability that is used less often brings more.</summary>
    public int Gain => Recast > Skills.Strike.Recast ? 120 : 90;

    /// <param name="Power">
    /// At level 1. Attacks have a percentage of attack, healing one of healing power, and revival one of HP. Buffs have the percentage by
    /// which they change a value; below 0 they harm. Special points are absolute.
    /// </param>
    /// <param name="Times">The number of hits, of turns that a buff lasts, or of stacks or charges that it gives.</param>
    public sealed record Effect(Does Does, Target Whom, int Power, int Times = 1)
    {
        /// <summary>
        /// A guard lasts until it has taken a number of hits, an amount of damage, or damage of a percentage of its bearer's HP. The
        /// damage counts at its strength before the guard reduces it.
        /// </summary>
        public (ActiveAbilityEffectMaster.KIND By, int Amount) Breaks { get; init; }
    }

    public Does Main => Effects[0].Does;

    /// <summary>Its cost in special points, if it is a special ability.</summary>
    public int Cost { get; init; } = UsualCost;

    /// <summary>Its cost in per cent of the user's maximum HP.</summary>
    public int LifeCost { get; init; }

    /// <summary>Stacks of spirit that a special ability uses up.</summary>
    public int Spirit { get; init; }

    /// <summary>The element that it protects from.</summary>
    public UnitEnum.ELEMENT Ward { get; init; }

    /// <summary>What a monster calls out before it uses this.</summary>
    public string Stance { get; init; } = "";

    /// <summary>After this many uses it becomes another ability for one use.</summary>
    public (int Uses, Skill Skill)? Becomes { get; init; }
}
