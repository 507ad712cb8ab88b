using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>One sign for each thing that an effect can do, for the icons of abilities and buffs.</summary>
static class EffectSigns
{
    /// <summary>The sign's name for the painter, with an arrow if a value rises or falls.</summary>
    public static string Of(Does does, bool isGood = true)
    {
        var trend = isGood ? "_up" : "_down";
        return does switch
        {
            Does.Attack or Does.Drain => "strike",
            Does.PenetrationAttack => "pierce",
            Does.AttackDamage => "attack" + trend,
            Does.DefenseDamage => "guard" + trend,
            Does.Speed or Does.ExtraBp => "speed" + trend,
            Does.Critical => "critical" + trend,
            Does.MaxHp => "hp" + trend,
            Does.Intellect => "intellect" + trend,
            Does.MpRecover => "sp" + trend,
            Does.HpHeal => "heal",
            Does.HpRegene or Does.Resurrection => "regeneration",
            Does.CancelDebuff or BuffContent.Antidote => "antidote",
            Does.Protect => "protect",
            Does.Engage => "provoke",
            Does.Poison => "poison",
            Does.Skin => "barrier",
            Does.Resist => "resist",
            Does.reflection => "reflect",
            Does.StackBuff => "spirit",
            Does.GuardianBuff => "guardian",
            Does.GuardianCriticalBuff => "discern",
            Does.GuardianCancelConditionBuff => "bastion",
            Does.TransReflectionHp => "thorns",
            Does.TransReflectionInt => "glare",
            BuffContent.Endure => "endure",
            BuffContent.Discount => isGood ? "cost" : "cost_bad",
            _ => "magic",
        };
    }
}
