namespace Tarvo.Data.Battle.EventInfo;

/// <summary>One unit on the field.</summary>
public sealed class UnitInfo : BaseInfo
{
    public int UnitType { get; init; }
    public int BattleIndex { get; init; }
    public int PartyIndex { get; init; }
    public int UntilNextTurn { get; init; }
    public int AtbTotalMsec { get; init; }
    public int RealHp { get; init; }
    public int RealMp { get; init; }
    public int RealBarrierHp { get; init; }
    public int MaxBarrierHp { get; init; }
    public int MaxHp { get; init; }
    public int MaxMp { get; init; }
    public string TotalBeDamage { get; init; } = "";
    public long AccumulationDamage { get; init; }
    public float ReduceSpecialPointRatio { get; init; }
    public IReadOnlyList<BuffInfo> Buffs { get; init; } = [];
    public IReadOnlyList<AbilityInfo> AbilityInfo { get; init; } = [];
    public IReadOnlyList<AbilityInfo> SpecialAbilityInfo { get; init; } = [];
    public IReadOnlyList<EffectInfo> EffectInfos { get; init; } = [];
    public int Pos { get; init; }

    [JsonPropertyName("info_unixTime_serial")]
    public long InfoUnixTimeSerial { get; init; }
    public double InfoUnixTime { get; init; }
    public bool LeaderFlag { get; init; }
    public string PassiveAbilityCode { get; init; } = "";
    public bool IsTargetLeaderSkill { get; init; }
    public IReadOnlyList<string> LinkPassiveAbilityCodes { get; init; } = [];
}

/// <summary>When an ability can be used again.</summary>
public sealed class AbilityInfo : BaseInfo
{
    public string Code { get; init; } = "";
    public int LeftMsec { get; init; }
}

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
    public bool IsResist => AttrRatio < 1;
    public bool IsWeak => AttrRatio > 1;
    public bool IsWeakWeapon => WeaponAttr != 0;
    public bool IsHeal => HpType == 1;
}

/// <summary>One buff on a unit.</summary>
public sealed class BuffInfo : BaseInfo
{
    public enum EFFECT_STATUS
    {
        NONE = 0,
        BUFF_PREMONITIONS = 1,
        BUFF_REMOVED = 2,
        BUFF_USED = 3,
    }

    public int Kind { get; init; }
    public bool Start { get; init; }
    public bool Buff { get; init; }

    /// <summary>An element, with the numbers of <see cref="UnitEnum.ELEMENT"/>.</summary>
    public int Attr { get; init; }
    public int Level { get; init; }
    public int StackCount { get; init; }
    public string CasterAbilityCode { get; init; } = "";
    public string AbilityCode { get; init; } = "";
    public string BuffCode { get; init; } = "";
    public bool IsShowPopup { get; init; }
    public UnitInfo? Target { get; init; }

    /// <summary>What ends the buff; 0 where nothing special does.</summary>
    public int CancelConditionKind { get; init; }
    public int CancelRemainingValue { get; init; }
    public EFFECT_STATUS EffectStatus { get; init; }
    public int TargetStatusType { get; init; }

    public bool IsCancelCondition => CancelConditionKind != 0;
}
