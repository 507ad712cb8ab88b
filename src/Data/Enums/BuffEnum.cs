/*
 * Numbers the buffs of a battle and groups those that transform a unit. The group is a separate
 * list, so a new transforming buff must be added both to the enum and to TransFormBuffKinds.
 */
namespace Tarvo.Data.Enum.Share;

/// <summary>Buffs in battle.</summary>
public static class BuffEnum
{
    /// <summary>
    /// Members are matched by number, and names can differ from ActiveAbilityEnum.KIND for the same
    /// one: 1100 is GuardianAttackBuff here and GuardianBuff there. No member is 0, so a default
    /// value is no buff, and it isn't in TransFormBuffKinds either.
    /// </summary>
    public enum KIND
    {
        Resist = 2,
        Regene = 7,
        Speed = 8,
        Poison = 12,
        Silence = 18,
        Skin = 20,
        Revive = 21,
        Refresh = 22,
        AntiRegene = 24,
        Protect = 26,
        Critical = 28,
        Max_hp = 29,
        Rebirth = 30,
        Engage = 33,
        Invisible = 36,
        Maximize = 38,
        Echo_cast = 40,
        Resonance = 41,
        HealAll = 42,
        Mind = 43,
        AntiStatusDecline = 60,
        DelayDamage = 62,
        reflection = 91,
        AttackDamage = 101,
        DefenseDamage = 102,
        MaximizeAbility = 110,
        MaximizeSpAbility = 111,
        AntiStatusDeclineByCount = 200,
        ProtectByCount = 201,
        ConditionRecoveryByCount = 202,
        StackBuff = 1000,
        GuardianAttackBuff = 1100,
        GuardianCancelConditionBuff = 1105,
        GuardianCriticalBuff = 1120,
        TransReflectionHp = 1130,
        TransReflectionInt = 1131,
    }

    /// <summary>The buffs during which a unit is transformed.</summary>
    public static readonly IReadOnlyList<KIND> TransFormBuffKinds =
    [
        KIND.GuardianAttackBuff,
        KIND.GuardianCriticalBuff,
        KIND.GuardianCancelConditionBuff,
        KIND.TransReflectionHp,
        KIND.TransReflectionInt,
    ];
}
