namespace Tarvo.Data.Battle.EventInfo;

/// <summary>Damage thrown back.</summary>
public sealed class ReflectionInfo : BaseInfo
{
    public UnitInfo? Target { get; init; }
    public string AbilityCode { get; init; } = "";
    public bool FinalAttack { get; init; }
}
