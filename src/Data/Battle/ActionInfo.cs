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

    /// <summary>-1 if the ability doesn't transform.</summary>
    public int CountUntilTransform { get; init; } = -1;
    public IReadOnlyList<TransformAbilityInfo> TransformAbilities { get; init; } = [];
    public bool Stance { get; init; }
    public bool FinalAttack { get; init; }
}
