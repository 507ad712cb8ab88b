/*
 * Names the status values of units and lists them for callers through two methods.
 */
namespace Tarvo.Data.Enum.Scene;

/// <summary>Status values of units.</summary>
public static class StatusType
{
    /// <summary>
    /// Values are powers of two from 2 to 256, so they are not array indexes.
    /// </summary>
    public enum TYPE
    {
        [EnumObjectValue("STATUS_NAME", "HP")]
        Hp = 2,

        [EnumObjectValue("STATUS_NAME", "SP")]
        Mp = 4,

        [EnumObjectValue("STATUS_NAME", "攻撃力")]
        Offense = 8,

        [EnumObjectValue("STATUS_NAME", "防御率")]
        DefenseRatio = 16,

        [EnumObjectValue("STATUS_NAME", "回復力")]
        Intellect = 32,

        [EnumObjectValue("STATUS_NAME", "敏捷性")]
        Agility = 64,

        [EnumObjectValue("STATUS_NAME", "会心率")]
        CriticalRatio = 128,

        [EnumObjectValue("STATUS_NAME", "会心倍率")]
        CriticalDamageRatio = 256,
    }

    public enum BOND_STATUS
    {
        Passive = 1,
    }

    /// <summary>
    /// Reuses 2 and 4, which mean Hp and Mp in TYPE; keep the two apart.
    /// </summary>
    public enum OTHER_TYPE
    {
        [EnumObjectValue("STATUS_NAME", "戦力")]
        Power = 2,

        [EnumObjectValue("STATUS_NAME", "コスト")]
        Cost = 4,
    }

    /// <summary>
    /// Returns a new array in ascending value order, Hp to CriticalDamageRatio, with seven of the
    /// eight members. A new TYPE member appears here automatically.
    /// </summary>
    public static TYPE[] GetTypesWithoutMP() => [.. System.Enum.GetValues<TYPE>().Where(type => type != TYPE.Mp)];

    public static OTHER_TYPE[] GetOtherTypes() => System.Enum.GetValues<OTHER_TYPE>();
}
