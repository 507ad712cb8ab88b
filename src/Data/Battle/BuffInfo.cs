namespace Tarvo.Data.Battle.EventInfo;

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

    /// <summary>The special condition that ends the buff; 0 for none.</summary>
    public int CancelConditionKind { get; init; }
    public int CancelRemainingValue { get; init; }
    public EFFECT_STATUS EffectStatus { get; init; }
    public int TargetStatusType { get; init; }

    public bool IsCancelCondition => CancelConditionKind != 0;
}
