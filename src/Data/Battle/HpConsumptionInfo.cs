namespace Tarvo.Data.Battle.EventInfo;

/// <summary>An ability that costs life.</summary>
public sealed class HpConsumptionInfo : BaseInfo
{
    public int Value { get; init; }
    public int Attr { get; init; }
    public UnitInfo? Actor { get; init; }
}
