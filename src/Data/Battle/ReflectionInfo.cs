/*
 * Names the target, possibly null, and the ability of one reflection.
 */
namespace Tarvo.Data.Battle.EventInfo;

/// <summary>Reflected damage.</summary>
public sealed class ReflectionInfo : BaseInfo
{
    public UnitInfo? Target { get; init; }
    public string AbilityCode { get; init; } = "";
    public bool FinalAttack { get; init; }
}
