/*
 * Numbers support bonuses apart from SealEnum.KIND: 1 is Hp here, Defense there.
 */
namespace Tarvo.Data.Enum.Scene;

/// <summary>Support bonuses of seals.</summary>
public static class SealStatus
{
    public enum SupportBonus
    {
        Offense = 0,
        Hp = 1,
        Intellect = 2,
        SpecialAbilityPoint = 3,
    }
}
