/*
 * Carries one change over time to a unit's HP or MP. Both flags follow from Type, and for HpHot
 * both are false.
 */
namespace Tarvo.Data.Battle.EventInfo;

/// <summary>Healing or damage over time.</summary>
public sealed class HotDotInfo : BaseInfo
{
    public enum HotDotType
    {
        HpHot = 1,
        HpDot = 2,
        MpHot = 11,
    }

    public int Value { get; init; }
    public HotDotType Type { get; init; }
    public UnitInfo? Actor { get; init; }
    public bool Dead { get; init; }
    public int EffectType { get; init; }

    public bool IsSp => Type == HotDotType.MpHot;
    public bool IsPoison => Type == HotDotType.HpDot;
}
