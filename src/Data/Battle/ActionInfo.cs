namespace Tarvo.Data.Battle.EventInfo;

/// <summary>An ability that a unit or a seal uses.</summary>
public sealed class ActionInfo : BaseInfo
{
    public IReadOnlyList<UnitInfo> Targets { get; init; } = [];
    public UnitInfo? Actor { get; init; }
    public SealInfo? SealActor { get; init; }
    public bool IsShowAnimation { get; init; }
    public IReadOnlyList<SealInfo> TriggeredSealActors { get; init; } = [];
    public string AbilityCode { get; init; } = "";

    /// <summary>-1 where the ability does not transform.</summary>
    public int CountUntilTransform { get; init; } = -1;
    public IReadOnlyList<TransformAbilityInfo> TransformAbilities { get; init; } = [];
    public bool Stance { get; init; }
    public bool FinalAttack { get; init; }
}

/// <summary>An ability becomes another.</summary>
public sealed class TransformAbilityInfo : BaseInfo
{
    public string BeforeCode { get; init; } = "";
    public string AfterCode { get; init; } = "";
}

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

/// <summary>An ability that costs life.</summary>
public sealed class HpConsumptionInfo : BaseInfo
{
    public int Value { get; init; }
    public int Attr { get; init; }
    public UnitInfo? Actor { get; init; }
}

/// <summary>Damage thrown back.</summary>
public sealed class ReflectionInfo : BaseInfo
{
    public UnitInfo? Target { get; init; }
    public string AbilityCode { get; init; } = "";
    public bool FinalAttack { get; init; }
}

/// <summary>A unit prepares an ability.</summary>
public sealed class StanceInfo : BaseInfo
{
    public int BattleIndex { get; init; }
    public string AbilityCode { get; init; } = "";
}

/// <summary>Whether a special ability was accepted.</summary>
public sealed class SpecialResultInfo : BaseInfo
{
    public bool IsSuccess { get; init; }
}

/// <summary>A seal of the deck.</summary>
public sealed class SealInfo : BaseInfo
{
    public int Id { get; init; }
    public int HandIndex { get; init; }
}

/// <summary>Whether a seal was accepted.</summary>
public sealed class SealResultInfo : BaseInfo
{
    public SealInfo? SealInfo { get; init; }
    public bool IsSuccess { get; init; }
}
