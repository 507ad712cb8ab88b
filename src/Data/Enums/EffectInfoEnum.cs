/*
 * Numbers whom a battle effect reaches and which special effect it has. The values hold no state
 * or logic.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>The targets of an effect in battle.</summary>
public static class EffectInfoEnum
{
    /// <summary>
    /// The order here is not numeric: the Dead targets 3 and 4 follow 7, so give new members
    /// explicit numbers.
    /// </summary>
    public enum TARGET_TYPE
    {
        AllySelf = 0,
        AllyParty = 1,
        AllyAll = 2,
        AllyMainParty = 5,
        AllySubParty = 6,
        AllyExtraParty = 7,
        AllyPartyDead = 3,
        AllyAllDead = 4,
        EnemyParty = 11,
        EnemyAll = 12,
        EnemyMainParty = 13,
        EnemyParallelParty = 14,
        EnemySubParty = 15,
        EnemyExtraParty = 16,
        All = 99,
    }

    public enum EFFECT_TYPE
    {
        None = 0,
        DeathSurvival = 1,
    }
}
