/*
 * Carries the HP, MP and barrier values of one effect as lists, and derives the flags for how it
 * is presented from the raw numbers, so they can't disagree with them.
 */
namespace Tarvo.Data.Battle.EventInfo;

/// <summary>One effect on a unit, hit by hit.</summary>
public sealed class EffectInfo : BaseInfo
{
    public string EffectCode { get; init; } = "";
    public IReadOnlyList<int> HpValue { get; init; } = [];
    public int EffectType { get; init; }
    public IReadOnlyList<int> MpValue { get; init; } = [];
    public IReadOnlyList<int> BarrierHpValue { get; init; } = [];
    public int HpType { get; init; }
    public int MpType { get; init; }
    public string Name { get; init; } = "";
    public int AbilityKind { get; init; }
    public int Attr { get; init; }
    public bool Critical { get; init; }
    public bool Miss { get; init; }
    public float SpecialAttackRatio { get; init; }
    public int WeaponAttr { get; init; }
    public float AttrRatio { get; init; }
    public int MitigationRatio { get; init; }

    public int ReductionValue => MitigationRatio;
    /// <summary>
    /// An AttrRatio of 0.5 is a resist, 1.5 a weakness, and exactly 1 neither; an unset ratio is 0
    /// and so counts as a resist.
    /// </summary>
    public bool IsResist => AttrRatio < 1;
    public bool IsWeak => AttrRatio > 1;
    public bool IsWeakWeapon => WeaponAttr != 0;
    public bool IsHeal => HpType == 1;
}
