namespace Tarvo.Data.Battle.EventInfo;

/// <summary>A unit starts preparing an ability.</summary>
public sealed class StanceInfo : BaseInfo
{
    public int BattleIndex { get; init; }
    public string AbilityCode { get; init; } = "";
}
