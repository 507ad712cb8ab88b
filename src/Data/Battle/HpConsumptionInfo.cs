namespace Tarvo.Data.Battle.EventInfo;

/// <summary>The HP that an ability costs its user.</summary>
public sealed class HpConsumptionInfo : BaseInfo
{
    public int Value { get; init; }
    public int Attr { get; init; }
    public UnitInfo? Actor { get; init; }
}
