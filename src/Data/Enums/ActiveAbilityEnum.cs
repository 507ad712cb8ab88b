/*
 * Gives the effects of active abilities fixed numbers, in no numeric order. Keep the numbers when
 * adding or moving members, because they, not the positions, identify an effect.
 */
namespace Tarvo.Data.Enum.Share;

/// <summary>Effects of active abilities.</summary>
public static class ActiveAbilityEnum
{
    /// <summary>
    /// Some numbers agree with BuffEnum.KIND, such as 1000 for StackBuff, but others don't: 201 is
    /// PenetrationAttack here and ProtectByCount there, so don't cast between the two. No member is
    /// 0, so an unset value matches none.
    /// </summary>
    public enum KIND
    {
        Attack = 1,
        Drain = 4,
        PenetrationAttack = 201,
        PenetrationDrain = 204,
        Engage = 33,
        HpHeal = 3,
        HpRegene = 7,
        MpRecover = 23,
        ExtraBp = 63,
        Resurrection = 11,
        CancelDebuff = 805,
        CancelStatusDebuff = 56,
        Critical = 28,
        Critical_damage = 114,
        Intellect = 43,
        MaxHp = 29,
        Resist = 2,
        Speed = 8,
        Skin = 20,
        AttackDamage = 101,
        DefenseDamage = 102,
        Protect = 26,
        ProtectWithCount = 27,
        StackBuff = 1000,
        GuardianBuff = 1100,
        GuardianCriticalBuff = 1120,
        GuardianCancelConditionBuff = 1105,
        VersatileStackBuff = 1001,
        reflection = 91,
        TransReflectionHp = 1130,
        TransReflectionInt = 1131,
        Poison = 12,
        Resonance = 41,
        Damping = 42,
        Charge = 38,
        ChargeSkill = 110,
        ChargeSpecial = 111,
        ReduceRecast = 48,
        ReduceSpecialRecast = 61,
    }
}
